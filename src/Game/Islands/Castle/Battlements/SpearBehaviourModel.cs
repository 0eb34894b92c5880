/*
 * Adds a flight state to the usual toy states, and flies the spear by script with its bodies
 * switched off. Construct detaches the spear and copies its position and angles into fields;
 * Update advances these, writes them to the node, and calls Finalization when the time runs out,
 * which ends the processing and destroys the object.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The states of a spear or an arrow: those of any toy, and the flight from a bow.</summary>
public class SpearBehaviourModel : StandardDynamicBehaviourModel
{
    public SpearBehaviourModel() => Add(CharacterTriggerAnimationCenter.SpearFlyState, typeof(SpearFlyPlacementModel));
}

/// <summary>A shot spear: it flies where it points, tips over as it goes, and is gone.</summary>
public class SpearFlyPlacementModel : StandardDynamicPlacementModel
{
    private const float FlightSeconds = 5;
    private const float Speed = 10;
    private const float DegreesPerSecond = 20;
    private const float SecondsToFullSize = 0.3f;

    private Vec3 m_Position;
    private Vec3 m_Direction;
    private float m_Time;

    public override void Construct()
    {
        var spear = GetTransform();
        m_Time = FlightSeconds;
        this.EnableBodiesBelow(GetTransform(), false);
        m_Parent.LockBySession($"SpearFly_{this.HashKey()}");
        spear.SetParent(null);
        m_Position = spear.Position;
        m_Direction = spear.Angles;
        FreshTween().LocalScale(Vec3.One, SecondsToFullSize).Go();
        SetProcessing(true);
    }

    public override void Update()
    {
        // The spear travels along its own up axis, about 10 * 5 = 50 units in a whole flight.
        m_Position += Quat.FromAngles(m_Direction) * Vec3.Up * (Speed * Clock.Delta);
        GetTransform().Position = m_Position;
        GetTransform().Angles = m_Direction;

        // Angles above 180 become negative, so that the tilt grows away from upright on either
        // side: 350 becomes -10 and, a second later, about -30.
        var tilt = m_Direction.Z > 180 ? m_Direction.Z - 360 : m_Direction.Z;
        m_Direction.Z = tilt + Maths.Sign(tilt) * DegreesPerSecond * Clock.Delta;
        m_Time -= Clock.Delta;
        if (m_Time < 0)
        {
            Finalization();
        }
    }

    public override void InstantFinalization() => Finalization();

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    public void Finalization()
    {
        Destruct();
        SceneObjectHelper.SafeDestroyObject(GetTransform());
    }
}
