namespace Marrowvale.Game.Kits;

/// <summary>A tab of the snowman station.</summary>
public class SnowmanViewButton : CompositorViewButton
{
    public SnowmanViewType m_Type;

    public override int GetViewType() => (int)m_Type;
}
