namespace Marrowvale.Playing;

/// <summary>Plays as a wild child would, with several fingers at once, and fails with what it did last.</summary>
internal abstract class Monkey(TestWorld world, int seed)
{
    private const int Fingers = 5;
    private const int GesturesKept = 16;
    private const int FramesBetweenChecks = 30;

    private readonly IEnumerator<Vec2>?[] _paths = new IEnumerator<Vec2>?[Fingers];
    private readonly Queue<string> _gestures = new();

    // The game's own generator is left alone, so that the monkey's choices do not change the game's.
    protected Random Chance { get; } = new(seed);

    /// <summary>What else happens now and then, and how many times a minute.</summary>
    protected abstract IEnumerable<(string Name, double PerMinute, Action Do)> Interruptions { get; }

    public void Play(double minutes)
    {
        var interruptions = Interruptions.ToList();
        try
        {
            for (var frame = 0; frame < minutes * 60 / TestWorld.FrameSeconds; frame++)
            {
                MoveFingers();
                world.Step();
                if (frame % FramesBetweenChecks == 0)
                {
                    Check();
                }
                foreach (var (name, _, act) in interruptions.FindAll(each => Happens(each.PerMinute)))
                {
                    Note(name);
                    act();
                }
            }
            CalmDown();
        }
        catch (Exception failure)
        {
            throw new WorkbenchException(
                $"Seed {seed}: {failure.GetBaseException()}\nLast gestures:\n{string.Join('\n', _gestures)}"
                    + $"\nLast log lines:\n{string.Join('\n', world.Logged.TakeLast(GesturesKept).Select(entry => $"  {entry.Message}"))}"
            );
        }
    }

    /// <summary>A point of the screen worth pressing, with its name.</summary>
    protected abstract (Vec2 Point, string Name)? SomethingToPress();

    /// <summary>The same of what came up in this very frame. A child's finger is often there already.</summary>
    protected virtual (Vec2 Point, string Name)? SomethingNewToPress() => null;

    /// <summary>A point of the screen worth letting go at.</summary>
    protected abstract (Vec2 Point, string Name)? SomewhereToDrop();

    /// <summary>What must hold at any moment.</summary>
    protected abstract void Check();

    /// <summary>Waits with no finger down, and checks what must hold once all is at rest.</summary>
    protected abstract void CalmDown();

    protected static void Demand(bool holds, string otherwise)
    {
        if (!holds)
        {
            throw new InvalidOperationException(otherwise);
        }
    }

    protected static void DemandFinitePoses()
    {
        var lost = Stage
            .Roots.SelectMany(root => root.Subtree())
            .FirstOrDefault(node => !float.IsFinite(node.LocalPosition.Length + node.LocalScale.Length));
        Demand(lost is null, $"{lost?.Path} is at {lost?.LocalPosition}, scaled by {lost?.LocalScale}.");
    }

    protected T? AnyOf<T>(IReadOnlyList<T> things) => things.Count == 0 ? default : things[Chance.Next(things.Count)];

    protected void LiftFingers()
    {
        InputFeed.CancelAll();
        Array.Clear(_paths);
        world.Step(2);
    }

    protected void LoseFocus()
    {
        GameLoop.ReportFocus(false);
        LiftFingers();
        GameLoop.ReportFocus(true);
    }

    /// <summary>Wild fingers alone, with none of what else happens.</summary>
    protected void PlayOn(float seconds)
    {
        for (var left = seconds; left > 0; left -= TestWorld.FrameSeconds)
        {
            MoveFingers();
            world.Step();
        }
        LiftFingers();
    }

    private bool Happens(double perMinute) => Chance.NextDouble() < perMinute / 60 * TestWorld.FrameSeconds;

    protected void Note(string gesture)
    {
        _gestures.Enqueue(FormattableString.Invariant($"  {Clock.RealTime, 7:0.00} s  {gesture}"));
        if (_gestures.Count > GesturesKept)
        {
            _gestures.Dequeue();
        }
    }

    private void MoveFingers()
    {
        if (_paths[0] is null && SomethingNewToPress() is { } news && Chance.Next(2) == 0)
        {
            Press(0, news);
        }
        for (var finger = 0; finger < Fingers; finger++)
        {
            if (_paths[finger] is not { } path)
            {
                // The first finger is nearly always busy; each further one joins in less often.
                if (Happens(perMinute: 200.0 / (1 + 10 * finger * finger)))
                {
                    Press(finger, Mostly(SomethingToPress));
                }
                continue;
            }
            var last = path.Current;
            if (path.MoveNext())
            {
                InputFeed.FingerMove(finger, path.Current);
            }
            else
            {
                InputFeed.FingerUp(finger, last);
                _paths[finger] = null;
            }
        }
    }

    private void Press(int finger, (Vec2 Point, string Name) from)
    {
        var isTap = Chance.NextDouble() < 0.35;
        var to = isTap ? from : Mostly(SomewhereToDrop);
        var moving = isTap ? 1 : Chance.Next(4, 40);
        var resting = Chance.Next(10) == 0 ? Chance.Next(180) : Chance.Next(20);
        Note(
            $"finger {finger} {(isTap ? $"taps {from.Name}" : $"drags {from.Name} to {to.Name}")} and rests {resting} frames"
        );

        var path = Enumerable
            .Range(0, moving + resting + 1)
            .Select(frame => Vec2.Lerp(from.Point, to.Point, (float)frame / moving))
            .GetEnumerator();
        path.MoveNext();
        InputFeed.FingerDown(finger, path.Current);
        _paths[finger] = path;
    }

    private (Vec2 Point, string Name) Mostly(Func<(Vec2, string)?> choose)
    {
        var anywhere = Screen.Size * new Vec2(Chance.NextSingle(), Chance.NextSingle());
        return (Chance.NextDouble() < 0.8 ? choose() : null) ?? (anywhere, anywhere.ToString());
    }
}
