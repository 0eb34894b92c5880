namespace Marrowvale.Workbench.Visiting;

/// <summary>A new family's way through the real executable, from an empty data folder.</summary>
internal sealed class Road(VirtualDisplay display) : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("marrowvale-").FullName;
    private (string Person, string Apple, string Hat, string Cargo) _ids;

    /// <summary>Signs up, feeds and dresses someone, loads the ship, answers a run of questions and sails on.</summary>
    public Day FirstDay()
    {
        using var visitor = new Visitor(display, _folder);
        visitor.See("plain");
        SignUp(visitor, "Maths");
        GoToCastle(visitor);
        Play(visitor);
        var castle = Survey(visitor);

        Ride(visitor, "UpButton", to: 1);
        Ride(visitor, "DownButton", to: 0);
        Ride(visitor, "UpButton", to: 1);

        visitor.Game.Press("Escape");
        SailTo(visitor, Worlds.GiantsHarbour);
        return Leave(visitor, castle);
    }

    /// <summary>Starts the game for a family that has signed up, and gives its memory once it rests at the home screen.</summary>
    public long MemoryAtHome()
    {
        using var child = new Visitor(display, _folder);
        child.See("button Content/Play");
        child.WaitFrames(120);
        return child.Game.PeakMemory;
    }

    /// <summary>Traces a letter, and gives the memory once the child has played for longer than the page is kept.</summary>
    public long MemoryAfterTracing()
    {
        using var child = new Visitor(display, _folder);
        SignUp(child, "Tracing");
        Trace(child);
        GoToCastle(child);
        Thread.Sleep(TimeSpan.FromSeconds(70));
        return child.Game.PeakMemory;
    }

    public Day MorningAfter()
    {
        using var visitor = new Visitor(display, _folder);
        GoToCastle(visitor);
        return Leave(visitor, Survey(visitor));
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private static void SignUp(Visitor parent, string subject)
    {
        parent.Press("Page/Continue", "Page/Continue", "Page/Continue", subject, "Page/Continue");
        parent.TypeInto("Card/Email", "parent@example.com");
        parent.Press("Card/Terms", "Card/Accept", "Page/Continue");
        parent.TypeInto("Name or nickname", "Ada");
        parent.Press("That's me!", "Tutorial/Close");
    }

    /// <summary>Picks the letter T, draws its two strokes and leaves the page, whose places no lookout knows.</summary>
    private static void Trace(Visitor child)
    {
        child.Press("Balloon");
        child.Game.WaitForLog("Show WebView");
        child.WaitFrames(120);
        child.ClickAt("1026 471");
        child.Game.WaitForLog("Tracing_Started");
        child.Drag(new(640, 117), new(640, 557));
        child.Drag(new(481, 117), new(799, 117));
        child.Game.WaitForLog("CallBrindleAPI");
        child.WaitFrames(120);
        child.ClickAt("1187 607");
    }

    private static void GoToCastle(Visitor child)
    {
        child.Press("Content/Play", "PlayHolder/Play");
        SailTo(child, Worlds.Oakhollow);
    }

    private static void SailTo(Visitor child, string world)
    {
        child.See($"island {world}");
        child.Game.Do("click", "--repeat", "8", "5");
        child.Click($"island {world}");
        child.Until("whereabouts", place => place.StartsWith(world));
    }

    /// <summary>Answers whatever is asked on the way.</summary>
    private static void Ride(Visitor child, string button, int to)
    {
        child.Click($"touch {button}");
        child.Until(
            "whereabouts",
            place =>
            {
                if (child.Ask("answer") is { Length: > 0 } right)
                {
                    child.ClickAt(right);
                }
                return place.EndsWith($" {to}");
            }
        );
    }

    private void Play(Visitor child)
    {
        _ids = (child.See("id Princess"), child.See("id Apple"), child.See("id StrawHat"), child.See("id Starfish"));
        var (person, apple, hat, cargo) = _ids;
        child.Drag(apple, onto: $"{person}/MouthTrigger");
        child.Until($"place {apple}", place => place == "gone");
        child.Drag(hat, onto: $"{person}/HatTrigger");
        child.Until($"place {hat}", place => place.Contains(person));
        child.Drag(cargo, onto: "Hull", above: 90);
        child.Until($"place {cargo}", place => place.Contains("Ship"));
    }

    private string[] Survey(Visitor visitor) =>
        [visitor.See($"place {_ids.Hat}"), visitor.See($"x {_ids.Person}"), visitor.See($"place {_ids.Apple}")];

    private Day Leave(Visitor visitor, string[] castle)
    {
        var game = visitor.Game;
        var cargo = visitor.See($"place {_ids.Cargo}");
        var solutions = visitor.See("solutions");
        var memory = game.PeakMemory;
        return new(castle, cargo, solutions, memory, game.Close().ExitCode, game.Log);
    }

    /// <param name="Castle">Where the things that were played with are.</param>
    /// <param name="Cargo">Where the cargo is on the day's last island.</param>
    /// <param name="Solutions">Whether each answer that the services hold was right.</param>
    public sealed record Day(
        string[] Castle,
        string Cargo,
        string Solutions,
        long PeakMemory,
        int ExitCode,
        string Log
    );
}
