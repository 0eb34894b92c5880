namespace Marrowvale.Game.Objects;

/// <summary>Lets a finger drag a rope's handle, which is otherwise a fixed prop.</summary>
public class VerletDynamicBehaviourModel : StandardStaticBehaviourModel
{
    /// <summary>With <see cref="m_Distance"/>, the circle within which the finger can push the camera.</summary>
    public Node m_Origin = null!;
    public float m_Distance;

    /// <summary>Nodes that move with the handle and hear of its touches.</summary>
    public Node[] m_ControllerTransforms = [];

    public override void Init()
    {
        base.Init();
        Add(
            PlacementStates.InputDown,
            typeof(VerletDraggingPlacementModel),
            new VerletDraggingPlacementModelParams(m_Origin, m_Distance, m_ControllerTransforms)
        );
    }
}
