namespace Marrowvale.Game.Objects;

// Classes that add nothing to those that they extend.

/// <summary>The states of a thing made for the tray, which are the standard ones.</summary>
public class ObjectForGuiBehaviourModel : StandardDynamicBehaviourModel;

// Markers and records that nothing reads.

/// <summary>Marks an object that must never be reused from a pool.</summary>
public class NoPoolObject : Component;

// Parts of creatures that live on no island or have clips of their own here.

/// <summary>The underside of a thing that changes shape, measured from marker nodes whenever it is asked for.</summary>
public class DynamicObjectBottom : ObjectBottom
{
    public Node[] m_Transforms = [];
    public float m_Border;

    public void SetTransforms(Node[] transforms) => m_Transforms = transforms;

    public override Vec3 GetOffset(ObjectBottomType type)
    {
        if (type != ObjectBottomType.Body)
        {
            return base.GetOffset(type);
        }

        var (left, right) = Measure();
        return new Vec3((left + right) / 2, m_Center.Y, 0);
    }

    public override float GetWidth(ObjectBottomType type)
    {
        if (type != ObjectBottomType.Body)
        {
            return base.GetWidth(type);
        }

        var (left, right) = Measure();
        return right - left;
    }

    private (float Left, float Right) Measure()
    {
        float[] reach = [0, .. m_Transforms.Select(marker => marker.Position.X - Node.Position.X)];
        return (reach.Min() - m_Border, reach.Max() + m_Border);
    }
}

// Ropes with stiff spacers, several grips or a hook that turns along; none has them.

/// <summary>Keeps a hook or handle at the end of a line, pointing the way the line runs.</summary>
public class LineEndRotator : Component
{
    public Node m_To = null!;
    public float m_AngleSpeed;
    public LineOnTransforms m_Line = null!;

    public override void OnLateFrame() =>
        LineMarkers.TurnAndPlace(
            Node,
            LineMarkers.Heading(m_Line.GetPreEndPosition(), m_To.Position),
            m_AngleSpeed,
            m_To.Position
        );
}

/// <summary>A handle that holds several atoms at once, such as the seat of a swing.</summary>
public class MultipleVerletInteractableObject : InteractableObject
{
    public VerletController[] m_Controller = [];

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Array.ForEach(m_Controller, controller => controller.Hold(true));
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Array.ForEach(m_Controller, controller => controller.Hold(false));
    }
}

/// <summary>Keeps two atoms, pinned or not, between a least and a greatest distance.</summary>
public class VerletMinMaxDistanceConstrain : VerletDistanceConstrain
{
    public float m_Min;
    public float m_Max;

    public override void FixedProcess(float scale) =>
        Shorten(Length - Maths.Clamp(Length, m_Min * scale, m_Max * scale), moveA: true, moveB: true);
}

// Shapes drawn from nodes; the islands' drawings have theirs ready.

/// <summary>A curve between the middle two of four nodes; the outer two give only the directions in which it leaves.</summary>
public class HermiteLine : Component
{
    private const int Steps = 50;

    public LineView m_Renderer = null!;
    public List<Node> m_A = [];
    public float m_Tension;
    public float m_Bias;

    /// <summary>The length of the two end handles.</summary>
    public float m_NormalizedMul;

    private readonly Vec3[] _controls = new Vec3[LineMarkers.PerSegment];
    private readonly Vec3[] _points = new Vec3[Steps + 1];

    public override void OnLateFrame()
    {
        if (m_A is not [var before, var start, var end, var after])
        {
            return;
        }
        (_controls[0], _controls[1], _controls[2], _controls[3]) = (
            Handle(start, before),
            start.Position,
            end.Position,
            Handle(end, after)
        );
        for (var i = 0; i <= Steps; i++)
        {
            _points[i] = Hermite.Hermite3D(_controls, 0, (float)i / Steps, m_Tension, m_Bias);
        }
        m_Renderer.SetPoints(_points);
    }

    private Vec3 Handle(Node end, Node towards) =>
        end.Position + (towards.Position - end.Position).Normalized * m_NormalizedMul;
}
