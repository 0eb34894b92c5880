/*
 * Answers where the dragon's body and its ground stand and how wide they are. PostCharacterCreate
 * looks the markers up and has to run after the parts are in place. GetOffset and GetWidth then
 * measure afresh on each call, the body from the head and tail markers and the ground from the two
 * bottom markers, so the answers follow the dragon's pose. The marker types at the end carry no
 * data.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>Where an assembled dragon stands and how long it is, by the markers of its parts.</summary>
public class ColorDragonBottom : ObjectBottom
{
    /// <summary>The margin before the nose and behind the tail.</summary>
    public float m_Border;

    private Node[] m_Transforms = [];
    private float m_GroundWidth;
    private Vec3 m_GroundCenter;
    private Node? m_Bottom1;
    private Node? m_Bottom2;

    public void PostCharacterCreate()
    {
        (m_Bottom1, m_Bottom2) = (Marker("BottomPosition3"), Marker("BottomPosition4"));
        SetTransforms([
            .. new[] { Marker("DynamicObjectBottomHead"), Marker("DynamicObjectBottomTail") }.OfType<Node>(),
        ]);
        m_Center = new(0, Marker("BottomPosition2")?.LocalPosition.Y ?? 0, 0);
    }

    public void SetTransforms(Node[] transforms) => m_Transforms = transforms;

    public override Vec3 GetOffset(ObjectBottomType type)
    {
        if (type == ObjectBottomType.Body)
        {
            var (min, max) = BodyExtent();
            return new((min + max) / 2, m_Center.Y, 0);
        }

        MeasureGround();
        return m_GroundCenter;
    }

    public override float GetWidth(ObjectBottomType type)
    {
        if (type == ObjectBottomType.Body)
        {
            var (min, max) = BodyExtent();
            return max - min;
        }

        MeasureGround();
        return m_GroundWidth;
    }

    private Node? Marker(string name) => InteractableObject.FindInObjectScope(Node, name);

    private void MeasureGround()
    {
        // Until both markers are found the fields stay as they are, so width and centre are zero
        // for a dragon without them.
        if (m_Bottom1 != null && m_Bottom2 != null)
        {
            m_GroundWidth = MathF.Abs(m_Bottom2.LocalPosition.X - m_Bottom1.LocalPosition.X);
            m_GroundCenter = Node.ToLocal((m_Bottom1.Position + m_Bottom2.Position) / 2);
        }
    }

    private (float Min, float Max) BodyExtent()
    {
        // Starting at zero keeps the node itself within the extent. Ends at 3 and -2 with a border
        // of 0.5 give -2.5 and 3.5: width 6, middle 0.5.
        var min = 0f;
        var max = 0f;
        foreach (var end in m_Transforms)
        {
            var reach = end.Position.X - Node.Position.X;
            min = MathF.Min(min, reach);
            max = MathF.Max(max, reach);
        }

        return (min - m_Border, max + m_Border);
    }
}

/// <summary>Marks the ground that things fall to from among the dragons.</summary>
public class ColorDragonFallSpaceMarker : Component;

/// <summary>Marks the air in which dragons fly.</summary>
public class ColorDragonSpaceMarker : Component;
