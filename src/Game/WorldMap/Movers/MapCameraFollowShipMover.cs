/*
 * Runs a voyage in three phases that the two countdowns and a flag select each frame: a pause that
 * ends with the horn, the sail itself, and a second pause before the arrival callback. The camera
 * chases the ship's point through all of them, while the zoom eases to its resting value.
 */
namespace Marrowvale.Game.WorldMap;

/// <summary>Sails the ship along a route, between two blasts of its horn, with the camera after it.</summary>
public class MapCameraFollowShipMover : MapCameraMoverBase
{
    private const float HornPause = 0.5f;
    private const float MooredWithin = 0.05f;
    private const float TopSpeed = 10;
    private const float LeastThrottle = 0.1f;
    private const float ThrottleRate = 0.85f;
    private const float BrakingDistance = 5;
    private const float TopCameraSpeed = 70;

    private float m_ShipInWaitTime = HornPause;
    private bool m_ShipOutWaiting;
    private float m_ShipOutWaitTime = HornPause;
    private MapTrack m_MapTrack = null!;
    private float m_ShipPosition;
    private MapShip m_Ship = null!;
    private float m_ShipSpeed;
    private NoArgumentDelegate? m_Delegate;
    private float m_CameraSpeed;
    private AudioElement? m_ShipMove;

    public void StartMoving(MapTrack track, MapShip ship, NoArgumentDelegate? d)
    {
        m_ShipMove = SoundManager.Instance.CreateAudioLoop(MapSounds.Map_ShipGoes, Node, inGame: false);
        m_Delegate = d;
        m_MapTrack = track;
        m_Ship = ship;
        m_ZoomTarget = MapStartComponent.NormalZoom;
        MapStartComponent.Instance.SetLabels(false);
        HoldFrameRate();
        // Tests the point one unit along, because a real route may also begin at the ship. Only a
        // route that stays at the mooring is still this close, and then there is nothing to sail.
        if (Vec3.Distance(track.GetPosition(1), ship.GetPosition()) < MooredWithin)
        {
            EndPointReached();
        }
        HideButtons();
        Tutorial.A_Pause();
        MapGui.ShowReloadButton(false);
    }

    public void EndPointReached()
    {
        (var arrive, m_Delegate) = (m_Delegate, null);
        arrive?.Invoke();
    }

    public override void OnFrame()
    {
        EaseZoom(rampRate: 2, MapZoom.Speed(ZoomGap, rate: 0.45f));
        var point = m_MapTrack.GetPosition(m_ShipPosition);
        if (m_ShipInWaitTime > 0)
        {
            WaitToLeave();
        }
        else if (m_ShipOutWaiting)
        {
            WaitToLand();
        }
        else
        {
            Sail(point);
        }

        // The camera takes one second to reach full speed, and MoveTowards keeps it from
        // overshooting.
        m_CameraSpeed = Maths.Clamp01(m_CameraSpeed + Clock.Delta);
        var step = TopCameraSpeed * m_CameraSpeed * Clock.Delta;
        Rig.SetLocalPosition(Vec3.MoveTowards(Rig.GetLocalPosition(), Rig.GetLookAtLocalPosition(point), step));
    }

    public override void OnTearDown()
    {
        MapGui.ShowReloadButton(true);
        // The voyage may be cut short before the ship arrives, so the loop is stopped here too.
        m_ShipMove?.Stop();
        base.OnTearDown();
    }

    private void WaitToLeave()
    {
        if (RunsOut(ref m_ShipInWaitTime))
        {
            GuiSounds.Play(MapSounds.Map_ShipSignal, Node);
            m_ShipMove?.Pause(false);
        }
    }

    private void WaitToLand()
    {
        if (RunsOut(ref m_ShipOutWaitTime))
        {
            m_ShipOutWaiting = false;
            // Parks the mover in its first phase: a frame's time is too small to change so large a
            // float, so the ship can't sail or sound its horn again.
            m_ShipInWaitTime = float.MaxValue;
            EndPointReached();
        }
    }

    private void Sail(Vec3 point)
    {
        m_ShipSpeed = Maths.Clamp01(m_ShipSpeed + ThrottleRate * Clock.Delta);
        var braking = Maths.Clamp01((m_MapTrack.GetLength() - m_ShipPosition) / BrakingDistance);
        // The throttle fills in about 1.2 seconds, and braking starts 5 units from the end: 2
        // units out, full throttle gives 4 units a second. The floor of 1 unit a second gets the
        // ship off from rest and makes sure that it arrives.
        m_ShipPosition += Clock.Delta * TopSpeed * MathF.Max(m_ShipSpeed * braking, LeastThrottle);
        m_Ship.SetPosition(point, m_MapTrack.GetHeight(m_ShipPosition));
        if (m_ShipPosition < m_MapTrack.GetLength())
        {
            return;
        }
        Node.PlaySound(
            MapSounds.Map_ShipSignal,
            0,
            new AudioDistanceMethod(AudioController.StandardMapAudioDistanceMethod)
        );
        m_ShipMove?.Stop();
        m_ShipOutWaitTime = HornPause;
        m_ShipOutWaiting = true;
    }
}
