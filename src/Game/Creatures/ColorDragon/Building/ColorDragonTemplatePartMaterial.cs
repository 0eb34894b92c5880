namespace Marrowvale.Game.Creatures;

/// <summary>The fading outline of a ghost in the dragon kit.</summary>
public class ColorDragonTemplatePartMaterial : GhostOutline
{
    public bool m_ShowAlways;

    protected override bool IsWanted => base.IsWanted || m_ShowAlways;
}
