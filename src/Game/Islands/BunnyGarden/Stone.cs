/*
 * Lifting a stone that has lain for more than ten seconds leaves a hole and two worms on the floor
 * it came from. Letting go and loading both restart the wait, and the next press measures against
 * it. StonesLayer announces itself through a static instance, which gives the holes their depth;
 * while there is none, stones uncover nothing.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A stone under which, when it has lain for a while, the child finds a hole and two worms.</summary>
public class Stone : InteractableObject
{
    private const float RestSeconds = 10;
    private const float HoleBelow = 0.35f;
    private const int Worms = 2;
    private const float WormsInFront = 0.5f;

    private static readonly Vec3 WormSpread = new(0.8f, 0.4f, 0.8f);

    public Template m_Template = null!;
    public Template m_TemplateWorm = null!;

    /// <summary>When it was last let go, or loaded.</summary>
    private float m_Time;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // Exactly ten seconds is still too soon: let go at 100, a press at 110 finds nothing, one
        // at 110.1 does.
        if (Clock.Time - m_Time <= RestSeconds || StonesLayer.Instance == null || WasInArms())
        {
            return;
        }

        var hole = (Node.Position + Vec3.Down * HoleBelow).WithZ(StonesLayer.Instance.Node.Position.Z);
        var floor = DestinationManager.Instance.m_FloorDynamicObjects[
            CameraControll.Instance.Floorer.GetFloorByPosition(hole)
        ];
        Uncover(m_Template, hole, floor);
        for (var i = 0; i < Worms; i++)
        {
            // The spread scales each axis of the random vector by itself, so worms scatter half as
            // far up and down as sideways.
            var scatter = WormSpread * Vectors.RandomNormal(insidePoint: true);
            Uncover(m_TemplateWorm, hole + scatter + Vec3.Back * WormsInFront, floor);
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Time = Clock.Time;
    }

    public override void PostLoad()
    {
        base.PostLoad();
        m_Time = Clock.Time;
    }

    private bool WasInArms() => Get<BehaviourModelBase>()?.LastModelType == PlacementStates.IdleAfterMount;

    private static void Uncover(Template template, Vec3 point, Node floor)
    {
        var made = ObjectInstanceCreator.StaticCreateObject(template, point, Quat.Identity, 1);
        // The floor becomes the parent before the game position is set, so the final placement is
        // worked out under that parent.
        made.SetParent(floor);
        StaticRun<PositionBase>(made, position => position.SetGamePosition(point));
    }
}

/// <summary>Marks an island whose stones hide worms; its depth is that of their holes.</summary>
public class StonesLayer : AdvancedBehaviour_Old
{
    public static StonesLayer Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);
}
