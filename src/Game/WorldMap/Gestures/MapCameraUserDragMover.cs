/*
 * Moves the map camera by finger and wheel. MapCameraDragInputs sends a down, then holds, then an
 * up; each hold turns the finger's motion into a step on the sea plane, pans by it and passes the
 * zoom on to MapCameraControll, which owns position and zoom. After the up, OnFrame goes on
 * panning along the last m_Diference while OnPhysicsStep wears m_DragPower down. The frame-rate
 * registration made on the down is given back once that power is spent, or when the mover is
 * deactivated or torn down.
 */
using System.Globalization;
using Marrowvale.Game.Features;
using Tumbocraft.Services.Bindings;

namespace Marrowvale.Game.WorldMap;

/// <summary>The map's camera in the player's hands: the sea follows the finger, glides on, and zooms with a pinch.</summary>
public class MapCameraUserDragMover : CameraUserMoverBase
{
    /// <summary>A finger that has gone this many pixels is dragging, not pressing.</summary>
    private const float PressSlack = 15;

    /// <summary>The sea is tilted in the world, so a step up it has a share in y.</summary>
    private const float RiseToDepth = 0.35f;
    private const float SpringRate = 0.65f;
    private const float GlideDecay = 0.8f;
    private const float LeastGlidePower = 0.01f;
    private const float RestingPower = 0.0001f;
    private const float ReportedDrag = 220;
    private const float ReportedZoom = 0.275f;
    private const int MostReports = 4;

    private static readonly Vec3 SeaNormal = new(0, 0.64278f, -0.766f);
    /// <summary>
    /// The rectangle's vertical axis is the camera's local z: x stays within -47 to 43, z within
    /// -52 to 15.
    /// </summary>
    private static readonly Rect PanLimits = Rect.FromCorners(new(-47, -52), new(43, 15));

    private static int m_DragCount;
    private static int m_ZoomCount;

    private float m_DragOverAll;
    private float m_ZoomOverAll;
    private Vec2 m_DragOverAllPosition;
    private float m_ZoomTarget;
    private int m_FingersCount;

    private static MapCameraControll Rig => MapCameraControll.Instance;

    /// <summary>
    /// The ray's length cancels out, but a ray parallel to the plane divides by zero. From (0, 10,
    /// 0) along (0, -1, 0) to the plane y = 0 the quotient is -10, which gives (0, 0, 0).
    /// </summary>
    public static Vec3 IntersectPoint(Vec3 rayVector, Vec3 rayPoint, Vec3 planeNormal, Vec3 planePoint) =>
        rayPoint - rayVector * (Vec3.Dot(rayPoint - planePoint, planeNormal) / Vec3.Dot(rayVector, planeNormal));

    public virtual void StartMoving()
    {
        m_ZoomTarget = MapStartComponent.NormalZoom;
        MapCameraMoverBase.SetButtons(true, false, 0);
        MapGui.ShowZoomButton(true);
    }

    public void SetFingesCount(int count) => m_FingersCount = count;

    public override void ProcessCameraInputsDown(Vec2 position)
    {
        base.ProcessCameraInputsDown(position);
        m_DragOverAll = 0;
        m_ZoomOverAll = 0;
        m_DragOverAllPosition = position;
        FrameManager.Instance.Register(MapCameraMoverBase.FrameKey(this));
    }

    public override void ProcessCameraInputsHold(Vec2 position, float zoomdif)
    {
        if (!m_InputDown)
        {
            return;
        }
        MeasureDrag(position);

        // Both screen points are projected before Pan moves the camera, so the step holds the
        // finger's motion alone.
        var step = PositionConvertion(position) - PositionConvertion(m_CameraStartPosition);
        m_CameraStartPosition = position;
        // On the tilted sea a z step of 1 brings about 1.19 in y, so z becomes about 1.42. Zero y
        // keeps the camera at its height.
        m_Diference = new(step.X, 0, step.Z + RiseToDepth * step.Y);
        AddDragPower(m_Diference.Length);
        m_DragPower = Maths.Clamp01(GetAvarageDragPower());
        Pan(m_Diference.Length);
        PassZoom(zoomdif, position);
    }

    public virtual void PassZoom(float zoomdif, Vec2 position)
    {
        m_ZoomOverAll += MathF.Abs(zoomdif);
        Rig.SetZoomDif(zoomdif);
        // The rig itself allows zoom down to -0.2; this mover stops at 0.
        if (Rig.GetZoom() < 0)
        {
            Rig.SetZoom(0);
        }
    }

    public override void ProcessCameraInputsUp()
    {
        base.ProcessCameraInputsUp();
        if (RemoteConfig.instance.GetBoolUnreliable(MapStateBase.ANALYTICS_DRAG_ZOOM_MAP))
        {
            Report(m_DragOverAll > ReportedDrag, "MapDrag", ref m_DragCount);
            Report(m_ZoomOverAll > ReportedZoom, "MapZoom", ref m_ZoomCount);
        }
        m_DragOverAll = 0;
        m_ZoomOverAll = 0;
    }

    public override void OnFrame()
    {
        var zoom = Rig.GetZoom();
        // Springs back only from nearer than the target, and not during a pinch. A pending wheel
        // turn counts as two fingers, so the spring does not fight it.
        if (zoom < m_ZoomTarget && m_FingersCount < 2)
        {
            Rig.SetZoom(
                Maths.MoveTowards(zoom, m_ZoomTarget, Clock.Delta * MapZoom.Speed(m_ZoomTarget - zoom, SpringRate))
            );
        }
        if (!m_InputDown && m_DragPower > LeastGlidePower)
        {
            Pan(m_Diference.XY.Length * m_DragPower);
        }
    }

    /// <summary>
    /// The power shrinks only while no finger is down, as the &amp;&amp; skips the multiplication
    /// otherwise. From 1 it takes 21 steps to end the glide and 42 to reach rest.
    /// </summary>
    public override void OnPhysicsStep()
    {
        // A tap leaves no power at all, and has to give the frame rate back too.
        if (!m_InputDown && (m_DragPower *= GlideDecay) < RestingPower)
        {
            m_DragPower = 0;
            ReleaseFrameRate();
        }
    }

    public override void OnDeactivate() => ReleaseFrameRate();

    public override void OnTearDown()
    {
        ReleaseFrameRate();
        MapGui.ShowZoomButton(false);
    }

    /// <summary>
    /// The speed is the longest distance for this one call, not a rate, so Pan multiplies by the
    /// frame time. NaN jumps straight to the clamped target.
    /// </summary>
    public override void DisplaceCamera(Vec3 to, float speed)
    {
        var target = new Vec3(
            Maths.Clamp(to.X, PanLimits.Left, PanLimits.Right),
            to.Y,
            Maths.Clamp(to.Z, PanLimits.Bottom, PanLimits.Top)
        );
        Rig.SetLocalPosition(
            float.IsNaN(speed) ? target : Vec3.MoveTowards(GetLocalPosition(), target, MathF.Abs(speed))
        );
        Get<TweenAdaptive>()?.Stop();
    }

    /// <summary>The point of the sea under a point of the screen.</summary>
    public Vec3 PositionConvertion(Vec2 p)
    {
        var ray = Controller.ScreenPointToRay(p);
        return IntersectPoint(ray.Direction, ray.Origin, SeaNormal, Vec3.Zero);
    }

    private static void Report(bool happened, string gesture, ref int count)
    {
        // The counts are static, so the limit spans all movers: MapDrag1 to MapDrag4 are logged,
        // and a fifth drag only raises the count.
        if (happened && ++count <= MostReports)
        {
            Analytics.instance.LogEvent(gesture + count.ToString(CultureInfo.InvariantCulture));
        }
    }

    private void MeasureDrag(Vec2 position)
    {
        // Adds up path length, so jitter counts too. Moves of 10 and 8 pixels give 18, which
        // crosses 15 and unpresses the buttons once; later moves start above the limit.
        var wasPressing = m_DragOverAll < PressSlack;
        m_DragOverAll += Vec2.Distance(m_DragOverAllPosition, position);
        m_DragOverAllPosition = position;
        if (wasPressing && m_DragOverAll >= PressSlack)
        {
            MapStartComponent.Instance.UnpressButtons();
        }
    }

    private void Pan(float strength) =>
        DisplaceCamera(GetLocalPosition() - m_Diference, strength * Controller.GetMoveSpeed() * Clock.Delta);

    private void ReleaseFrameRate() => FrameManager.Instance.OrNull()?.Unregister(MapCameraMoverBase.FrameKey(this));
}

/// <summary>The player's camera, which also tells the tutorial how much was dragged and zoomed.</summary>
public class MapCameraUserDragMoverWithTutorial : MapCameraUserDragMover
{
    public override void ProcessCameraInputsHold(Vec2 position, float zoomdif)
    {
        // The base goes first because it computes the m_Diference reported next.
        base.ProcessCameraInputsHold(position, zoomdif);
        TutorialManagerTumbo.Instance.A_Hold(m_Diference.Length);
    }

    /// <summary>
    /// Holds arrive here through the base as well as wheel steps, so the tutorial also gets zeros
    /// and signed amounts.
    /// </summary>
    public override void PassZoom(float zoomdif, Vec2 position)
    {
        base.PassZoom(zoomdif, position);
        TutorialManagerTumbo.Instance.A_Zoom(zoomdif);
    }
}
