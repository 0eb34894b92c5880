/*
 * Recognises a gesture as a list of screen regions entered in order within a time limit. The
 * constructor starts a routine that calls Update every frame; Update turns the touch into a region
 * number and passes changes to Enter. Enter keeps the latest entries and raises
 * swipeSequenceComplete when they equal the sequence.
 */
namespace Tumbocraft.Services.DevConsole;

/// <summary>Watches the first finger for a quick tour of screen regions, numbered in rows from the bottom left.</summary>
public class SwipeSequence
{
    private readonly int columns;
    private readonly int rows;
    private readonly IReadOnlyList<int> sequence;
    private readonly float maxSequenceSeconds;
    private readonly Queue<RegionEntry> sequenceQueue = [];
    private int? lastRegionId;

    /// <summary>
    /// The sequence must not be empty, as Enter would then dequeue from an empty queue. It must not
    /// name one region twice in a row either, since only changes of region are recorded.
    /// </summary>
    public SwipeSequence(int columns, int rows, IReadOnlyList<int> sequence, float maxSequenceSeconds)
    {
        this.columns = columns;
        this.rows = rows;
        this.sequence = sequence;
        this.maxSequenceSeconds = maxSequenceSeconds;
        // A plain class has no routines of its own, so a node made for the purpose runs this one.
        var host = new Node(nameof(SwipeSequence)).Add<AdvancedBehaviour_Old>();
        Stage.Keep(host.Node);
        host.StartRoutine(Watch());
    }

    public event Action? swipeSequenceComplete;

    private IEnumerator Watch()
    {
        while (true)
        {
            Update();
            yield return Wait.Frame;
        }
    }

    private void Update()
    {
        if (Touches.Raw is not [var touch, ..])
        {
            return;
        }

        var column = Maths.FloorToInt(touch.Position.X / (Screen.Width / columns));
        var row = Maths.FloorToInt(touch.Position.Y / (Screen.Height / rows));
        var region = column + columns * row;
        if (region != lastRegionId)
        {
            Enter(region);
        }

        lastRegionId = region;
    }

    private void Enter(int region)
    {
        // Drops the oldest entry first, so a false start slides out and the gesture may begin at
        // any moment.
        if (sequenceQueue.Count == sequence.Count)
        {
            sequenceQueue.Dequeue();
        }

        sequenceQueue.Enqueue(new(Clock.RealTime, region));
        if (
            Clock.RealTime - sequenceQueue.Peek().time <= maxSequenceSeconds
            && sequenceQueue.Select(entry => entry.regionId).SequenceEqual(sequence)
        )
        {
            swipeSequenceComplete?.Invoke();
            sequenceQueue.Clear();
        }
    }

    private readonly record struct RegionEntry(float time, int regionId);
}
