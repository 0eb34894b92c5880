namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Keeps its node where another one is.</summary>
public class TransformPositionCopy : Component
{
    public Node m_Transform = null!;

    /// <summary>Without it, the node keeps its own depth.</summary>
    public bool m_PassZet = true;

    public override void OnLateFrame() =>
        Node.Position = m_PassZet ? m_Transform.Position : m_Transform.Position.WithZ(Node.Position.Z);
}
