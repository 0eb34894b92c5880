namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The states of the big worm's head, whose parent node is its hole and whose body is the curve beside it.</summary>
public class WormDynamicBehaviourModel : StandardStaticBehaviourModel
{
    public const string CurveName = "Curve";

    public BezierCurve m_Curve = null!;

    /// <summary>With <see cref="m_Max"/>, the corners of the box that the head reaches for.</summary>
    public Node m_Min = null!;
    public Node m_Max = null!;
    public WarmObjectInstantiator m_Instantiator = null!;
    private float m_Zet;

    public WormDynamicBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(WormDragPlacementModel));
        Add(PlacementStates.PostDrag, typeof(WormPostDragPlacementModel));
        Add(PlacementStates.IdleGround, typeof(WormIdlePlacementModel));
    }

    /// <summary>The body of a worm whose head is at home.</summary>
    public static BezierCurve CurveBeside(Node head) => head.Parent![CurveName].Get<BezierCurve>()!;

    public override void PostLoad()
    {
        m_Zet = Node.Position.Z;
        CreatePlacementModel(PlacementStates.IdleGround);
    }

    public override void PreSave()
    {
        m_Instantiator.DestroyPendingObject();
        base.PreSave();
    }

    public Vec3 LimitBox(Vec3 point) =>
        new(
            Maths.Clamp(point.X, m_Min.Position.X, m_Max.Position.X),
            Maths.Clamp(point.Y, m_Min.Position.Y, m_Max.Position.Y),
            point.Z
        );

    public float GetZet() => m_Zet;
}
