namespace Marrowvale.Engine.Loop;

/// <summary>Time as the game sees it. It advances only between frames, so a test can step it.</summary>
public static class Clock
{
    public const float PhysicsDelta = 0.02f;

    private const float ShortestFrame = 1e-4f;
    private const float LongestFrame = 1 / 3f;

    // Sixty steps of a sixtieth must count as a second, whatever the rounding.
    private const double Slack = 1e-5;

    private static float _frameDelta = 1 / 60f;
    private static double _physicsTime;

    /// <summary>The number of frames begun.</summary>
    public static int Frame { get; private set; }

    /// <summary>How fast game time runs; 0 stops it.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>The game time that this frame, or this physics step, covers.</summary>
    public static float Delta => InPhysicsStep ? PhysicsDelta : _frameDelta;

    public static float Time => InPhysicsStep ? PhysicsTime : (float)ExactTime;

    /// <summary>The game time of the latest physics step.</summary>
    public static float PhysicsTime => (float)_physicsTime;

    /// <summary>The length of this frame whatever the <see cref="Scale"/>.</summary>
    public static float RealDelta { get; private set; } = 1 / 60f;

    /// <summary>Seconds for which the game has run, whatever the <see cref="Scale"/>. It stands while the game is paused.</summary>
    public static float RealTime => (float)ExactRealTime;

    public static double ExactTime { get; private set; }
    public static double ExactRealTime { get; private set; }
    public static bool InPhysicsStep { get; private set; }

    /// <summary>Where date and time of day come from.</summary>
    public static TimeProvider Calendar { get; set; } = TimeProvider.System;

    public static DateTime Now => Calendar.GetLocalNow().DateTime;
    public static DateTime UtcNow => Calendar.GetUtcNow().UtcDateTime;

    internal static bool HasReached(double time) => ExactTime + Slack >= time;

    internal static bool HasReallyReached(double time) => ExactRealTime + Slack >= time;

    internal static void BeginFrame(float realSeconds)
    {
        Frame++;
        RealDelta = Maths.Clamp(realSeconds, ShortestFrame, LongestFrame);
        _frameDelta = RealDelta * MathF.Max(Scale, 0);
        ExactTime += _frameDelta;
        ExactRealTime += MathF.Max(realSeconds, ShortestFrame);
    }

    /// <summary>Begins the next physics step if one is due, and otherwise returns to frame time.</summary>
    internal static bool NextPhysicsStep()
    {
        InPhysicsStep = HasReached(_physicsTime + PhysicsDelta);
        if (InPhysicsStep)
        {
            _physicsTime += PhysicsDelta;
        }
        return InPhysicsStep;
    }
}
