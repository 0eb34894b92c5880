/*
 * Holding the scissors over a fully grown plant for one second cuts it. The base class picks the
 * target from the marked places touched and calls StartTraget, which arms the timer; ActionStay
 * runs it down and then cuts. Apart from that, the collider calls keep a set of cuttable things
 * between the blades, which only drives the snipping clip. Losing the target disarms the timer and
 * checks the clip again.
 */
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The scissors: held over a grown plant for a second, they cut a flower or bring in a whole crop.</summary>
public class GardenScissors : GardensDynamicTool<GardensPlantMarker>
{
    public const string SnipClip = "GardenToolB_Picked";
    public const string IdleClip = "GardenToolB_Idle";

    private const float CutSeconds = 1;

    public ClipPlayer m_Animation = null!;

    /// <summary>What lies between the blades.</summary>
    private readonly HashSet<Node> m_Transforms = [];
    /// <summary>
    /// Above zero only while a cut is pending. Moving straight from one plant to another after 0.4
    /// seconds starts again at the full second.
    /// </summary>
    private float m_CutTime = Idle;
    private string? m_CurrentAnim;

    public override void StartTraget(Node t)
    {
        base.StartTraget(t);
        Animate(true);
        m_CutTime = CutSeconds;
    }

    /// <summary>
    /// Left empty so that the blades do not lean towards the plant as the base class would have
    /// them do.
    /// </summary>
    public override void MoveTarget(Node t) { }

    public override void StopAction(bool silent)
    {
        base.StopAction(silent);
        m_CutTime = Idle;
        CheckTargets();
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        // The base call comes first, as it drops a target that is no longer available; the cut
        // then works on one checked in this same frame.
        if (RunsOut(ref m_CutTime))
        {
            Cut(m_CurTarget!.Get<SnapperHolder>()!);
        }
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        base.ColliderEnters(p, ownCollider);
        if (p.m_BodyType == PhysicsBodyType.ScissorCutTarget)
        {
            m_Transforms.Add(p.GetRoot());
        }

        CheckTargets();
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        base.ColliderExits(p, ownCollider);
        if (p.m_BodyType == PhysicsBodyType.ScissorCutTarget)
        {
            m_Transforms.Remove(p.GetRoot());
        }

        CheckTargets();
    }

    public override void PostLoad()
    {
        m_Transforms.Clear();
        Animate(false);
    }

    public void CheckTargets()
    {
        // A plant that pops between the blades never reports that it has left them.
        m_Transforms.RemoveWhere(static plant => plant == null);
        // Either reason is enough to snip, so the blades also move near a cuttable thing that is
        // no target.
        Animate(m_Transforms.Count > 0 || m_CurTarget != null);
    }

    public void Animate(bool a)
    {
        var clip = a ? SnipClip : IdleClip;
        if (clip != m_CurrentAnim)
        {
            m_Animation.Play(m_CurrentAnim = clip);
        }
    }

    private static void Cut(SnapperHolder place)
    {
        var plant = place.GetAnySnappedSnapper()!;
        var behaviour = plant.Get<StandardDynamicBehaviourModel>()!;
        // This kind of plant is not released from its place; only the crop on it is brought in.
        if (behaviour is PassiveGardenFlowerBehaviourModel)
        {
            Harvest(plant.Node.GetBelow<GardenGrowSH>());
            return;
        }

        place.Release(plant);
        behaviour.CreatePlacementModel(PlacementStates.PostDrag);
        plant.RunChilds<GardensFlowerStateComponent>(flower => flower.CutDown());
    }

    private static void Harvest(GardenGrowSH? crop)
    {
        if (crop == null)
        {
            return;
        }

        foreach (var seed in crop.GetSnappedSnappers().OfType<Snapper>())
        {
            crop.Release(seed);
            var from = seed.Node.Position;
            // The second number is the seed's height above the crop: a seed at 2.5 over a crop at
            // 1 gets 1.5.
            var arc = new ObjectDropPlacementModelParams(from, from.Y - crop.Node.Position.Y);
            seed.Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.Drop, "", arc));
        }

        // The crop goes last, when its seeds have been released from it.
        crop.AutoDestroy();
    }
}

/// <summary>A place whose plant can be cut once it is fully grown.</summary>
public class GardensPlantMarker : UniversalToolHitTarget
{
    public SnapperHolder m_Holder = null!;

    /// <summary>
    /// An empty place, or a plant without the growing component, gives null, which counts as not
    /// available.
    /// </summary>
    public override bool IsAvailable() => m_Holder.GetAnySnappedSnapper()?.Get<GardenGrowingLC>()?.IsFullGrow() == true;
}
