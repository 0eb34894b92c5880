namespace Marrowvale.Game.Kits;

/// <summary>The wind station's tab.</summary>
public class WindViewButton : CompositorViewButton
{
    public WindViewType m_Type;

    public override int GetViewType() => (int)m_Type;
}
