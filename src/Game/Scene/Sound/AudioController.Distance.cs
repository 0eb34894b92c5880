namespace Marrowvale.Game.Scene.Sound;

public sealed partial class AudioController
{
    /// <summary>How far to the side of the view a sound carries unless it is told otherwise, in world units.</summary>
    internal const float DefaultDistance = 12;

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
    public static float StandardMapAudioDistanceMethod(Vec3 position, AudioControllerDistanceParams? prm) => 0;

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

    private static float NearnessToView(Vec3 position, AudioControllerDistanceParams? prm, float margin) => 0;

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
