namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The states of a feather, which glides down instead of dropping.</summary>
public class FederBehaviourModel : StandardDynamicBehaviourModel
{
    /// <summary>The picture, which sways.</summary>
    public Node m_Model = null!;

    public FederBehaviourModel() => Add(PlacementStates.PostDrag, typeof(FadeGravityPlacementModel));

    public Node GetModel() => m_Model;
}

/// <summary>A feather's slow fall from side to side, in which it can be caught again.</summary>
public class FadeGravityPlacementModel : StandardGravityPlacementModel
{
    private const float TurnSeconds = 0.35f;
    private const float SecondsPerUnit = 4;
    private const float ShortestSeconds = 0.15f;
    private const float CalmWithin = 0.9f;
    private const float GrowthPerSecond = 3;
    private const float RadiansPerSecond = 4;
    private const float SwayDistance = 0.6f;
    private const float SwayDegrees = 15;

    /// <summary>The strength of the sway, from 0 to 1.</summary>
    private float m_Effect;
    private float m_Time;

    private float DistanceLeft => Vec2.Distance(GetTransform().Position.XY, m_Position.XY);

    public override void Construct()
    {
        base.Construct();
        TweenAdaptive
            .Begin(GetTransform())
            .LocalRotation(m_Rotation, TurnSeconds)
            .Position(m_Position, DistanceLeft * SecondsPerUnit + ShortestSeconds, OwnDepth)
            .FinishMethod(AllTweensFinished)
            .Go();
    }

    public override void FixedUpdate()
    {
        // A feather that counts as locked already never takes the lock.
        m_Locked = true;
        base.FixedUpdate();
    }

    public override void Update()
    {
        base.Update();
        var left = DistanceLeft;
        m_Effect =
            left > CalmWithin
                ? MathF.Min(m_Effect + GrowthPerSecond * Clock.Delta, 1)
                : MathF.Min(m_Effect, left / CalmWithin);
        m_Time += Clock.Delta;
        Sway(m_Effect * MathF.Sin(RadiansPerSecond * m_Time));
    }

    public override void Finalization()
    {
        base.Finalization();
        Sway(0);
    }

    // A feather that was caught in the air would stay off to one side in a hand.
    public override void Destruct()
    {
        base.Destruct();
        Sway(0);
    }

    private void Sway(float share)
    {
        var model = ((FederBehaviourModel)m_Parent).GetModel();
        model.LocalPosition = new(SwayDistance * share, 0, 0);
        model.LocalAngles = new(0, 0, SwayDegrees * share);
    }
}
