namespace Marrowvale.Game.Creatures;

/// <summary>The tab of one type of dragon part.</summary>
public class DragonViewButton : CompositorViewButton
{
    public DragonViewType m_Type;

    public override int GetViewType() => (int)m_Type;
}
