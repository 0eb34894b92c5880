namespace Marrowvale.Game.Objects;

/// <summary>A holder for any thing that is narrow enough, but for characters and what they wear.</summary>
public class SnapperHolderAnySnapper : BottomSnapperHolder
{
    private static readonly string[] RefusedTags = ["Clothes", "Armor", "HorseClothes"];

    public float m_AcceptableWidth = 1000;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.Get<ObjectBottom>()?.GetWidth(ObjectBottomType.Ground) <= m_AcceptableWidth
        && !snapper.Node.Has<CharacterBase>()
        && !RefusedTags.Contains(snapper.Node.Tag);
}
