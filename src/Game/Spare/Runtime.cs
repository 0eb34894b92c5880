namespace Marrowvale.Game.Runtime;

// Buttons of another make: long, centred, docked, many-cornered or with two pictures.

/// <summary>The long body of a button on the screen.</summary>
public class PhysicsButtonCapsule : PhysicsCapsule
{
    public override void Init()
    {
        base.Init();
        PhysicsButtons.Instance?.AddButton(this);
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        PhysicsButtons.Instance?.RemoveButton(this);
    }
}

/// <summary>A convex touch area whose corners follow nodes; it answers only point queries.</summary>
public class PhysicsSelectionMultiPointsBody : PhysicsSelectionBodyBase
{
    /// <summary>The corners, in order around the shape.</summary>
    public Node[] m_Transforms = [];

    private readonly PolygonConvex[] m_Polygons = [new([])];
    private Vec2 m_MinRect;
    private Vec2 m_MaxRect;
    private Vec3[] m_Points = [];

    public override void Init()
    {
        RefreshPolygon();
        base.Init();
    }

    public void SetTransforms(Node[] transforms) => m_Transforms = transforms;

    public void RefreshPolygon()
    {
        m_Points = Array.ConvertAll(m_Transforms, corner => corner.Position);
        m_Polygons[0] = new PolygonConvex(Array.ConvertAll(m_Points, point => point.XY));
        CalcBounding();
    }

    public override void CalcMinMax(out Int2 min, out Int2 max)
    {
        RefreshPolygon();
        CellsBetween(m_MinRect, m_MaxRect, out min, out max);
    }

    public override bool Collides(Vec2 point) =>
        base.Collides(point) && PhysicsCollisions.Polygon_Ray(m_Polygons, point);

    private void CalcBounding()
    {
        if (m_Points.Length == 0)
        {
            return;
        }

        m_MinRect = new Vec2(m_Points.Min(p => p.X), m_Points.Min(p => p.Y));
        m_MaxRect = new Vec2(m_Points.Max(p => p.X), m_Points.Max(p => p.Y));
        var centre = (m_MinRect + m_MaxRect) / 2;
        m_BoundingPosition = new Vec3(centre.X, centre.Y, m_Points.Average(p => p.Z));
        m_BoundingRadius = Vec2.Distance(m_MinRect, m_MaxRect) / 2;
    }
}

// Classes that add nothing to those that they extend.

/// <summary>Marks a body as one by which things are selected.</summary>
public class PhysicsSelectionBodyBase : PhysicsBody;

// Makers of what the game's start and an island's first state bring.

/// <summary>Loads one scene beside its own, and logs the application's comings and goings.</summary>
public class LevelLoader : Component
{
    public string m_SceneName = "";

    private SceneChange? m_Op;

    public override void OnFirstFrame() => m_Op = Stage.Load(m_SceneName, additive: true);

    public override void OnFrame()
    {
        if (m_Op is { IsDone: true })
        {
            m_Op = null;
        }
    }

    public override void OnFocus(bool focused) =>
        Log.Info(focused ? "OnApplication Focus" : "OnApplication OutOfFocus");

    public override void OnPause(bool paused) => Log.Info(paused ? "OnApplication Pause" : "OnApplication Resume");

    public override void OnQuit() => Log.Info("OnApplication Quit");
}

// Markers and records that nothing reads.

/// <summary>A marker for objects meant to be cleared away; nothing acts on it.</summary>
public class AutoDestroyComponent : InteractableObject;

/// <summary>The manager that goes with <see cref="AutoDestroyComponent"/>; it has no behaviour.</summary>
public class AutoDestroyObjectsManager : AdvancedBehaviourOldWithInit;

// Parts that act only when called, and that no code or control calls.

/// <summary>An overlay to show while something loads.</summary>
public class Loader : AdvancedBehaviour_Old
{
    public static Loader Instance = null!;

    public Node m_Root = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void Open() => Show(true);

    public void Close() => Show(false);

    private void Show(bool shown)
    {
        GlobalDestinationManager.Instance.m_GuiCamera.Enabled = shown;
        m_Root.SetActive(shown);
    }
}
