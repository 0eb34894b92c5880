namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Where a ground animal lives: the point it walks to, its way in, and how far it roams and looks for food.</summary>
public class AutomaticsGardensHome : AutomaticsGardensTrack
{
    public Node m_Home = null!;
    public Node m_HomeRangeTransform = null!;
    public float m_HomeRange = 6;
    public Node? m_FruitRangeTransform;

    /// <summary>Measured from the animal, not from the home.</summary>
    public float m_FruitRange = 18;
    public Node? m_DynamicObjects;

    /// <summary>The island's first home of a kind, whichever floor is shown.</summary>
    public static T? First<T>()
        where T : AutomaticsGardensHome => Stage.FindAll<T>(includeInactive: true).FirstOrDefault();

    public Vec3 GetHomePosition() => m_Home.Position;

    public virtual bool IsInHomeRange(Vec2 point) =>
        Vec2.Distance(m_HomeRangeTransform.Position.XY, point) < m_HomeRange;

    public float GetTargetRange() => m_FruitRange;

    public Node? GetTargetsHubTransform() => m_DynamicObjects;

    /// <summary>Authoring: puts the home point at the start of the track.</summary>
    public void HomePositionFix() => m_Home.Position = m_Track[0].Position.WithZ(m_Home.Position.Z);
}
