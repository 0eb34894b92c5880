namespace Marrowvale.Game.Scene;

/// <summary>The resting zoomer: widens the view wherever a zone under the rig asks for it.</summary>
public class CameraZoomer : CameraZoomerBase
{
    private readonly List<ZoomerEntityBase> m_Zooms = [];

    protected float SizeHere => GetOrthoSize(Island.GetLocalPosition().XY);

    public override void OnCreate()
    {
        RunChilds<ZoomerEntityBase>(m_Zooms.Add);
        m_PrevOrthoSize = Island.GetOrthoSize();
    }

    public override void OnFrame() => UpdateOrthoByPosition();

    public void UpdateOrthoByPosition() => Apply(SizeHere);

    public float GetOrthoSize(Vec2 position)
    {
        var extra = 0f;
        foreach (var zone in m_Zooms)
        {
            extra = MathF.Max(extra, zone.GetFactor(position));
        }
        return Island.GetInitialOrthoSize() + extra;
    }
}

/// <summary>The one component on a camera rig that decides how much the camera shows.</summary>
public class CameraZoomerBase : AdvancedBehaviour_Old
{
    private const float SizePerSecond = 3;

    protected float m_PrevOrthoSize;

    protected CameraControll Island => Get<CameraControll>()!;

    /// <summary>Tells what rides with the camera that its size has changed.</summary>
    public void OnZooming()
    {
        var drags = RegisterManager.Find<DragObjectsRegistrator>()?.GetObjectsArrayCopy() ?? [];
        foreach (var character in drags.OfType<InputCharacterDraggingPlacementModel>())
        {
            character.OrthoSizeChanged();
        }
        StaticRunChilds<UniversalSelectorBase>(Island.GetCamera(), selector => selector.OrthoSizeChanged());
        Island.RefreshContinuesPhysics();
    }

    protected void StepTowards(float size) =>
        Apply(Maths.MoveTowards(m_PrevOrthoSize, size, SizePerSecond * Clock.Delta));

    /// <summary>The camera's node is scaled too, so that the buttons under it keep their size on the screen.</summary>
    protected void Apply(float size)
    {
        if (size == m_PrevOrthoSize)
        {
            return;
        }
        var camera = Island.GetCamera();
        var scale = size / Island.GetInitialOrthoSize();
        camera.Size = m_PrevOrthoSize = size;
        camera.Node.LocalScale = new(scale, scale, 1);
        OnZooming();
    }
}

/// <summary>A place where the island wants a wider view.</summary>
public class ZoomerEntityBase : AdvancedBehaviour_Old
{
    /// <summary>The size to add when the camera is at a position.</summary>
    public virtual float GetFactor(Vec2 position) => 0;
}

/// <summary>Widens the view near a line, fading out with the distance from it.</summary>
public class CameraZoomerEntity : ZoomerEntityBase
{
    public Node m_A = null!;
    public Node m_B = null!;
    public float m_MinDistance;
    public float m_MaxDistance;
    public float m_ZoomSize;

    private Vec2 m_PositionA;
    private Vec2 m_PositionB;

    public override void OnCreate()
    {
        m_PositionA = m_A.Position.XY;
        m_PositionB = m_B.Position.XY;
    }

    public override float GetFactor(Vec2 position)
    {
        var distance = Segments.PointDistanceToSegment(m_PositionA, m_PositionB, position).Distance;
        return distance > m_MaxDistance
            ? 0
            : m_ZoomSize * (1 - Maths.InverseLerp(m_MinDistance, m_MaxDistance, distance));
    }
}

/// <summary>Zooms to a station's close-up after a delay, and stays there.</summary>
public class CameraZoomerIn : CameraZoomerBase
{
    public float m_Delay;
    public float m_Zoom;

    public override void OnCreate() => m_PrevOrthoSize = Island.GetOrthoSize();

    public void SetZoom(float z) => m_Zoom = z;

    public void SetDelay(float delay) => m_Delay = delay;

    public override void OnFrame()
    {
        if (m_Delay > 0)
        {
            m_Delay -= Clock.Delta;
        }
        else
        {
            StepTowards(m_Zoom);
        }
    }
}

/// <summary>Eases back from a station's close-up, then puts the resting zoomer back.</summary>
public class CameraZoomerOut : CameraZoomer
{
    public override void OnFrame()
    {
        if (SizeHere == m_PrevOrthoSize)
        {
            Island.ChangeZoomer<CameraZoomer>();
        }
        else
        {
            StepTowards(SizeHere);
        }
    }
}
