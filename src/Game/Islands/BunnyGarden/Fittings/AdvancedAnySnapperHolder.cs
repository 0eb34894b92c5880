namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A holder for anything that fits the tray and is neither too wide nor too tall.</summary>
public class AdvancedAnySnapperHolder : SnapperHolder
{
    private const float HeightPerWidth = 1.5f;

    public float m_AcceptableWidth = 2;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.Get<ObjectToGuiWithVars>() is { } size
        && size.m_SelectionWidth <= m_AcceptableWidth
        && size.m_SelectionHeight <= HeightPerWidth * m_AcceptableWidth;
}
