/*
 * Drives the real game in a window against local services, from signing up to finding everything
 * again the next day. Two visitors run one after the other on the same folder and the same
 * services, so whatever the second one sees must have been stored. Commands go in through Visitor,
 * whose Until waits for the game to report a given state, because the game runs in a process of
 * its own.
 */
using Marrowvale.Services;

namespace Marrowvale.Playthroughs.Window;

/// <summary>A family's first day and the morning after, in the real window.</summary>
public sealed class RoadTests : IClassFixture<VirtualDisplay>, IDisposable
{
    private const string Person = "Princess";
    private const string Cargo = "Starfish";

    private readonly string _folder = Directory.CreateTempSubdirectory("marrowvale-").FullName;
    private readonly VirtualDisplay _display;
    private readonly LocalServices _services;

    public RoadTests(VirtualDisplay display)
    {
        (_display, _services) = (display, LocalServices.Start(_folder));
        _services.ServeOnly(new(QuestionRuns.PlainIdentifier));
    }

    public void Dispose()
    {
        // The services work in the folder, so they must stop before it is deleted.
        _services.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void A_new_family_signs_up_plays_learns_and_sails_and_finds_it_all_again()
    {
        using var today = new Visitor(_display, _folder, _services.Root);
        SignUp(today);
        today.Press("Content/Play", "PlayHolder/Play");
        SailTo(today, Worlds.Oakhollow);

        // These ids are used again with tomorrow's visitor, so a thing must keep its id from one
        // run to the next.
        var (apple, hat, cargo) = (today.See("id Apple"), today.See("id StrawHat"), today.See($"id {Cargo}"));
        var person = today.See($"id {Person}");
        today.Drag(apple, onto: $"{person}/MouthTrigger");
        today.Until($"place {apple}", place => place == "gone");
        today.Drag(hat, onto: $"{person}/HatTrigger");
        today.Until($"place {hat}", place => place.Contains(person));
        today.Drag(cargo, onto: "Hull", above: 90);
        today.Until($"place {cargo}", place => place.Contains("Ship"));
        // The cargo is left out because it sails away with the ship after this survey; it is
        // checked on its own.
        string[] Survey(Visitor visitor) =>
            [visitor.See($"place {hat}"), visitor.See($"x {person}"), visitor.See($"place {apple}")];
        var asLeft = Survey(today);

        Ride(today, "UpButton", to: 1);
        Ride(today, "DownButton", to: 0);
        Ride(today, "UpButton", to: 1);
        // Three rides must have led to exactly two questions, both answered rightly.
        Assert.Equal([true, true], _services.Solutions.Select(solution => solution.IsRight));

        today.Game.Press("Escape");
        SailTo(today, Worlds.GiantsHarbour);
        Assert.Contains("Ship", today.See($"place {cargo}"));
        Leave(today);

        using var tomorrow = new Visitor(_display, _folder, _services.Root);
        // There is no sign-up this time: the family must be known already.
        tomorrow.Press("Content/Play", "PlayHolder/Play");
        SailTo(tomorrow, Worlds.Oakhollow);
        Assert.Equal(asLeft, Survey(tomorrow));
        Assert.Contains("Ship", tomorrow.See($"place {cargo}"));
        Leave(tomorrow);
    }

    private static void SignUp(Visitor parent)
    {
        parent.Press("Page/Continue", "Page/Continue", "Page/Continue", "Page/Continue");
        parent.TypeInto("Card/Email", "parent@example.com");
        parent.Press("Card/Terms", "Card/Accept", "Page/Continue");
        parent.TypeInto("Name or nickname", "Ada");
        parent.Press("That's me!", "Tutorial/Close");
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
                // The question is looked for on every poll, since it may come up at any time
                // during the ride. An empty answer means that nothing is being asked.
                if (child.Ask("answer") is { Length: > 0 } right)
                {
                    child.ClickAt(right);
                }
                // The space before the number keeps a place ending in 11 from passing for floor 1.
                return place.EndsWith($" {to}");
            }
        );
    }

    private static void Leave(Visitor visitor)
    {
        // The log is read after the game has closed, so exceptions during shutdown count too.
        Assert.Equal(0, visitor.Game.Close().ExitCode);
        Assert.DoesNotContain(" Exception: ", visitor.Game.Log);
    }
}
