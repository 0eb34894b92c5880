namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>What a lifted stone uncovers: it is never saved, and shrinks away after a while.</summary>
public class StoneHoleTimer : InteractableObject
{
    private const float LongestExtra = 2;
    private const float EndScale = 0.05f;

    public float m_TimeToDestroy = 20;

    private float m_Time;

    public override void Init()
    {
        base.Init();
        m_TimeToDestroy += Rng.Range(0, LongestExtra);
        Run<DynamicObject>(thing => thing.Disable());
    }

    public override void OnPhysicsStep()
    {
        m_Time += Clock.PhysicsDelta;

        // A worm in a finger's hold would refuse the switch, and then live for ever.
        if (m_Time <= m_TimeToDestroy || Get<BehaviourModelBase>()?.GetLockSession() is not "")
        {
            return;
        }

        m_Time = float.MinValue;
        ShrinkAway();
    }

    private void ShrinkAway()
    {
        var here = new StandardMoveShrinkDestroyPlacementModelParams(
            Node.Parent,
            Node.LocalPosition,
            Vec3.Zero,
            EndScale
        );
        Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.ShrinkDestroy, "", here));
    }
}
