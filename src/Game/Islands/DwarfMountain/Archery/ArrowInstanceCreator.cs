namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A quiver that never empties, and gives arrows with a random tip.</summary>
public class ArrowInstanceCreator : ObjectInstanceCreator
{
    public ArrowElementType[] m_AvailableArrows = [];

    public override Node CreateObject()
    {
        var made = base.CreateObject();
        StaticRun<ArrowElement>(
            made,
            arrow => arrow.ChangeArrowVisual(m_AvailableArrows[Rng.Range(0, m_AvailableArrows.Length)], useFX: false)
        );
        return made;
    }
}
