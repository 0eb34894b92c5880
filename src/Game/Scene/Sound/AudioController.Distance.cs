using Marrowvale.Game.WorldMap;

namespace Marrowvale.Game.Scene;

public sealed partial class AudioController
{
    /// <summary>How far to the side of the view a sound carries unless it is told otherwise, in world units.</summary>
    public const float DefaultDistance = 12;

    // Above and below the view a sound dies quickly, so that one floor is not heard on the next.
    private const float VerticalReach = 1;
    private const float NarrowMargin = 0.2f;

    private readonly IntervalMover m_DistanceMover = new(LevelSteps, DefaultDistanceTime, clamp: true);
    private AudioControllerDistanceParams? m_DistancePrm = new(DefaultDistance);
    private AudioControllerDistanceMethod? m_DistanceMethod = StandardGameAudioDistanceMethod;

    /// <summary>Full volume anywhere in the island camera's view.</summary>
    public static float StandardGameAudioDistanceMethod(Vec3 position, AudioControllerDistanceParams? prm) =>
        NearnessToView(position, prm, margin: 0);

    /// <summary>Full volume only in the middle of the island camera's view.</summary>
    public static float StandardGameNarrowAudioDistanceMethod(Vec3 position, AudioControllerDistanceParams? prm) =>
        NearnessToView(position, prm, NarrowMargin);

    /// <summary>Louder the nearer the map's camera comes.</summary>
    public static float StandardMapAudioDistanceMethod(Vec3 position, AudioControllerDistanceParams? prm) =>
        prm == null || MapCameraControll.Instance == null
            ? 0
            : Nearness(Vec3.Distance(MapCameraControll.Instance.GetCamera().Node.Position, position), prm.m_Distance);

    public void SetDistancePrm(AudioControllerDistanceParams? a)
    {
        m_DistancePrm = a;
        m_DistanceMover.SetInitial(CalcDistanceVolume());
    }

    public void SetDistanceMethod(AudioControllerDistanceMethod? a)
    {
        m_DistanceMethod = a;
        m_DistanceMover.SetInitial(CalcDistanceVolume());
    }

    public float CalcDistanceVolume() =>
        m_InGame && m_DistanceMethod != null ? m_DistanceMethod(Node.Position, m_DistancePrm) : 1;

    private static float NearnessToView(Vec3 position, AudioControllerDistanceParams? prm, float margin)
    {
        if (prm == null || CameraControll.Instance == null)
        {
            return 0;
        }
        Camera camera = CameraControll.Instance.GetCamera();
        Vec3 low = camera.ScreenToWorld(new Vec3(margin * Screen.Width, 0, 0));
        Vec3 high = camera.ScreenToWorld(new Vec3((1 - margin) * Screen.Width, Screen.Height, 0));
        return Nearness(Math.Max(low.X - position.X, position.X - high.X), prm.m_Distance)
            * Nearness(Math.Max(low.Y - position.Y, position.Y - high.Y), VerticalReach);
    }

    private static float Nearness(float distance, float reach) =>
        distance <= 0 ? 1 : 1 - Maths.Clamp01(distance / reach);

    private void FollowDistance()
    {
        if (m_InGame && m_DistanceMethod == null)
        {
            EngineLog.Info("null" + Name);
        }
        m_DistanceMover.Set(CalcDistanceVolume());
        m_DistanceMover.Move(Clock.Delta);
    }
}
