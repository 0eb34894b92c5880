namespace Marrowvale.Game.Objects;

/// <summary>A basket for anything but characters.</summary>
public class UnlimitedAnySnapperHolder : WidthUnlimitedSnapperHolder
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) => !snapper.Node.Has<CharacterBase>();
}
