/*
 * Sends a jelly through the worm's body after a touch and sets it free at the mouth. ActionDown
 * calls Construct, which makes the jelly and makes it inert; OnFrame then advances the position
 * that both the lump and the jelly follow, until Release hands the jelly to its own behaviour. A
 * jelly that has not come out is destroyed on deactivation or before a save. While m_Object is
 * null nothing moves and the lump stays at Rest.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The worm's hiccup: at a touch a lump runs up its body, and a jelly pops out of its mouth.</summary>
public class WarmObjectInstantiator : ObjectInstanceCreatorNoClick
{
    /// <summary>The marker by which a jelly leaves the mouth.</summary>
    public const string CentreMark = "CenterTrans";
    public const float Rest = -0.15f;
    private const float NearlyOut = 0.9f;
    private const float CentringInside = 0.2f;

    public LineRendererSetWidth m_Line = null!;
    public Node m_HiddenObjectTransform = null!;
    public BezierCurve m_Curve = null!;
    public Node m_Particles = null!;

    /// <summary>The jelly that is on its way.</summary>
    private Node? m_Object;
    private float m_Position = Rest;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Particles.SetActive(false);
        Construct();
    }

    public override void OnFrame()
    {
        if (m_Object == null)
        {
            return;
        }

        var before = m_Position;
        m_Position += Clock.Delta;
        if (before <= NearlyOut && m_Position > NearlyOut)
        {
            m_Particles.SetActive(true);
        }

        // One long frame can pass both marks, as 0.85 plus 0.2 does; the particles then start in
        // the same frame as the release.
        if (m_Position > 1)
        {
            Release();
        }
        else
        {
            PassPossition(m_Position);
        }
    }

    public override void OnDeactivate()
    {
        base.OnDeactivate();
        GiveUp();
    }

    public override void PreSave()
    {
        base.PreSave();
        GiveUp();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        m_Particles.SetActive(false);
    }

    public void Construct()
    {
        // Leaves a jelly already on its way alone; replacing it here would orphan it under
        // m_HiddenObjectTransform.
        if (m_Object != null)
        {
            return;
        }

        m_Object = CreateObject();
        m_Object.SetParent(m_HiddenObjectTransform);
        StaticRun<DynamicObject>(m_Object, jelly => jelly.Disable());
        DynamicVerletSystem.SafeRunForSystem(m_Object, system => system.SetActivity(false));

        // A second finger could otherwise take it through the worm's skin.
        this.EnableBodiesBelow(m_Object, false);
        PassPossition(m_Position = Rest);
        Node.PlaySound(ForestSounds.Floor2.WormStart);
    }

    public void PassPossition(float p)
    {
        // The line gets the raw value, even below 0, while the curve gets it clamped. It is set
        // before the null test, so the lump can be moved without a jelly.
        m_Line.SetFactor(p);
        if (m_Object == null)
        {
            return;
        }

        var centring = Maths.Lerp(CentringInside, 1, Maths.Clamp01((p - NearlyOut) / (1 - NearlyOut)));
        m_Object.Position = m_Curve.GetPoint(Maths.Clamp01(p)) - m_Object[CentreMark].LocalPosition * centring;
        m_Object.LocalPosition = m_Object.LocalPosition.WithZ(0);
        m_Object.Angles = Vec3.Zero;
    }

    /// <summary>
    /// The last two control points give the direction in which the curve ends, and so the way the
    /// jelly is pushed.
    /// </summary>
    public Vec2 GetDirection() => (m_Curve.points[3] - m_Curve.points[2]).Normalized.XY;

    public void Release()
    {
        if (m_Object == null)
        {
            return;
        }

        // OnFrame calls this once the position has passed 1, without placing the jelly for that
        // step, so it is put exactly at the end here.
        PassPossition(1);
        DynamicVerletSystem.SafeRunForSystem(m_Object, Straighten);
        var push = new JellyInertionGravityPlacementModelParams(GetDirection());
        StaticRun<BehaviourModelBase>(
            m_Object,
            jelly => jelly.CreatePlacementModel(JellyBehaviourModel.PostDragInertion, "", push)
        );
        StaticRun<DynamicObject>(m_Object, jelly => jelly.Enable());
        this.EnableBodiesBelow(m_Object, true);
        // Clears the reference without destroying the jelly, which now lives on by itself; the
        // next touch can then make a new one.
        Forget();
        Node.PlaySound(ForestSounds.Floor2.WormOut);
    }

    public void DestroyPendingObject()
    {
        if (m_Object != null)
        {
            SceneObjectHelper.SafeDestroyObject(m_Object);
            Forget();
        }
    }

    private static void Straighten(DynamicVerletSystem system)
    {
        var parent = system.Node.Parent;
        var place = system.Node.SiblingIndex;
        system.Node.SetParent(null);
        system.Node.LocalAngles = Vec3.Zero;
        system.LoadDefaultState();
        // Attaching the node again need not give it its former place among its siblings, so the
        // saved index is set after the parent.
        system.Node.SetParent(parent);
        system.Node.SiblingIndex = place;
    }

    private void GiveUp()
    {
        DestroyPendingObject();
        m_Particles.SetActive(false);
    }

    private void Forget()
    {
        m_Object = null;
        m_Line.SetFactor(m_Position = Rest);
    }
}
