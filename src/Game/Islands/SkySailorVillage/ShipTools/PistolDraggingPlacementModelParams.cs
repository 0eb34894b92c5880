namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A hose that reaches differently far to the left and to the right.</summary>
public class PistolDraggingPlacementModelParams(Node origin, float left, float right, Node[] controllers)
    : VerletDraggingPlacementModelParams(origin, right, controllers)
{
    /// <summary>The camera and a falling pistol may go this much beyond the hose's reach.</summary>
    public const float Slack = 2;

    public float m_DistanceLeft = left;
}
