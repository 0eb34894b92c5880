namespace Marrowvale.Engine.Animation;

/// <summary>What the clip player and the animator share: a pose to mix, events to raise, and a turn in each frame.</summary>
public abstract class MotionPlayer : Component
{
    private static readonly ActiveList<MotionPlayer> Running = new();

    [Authored]
    private List<RestValue> _rests = [];

    private PoseMixer? _mixer;

    private protected PoseMixer Mixer => _mixer ??= new PoseMixer(Node, _rests);

    private protected List<ClipEvent> DueEvents { get; } = [];

    /// <summary>Every clip that this player may show.</summary>
    public abstract IEnumerable<MotionClip> AllClips { get; }

    internal static void StepAll()
    {
        foreach (var player in Running)
        {
            Guard.Run(player, static running => running.Step(Clock.Delta));
        }
    }

    public override void OnCreate()
    {
        // Binding notes the rest pose, so it happens before any tween can disturb it.
        foreach (var clip in AllClips)
        {
            Mixer.Bind(clip);
        }
    }

    public override void OnActivate() => Running.Add(this);

    public override void OnDeactivate() => Running.Remove(this);

    /// <summary>Shows one moment of any clip, from 0 to 1, without playing it or raising its events.</summary>
    public void ShowFrame(MotionClip clip, float at)
    {
        Mixer.Add(clip, Mixer.Bind(clip), at, 1);
        Mixer.EndLayer();
        Mixer.Apply();
    }

    private protected abstract void Step(float seconds);

    private protected void RaiseEvents()
    {
        // Taken off one by one, because a listener may advance this same player.
        while (DueEvents.Count > 0)
        {
            var due = DueEvents[0];
            DueEvents.RemoveAt(0);
            Node.Call(due.Method, due.Argument);
        }
    }
}
