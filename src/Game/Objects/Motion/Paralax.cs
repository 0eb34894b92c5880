namespace Marrowvale.Game.Objects;

/// <summary>Lets far scenery follow the camera part of the way, so that it seems to pass more slowly.</summary>
public class Paralax : InteractableObject
{
    public List<Node> m_Transforms = [];

    /// <summary>For each layer: 0 stays with the floor, 1 with the camera.</summary>
    public List<float> m_Speeds = [];
    public Camera m_Camera = null!;

    /// <summary>With the camera here, every layer is where it was drawn.</summary>
    public Node m_ParalaxCenter = null!;

    private List<Vec3> m_Positions = [];

    public override void Init()
    {
        base.Init();
        m_Positions = m_Transforms.ConvertAll(layer => layer.LocalPosition);
    }

    public override void OnLateFrame()
    {
        var offCentre = m_Camera.ScreenToWorld(Screen.Center).X - m_ParalaxCenter.Position.X;
        for (var i = 0; i < m_Positions.Count; i++)
        {
            m_Transforms[i].LocalPosition = m_Positions[i] + Vec3.Right * (offCentre * m_Speeds[i]);
        }
    }
}
