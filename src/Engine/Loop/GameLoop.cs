using Marrowvale.Engine.Drawing.Batching;

namespace Marrowvale.Engine.Loop;

/// <summary>The order of a frame, and the reports that a host passes on to the game.</summary>
public static class GameLoop
{
    /// <summary>Much motion steps once a frame and is tuned for this rate.</summary>
    public const int HighestRate = 60;

    /// <summary>The frames a second that the game asks for; 0 or less means no wish.</summary>
    public static int TargetRate { get; set; } = HighestRate;

    /// <summary>The frames a second that the host should give.</summary>
    public static int Rate => TargetRate is > 0 and < HighestRate ? TargetRate : HighestRate;

    /// <summary>Takes the frame's picture. A world without a window leaves it unset.</summary>
    public static Action? Draw { get; set; }

    public static bool IsFocused { get; private set; } = true;
    public static bool IsPaused { get; private set; }

    /// <summary>The game wants to end; the host answers with <see cref="Quit"/>.</summary>
    public static bool IsQuitRequested { get; private set; }

    public static bool HasQuit { get; private set; }

    public static void Step(float realSeconds)
    {
        PageCache.Thread = Environment.CurrentManagedThreadId;
        Clock.BeginFrame(realSeconds);
        Network.Step();
        InputFeed.Deliver();
        UiEventSystem.RouteInput();
        MainThread.RunPosted();

        FrameCallbacks.RunFirstFrames();
        Stage.FinishLoads();

        while (Clock.NextPhysicsStep())
        {
            FrameCallbacks.RunPhysicsStep();
            Routine.ResumeAfterPhysicsStep();
        }

        FrameCallbacks.RunFrame();
        Routine.ResumeTimed();
        DelayedCall.FireDue();
        ScreenTween.StepAll();

        MotionPlayer.StepAll();
        FrameCallbacks.RunLateFrame();
        ParticleEmitter.StepAll();
        Entity.DestroyCondemned();
        FrameCallbacks.RunFirstFrames();

        UiSystem.LayOut();
        Guard.Run(Cameras.BeforeDrawing);
        Guard.Run(Draw);
        Cameras.AfterDrawing();

        FrameCallbacks.RunFirstFrames();
        Routine.ResumeAtEndOfFrame();
        Entity.DestroyCondemned();
        Stage.RunLoads();
        SoundSystem.Step(Clock.RealDelta);
        StoredSettings.Step(Clock.RealDelta);
    }

    public static void RequestQuit() => IsQuitRequested = true;

    public static void ReportFocus(bool focused)
    {
        if (IsFocused != focused)
        {
            IsFocused = focused;
            Tell(component => component.OnFocus(focused));
            StoredSettings.SaveAll();
        }
    }

    public static void ReportPause(bool paused)
    {
        if (IsPaused != paused)
        {
            IsPaused = paused;
            Tell(component => component.OnPause(paused));
            SoundSystem.Step(0);
            StoredSettings.SaveAll();
        }
    }

    public static void ReportLowMemory() => Tell(component => component.OnLowMemory());

    /// <summary>Tells every component, tears the world down, and waits until all that was saved is on disk.</summary>
    public static void Quit()
    {
        if (HasQuit)
        {
            return;
        }
        HasQuit = true;
        Tell(component => component.OnQuit());
        Stage.Clear();
        MainThread.Abandon();
        StoredSettings.SaveAll();
        BackgroundFiles.FinishForGood();
    }

    private static void Tell(Action<Component> report)
    {
        foreach (var component in Stage.FindAll<Component>())
        {
            if (component is { IsCreated: true, IsDying: false })
            {
                Guard.Run(component, report);
            }
        }
    }
}
