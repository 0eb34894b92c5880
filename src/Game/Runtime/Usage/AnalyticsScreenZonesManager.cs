/*
 * Casts a ray forward from the middle of the view on one physics step in ten, while the game has
 * focus and the remote switch is on, and takes the name of the GamePlayZone it hits. Each look
 * credits time to that zone, and Report sends the zone as the current screen only when it has
 * changed. Teardown reports NoZone, so the last zone does not stay open.
 */
using Tumbocraft.Services.Bindings;

namespace Marrowvale.Game.Runtime;

/// <summary>Notices when the middle of the view moves into another zone of the island.</summary>
public class AnalyticsScreenZonesManager : AdvancedBehaviour_Old
{
    public const string ANALYTICS_ZONES = "AnalyticsZones";

    private const string NoZone = "None";
    private const int StepsBetweenLooks = 10;

    public static AnalyticsScreenZonesManager Instance = null!;

    public Camera? m_Camera;
    public int m_LayerMask;

    private int m_Iterations;
    private string m_LastZone = "";

    public AnalyticsScreenZonesManager() => InstanceStart(ref Instance);

    public float m_LastTime { get; private set; }

    private static bool IsWanted => RemoteConfig.instance.GetBoolUnreliable(ANALYTICS_ZONES);

    public override void OnFirstFrame() => m_LastTime = Clock.RealTime;

    public override void OnPhysicsStep()
    {
        if (!GameLoop.IsFocused || !IsWanted)
        {
            return;
        }

        // The counter stands first, so it advances even without a camera or World. A look that
        // falls due then is skipped, not put off to the next step.
        if (
            m_Iterations++ % StepsBetweenLooks == 0
            && m_Camera.OrNull() is { Enabled: true } camera
            && World.Instance != null
        )
        {
            var ray = new Ray(camera.RayThrough(Screen.Center).Origin, Vec3.Forward);
            var zone = ColliderQuery.Pick(ray, m_LayerMask)?.Get<GamePlayZone>()?.Name ?? NoZone;
            // One look stands for ten steps: with steps of 0.02 s it adds 0.2 s.
            AnalyticsManagerQOX.Instance.OrNull()?.AddScreen(zone, StepsBetweenLooks * Clock.PhysicsDelta);
            Report(zone);
        }
    }

    public override void OnTearDown()
    {
        if (IsWanted)
        {
            Report(NoZone);
        }

        InstanceStop(ref Instance);
    }

    private void Report(string zone)
    {
        if (zone != m_LastZone)
        {
            AnalyticsManagerQOX.Instance.OrNull()?.SetScreen(zone);
            m_LastZone = zone;
        }
    }
}
