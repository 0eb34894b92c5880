namespace Marrowvale.Game.Props;

/// <summary>The ring that sits on the chosen swatch.</summary>
public class CompositorColorMarker : AdvancedBehaviour_Old
{
    public Node m_Transform = null!;

    public void SetPosition(Vec3 position) => m_Transform.Position = position;
}
