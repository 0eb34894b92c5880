/*
 * Drives one SoundSource from a per-frame routine. AudioElement calls SetInGame and then Init,
 * which takes the source and sets the first levels. After that UpdateMethod has KeepSounding move
 * the pause, volume and distance levels, and PassVolume multiplies them into the source's volume.
 * The routine ends when the sound is held, so Pause, Stop and the volume setters restart it
 * through ResumeAudio. A null m_Source after Init means the sound is over: the routine then
 * destroys the node, and OnTearDown tells the AudioElement.
 */
using Marrowvale.Game.WorldMap;
using Marrowvale.Learning.Shell;

namespace Marrowvale.Game.Scene;

/// <summary>Runs one playing sound: fades it with pauses and distance, and removes its object when it is over.</summary>
public sealed class AudioController : Component
{
    public const float DefaultPauseTime = 0.5f;
    public const float DefaultDistanceTime = 1.5f;
    public const float DefaultVolumeTime = 0.5f;

    /// <summary>How far to the side of the view a sound carries unless it is told otherwise, in world units.</summary>
    public const float DefaultDistance = 12;

    /// <summary>How finely a volume level is counted.</summary>
    internal const int LevelSteps = 100000;
    /// <summary>
    /// Seconds added to the clip's length before removal: a 2 s clip gets 3 s of running time.
    /// </summary>
    private const float LifeAfterClip = 1;
    private const float EarliestTime = 0.0001f;

    // Above and below the view a sound dies quickly, so that one floor is not heard on the next.
    private const float VerticalReach = 1;
    private const float NarrowMargin = 0.2f;

    private readonly IntervalMover m_PauseStopVolumeMover = new(LevelSteps, DefaultPauseTime, clamp: true);
    /// <summary>
    /// Levels above 1 do arrive here: MultiAudioZone with its default range asks for up to 1.3.
    /// </summary>
    private readonly IntervalMover m_VolumeMover = new(LevelSteps, DefaultVolumeTime, clamp: false);
    /// <summary>
    /// The covered state that FollowLearningLayer acts on next, which is the opposite of the one it
    /// last applied.
    /// </summary>
    private bool brindleStatus;
    private SoundSource? audio;
    private bool m_Muted;
    private float m_LastPlayTime;
    private bool m_Initialized;
    private AudioElement? m_Parent;
    private SoundSource? m_Source;
    private bool m_InGame;
    /// <summary>
    /// Seconds left before removal. Only the running routine lowers it, so a held sound does not
    /// use up its time.
    /// </summary>
    private float m_TimeToPlay;
    /// <summary>
    /// Set by Stop and never cleared: from then on a pause level of 0 means removal, not holding.
    /// </summary>
    private bool m_ControllMoverFinish;
    private readonly IntervalMover m_DistanceMover = new(LevelSteps, DefaultDistanceTime, clamp: true);
    private AudioControllerDistanceParams? m_DistancePrm = new(DefaultDistance);
    private AudioControllerDistanceMethod? m_DistanceMethod = StandardGameAudioDistanceMethod;

    public override void OnActivate() => ResumeAudio();

    public override void OnFirstFrame()
    {
        brindleStatus = BrindleUI.uienabled;
        FollowLearningLayer();
    }

    public override void OnFrame() => FollowLearningLayer();

    /// <summary>
    /// Clears the handle's controller, so AudioElement.IsFinished turns true and Create can make
    /// the sound again.
    /// </summary>
    public override void OnTearDown() => m_Parent?.MarkDestroyed();

    /// <summary>
    /// Needs m_InGame to be set already, since the first distance level depends on it. With no
    /// source or no clip, m_Source stays null and the routine removes the node.
    /// </summary>
    public void Init(AudioElement parent)
    {
        m_Parent = parent;
        if (Get<SoundSource>() is { Clip: { } clip } source)
        {
            m_Source = source;
            m_TimeToPlay = source.Loop ? float.MaxValue : clip.Length + LifeAfterClip;
        }
        SetInitMaxVolume(1);
        m_DistanceMover.SetInitial(CalcDistanceVolume());
        PassVolume();
        ResumeAudio();
        // Comes last because ResumeAudio may start the routine earlier, while m_Source can still
        // be null; without this flag the node could be destroyed half set up.
        m_Initialized = true;
    }

    public SoundSource? GetSource() => m_Source;

    public void SetInitMaxVolume(float m)
    {
        m_VolumeMover.SetInitial(m);
        PassVolume();
        ResumeAudio();
    }

    public void SetMaxVolume(float m)
    {
        m_VolumeMover.Set(m);
        PassVolume();
        ResumeAudio();
    }

    public void SetMaxVolumeInterpolationTime(float t)
    {
        m_VolumeMover.SetTime(t);
        ResumeAudio();
    }

    public void SetStopPauseInterpolationTime(float t)
    {
        m_PauseStopVolumeMover.SetTime(t);
        ResumeAudio();
    }

    public void SetPitch(float m) => m_Source?.Pitch = m;

    public void SetPan(float value) => m_Source?.Pan = value;

    /// <summary>
    /// Only sets the flag; the running routine switches the source off at its next step. Clearing
    /// it does not switch the source on again, which Pause(false) does.
    /// </summary>
    public void SetMuted(bool value) => m_Muted = value;

    public void SetInGame(bool a) => m_InGame = a;

    public void PassVolume()
    {
        float distance = m_DistanceMover.Get();
        float world = m_InGame && IngameAudio.Instance != null ? IngameAudio.Instance.GetVolume() : 1;
        // Distance is squared, so the sound falls off faster than the level: volume 0.8 at
        // distance level 0.5 gives 0.8 * 0.25 = 0.2, before the pause and world factors.
        m_Source?.Volume = m_PauseStopVolumeMover.Get() * m_VolumeMover.Get() * distance * distance * world;
    }

    public void ResumeAudio()
    {
        // Stopping the old routine first keeps a single one alive; two would move the levels and
        // count the time twice per frame.
        StopAllRoutines();
        if (IsRunning)
        {
            StartRoutine(UpdateMethod());
        }
    }

    /// <summary>Fades out, and then removes the sound's object.</summary>
    public void Stop()
    {
        m_PauseStopVolumeMover.Set(0);
        m_ControllMoverFinish = true;
        ResumeAudio();
    }

    public void InitialPause(bool p)
    {
        // A stopped sound must go on fading to its removal, which stopping the routine here would
        // prevent.
        if (m_ControllMoverFinish)
        {
            return;
        }
        m_PauseStopVolumeMover.SetInitial(p ? 0 : 1);
        PassVolume();
        m_Source?.Enabled = false;
        StopAllRoutines();
    }

    public void Pause(bool p)
    {
        // After Stop the target stays 0, so resuming cannot call the sound back.
        if (!m_ControllMoverFinish)
        {
            m_PauseStopVolumeMover.Set(p ? 0 : 1);
        }
        if (!p)
        {
            m_Source?.Enabled = true;
            if (m_PauseStopVolumeMover.GetInt() == 0)
            {
                // A sound resumed from silence also starts its distance level at 0 and climbs to
                // the real one.
                m_DistanceMover.SetInitial(0);
            }
        }
        ResumeAudio();
    }

    /// <summary>
    /// With no source the right side is not evaluated, so Clip is read only from a source that Init
    /// accepted with a clip.
    /// </summary>
    public void RandomTime() => m_Source?.Time = Rng.Range(0, m_Source.Clip!.Length);

    public float GetTime() =>
        m_Source == null ? 0
        : m_Source.Time > EarliestTime ? m_Source.Time
        : m_LastPlayTime;

    public void SetTime(float time)
    {
        if (m_Source == null)
        {
            return;
        }
        m_Source.Stop();
        m_Source.Time = time;
        m_Source.Play();
    }

    private IEnumerator UpdateMethod()
    {
        while (true)
        {
            // Held or muted: the source goes off and the routine ends, until ResumeAudio starts
            // another.
            if (m_Source != null && !KeepSounding(m_Source))
            {
                m_Source.Enabled = false;
                yield break;
            }
            m_TimeToPlay -= Clock.Delta;
            if (m_TimeToPlay < 0)
            {
                m_Source = null;
            }
            if (m_Source == null && m_Initialized)
            {
                SceneObjectHelper.SafeDestroyObject(Node, false);
                yield break;
            }
            yield return null;
        }
    }

    /// <summary>Moves the levels on by a frame; false when the sound is to be held, muted or paused.</summary>
    private bool KeepSounding(SoundSource source)
    {
        m_LastPlayTime = source.Time;
        if (m_Muted)
        {
            return false;
        }
        m_PauseStopVolumeMover.Move(Clock.Delta);
        // The target counts too: a frame that takes no time must not put a sound that is resuming back to sleep.
        if (m_PauseStopVolumeMover.GetInt() == 0 && m_PauseStopVolumeMover.GetTarget() == 0)
        {
            if (m_ControllMoverFinish)
            {
                m_Source = null;
            }
            // True after Stop, with m_Source now null, so that UpdateMethod goes on to destroy the
            // node instead of merely switching the source off.
            return m_ControllMoverFinish;
        }
        m_VolumeMover.Move(Clock.Delta);
        FollowDistance();
        PassVolume();
        return true;
    }

    /// <summary>Holds the sound while the learning screens cover the game.</summary>
    private void FollowLearningLayer()
    {
        bool covered = BrindleUI.uienabled;
        // Equal means the state has just flipped, or this is the first frame, where OnFirstFrame
        // makes them equal to force one pass.
        if (covered != brindleStatus)
        {
            return;
        }
        brindleStatus = !covered;
        audio = Get<SoundSource>();
        if (audio != null)
        {
            audio.Muted = audio.Paused = covered;
        }
    }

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

    /// <summary>
    /// Sounds outside the game world, and those without a method, are not dimmed. The standard
    /// methods return 0 for null parameters, which silences the sound.
    /// </summary>
    public float CalcDistanceVolume() =>
        m_InGame && m_DistanceMethod != null ? m_DistanceMethod(Node.Position, m_DistancePrm) : 1;

    private static float NearnessToView(Vec3 position, AudioControllerDistanceParams? prm, float margin)
    {
        if (prm == null || CameraControll.Instance == null)
        {
            return 0;
        }
        Camera camera = CameraControll.Instance.GetCamera();
        // The margin trims only the sides: at 0.2 a 1000-pixel screen counts from 200 to 800, but
        // over its full height.
        Vec3 low = camera.ScreenToWorld(new Vec3(margin * Screen.Width, 0, 0));
        Vec3 high = camera.ScreenToWorld(new Vec3((1 - margin) * Screen.Width, Screen.Height, 0));
        // Each Max is the distance outside the view on one axis, negative inside. With reach 12, a
        // sound 3 units to the side and 0.5 above gets 0.75 * 0.5 = 0.375.
        return Nearness(Math.Max(low.X - position.X, position.X - high.X), prm.m_Distance)
            * Nearness(Math.Max(low.Y - position.Y, position.Y - high.Y), VerticalReach);
    }

    /// <summary>
    /// Testing for 0 first gives full volume inside the view and avoids 0 / 0 when the reach is 0.
    /// </summary>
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
