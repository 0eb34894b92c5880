namespace Marrowvale.Game.Foundation;

/// <summary>Hangs a standard chain of atoms under its node, and lets the node's line follow them.</summary>
public class CreateVerletStick : Component
{
    private const int Atoms = 18;
    private const float LinkLength = 0.15f;
    private const float Inertia = 0.85f;
    private const float Tensile = 0.9f;

    public List<Node> m_Objects = [];

    public void CreateVisualization()
    {
        m_Objects.Clear();
        for (var i = 0; i < Atoms; i++)
        {
            var node = new Node($"{i}", Node) { LocalPosition = Vec3.Down * (LinkLength * i) };
            node.Add(() => new VerletAtom { m_Inertion = Inertia, Stable = i == 0 });
            if (m_Objects is [.., var above])
            {
                node.Add(() =>
                    new VerletDistanceConstrain
                    {
                        m_TA = above,
                        m_TB = node,
                        m_Tensile = Tensile,
                    }
                );
            }
            m_Objects.Add(node);
        }
        Get<LineRendererOfTransforms>()!.m_Points = [.. m_Objects];
    }
}
