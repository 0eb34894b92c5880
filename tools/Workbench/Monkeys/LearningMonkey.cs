/*
 * Plays at random on the learning screens while requests break and recover, and checks that the
 * overlay lifts once they work again. The static Play builds a session from the seed and starts
 * the run; the overrides supply Monkey with interruptions, places to press or drop, and checks.
 * CalmDown holds the main demand, and StartAgain serves both as an interruption and as the answer
 * to a quit request.
 */
using Marrowvale.Learning.Accounts.Gate;

namespace Marrowvale.Workbench.Monkeys;

/// <summary>The monkey on the learning screens, while requests fail at random. No overlay may stay for good.</summary>
internal sealed class LearningMonkey(LearningPlaytest play, int seed) : Monkey(play, seed)
{
    public const string World = "learning";

    private const string EveryRequest = "/apis/";

    // Longer than a request that hangs and its repeats.
    private const float SecondsToCalmDown = 120;

    /// <summary>
    /// Plain answers beside an empty text and one with markup, placeholders, a letter outside
    /// ASCII, a backslash and a quote.
    /// </summary>
    private static readonly string[] Entries = ["Ada", "parent@example.com", "secret-123", "", "<b>%s {0} ñ\\\"", "4"];

    protected override IEnumerable<(string, double, Action)> Interruptions =>
        [
            ("loses the network", 1.5, BreakTheNetwork),
            ("gets the network back", 8, () => play.Mend(EveryRequest)),
            ("types", 30, Type),
            ("solves the gate", 30, SolveGate),
            ("takes the focus away", 1, LoseFocus),
            ("presses Escape", 1, () => play.Press(Key.Escape)),
            ("lets the token expire", 0.3, () => play.AgeServices(TimeSpan.FromHours(13))),
            ("starts again", 0.5, StartAgain),
            ("sits still", 0.5, CalmDown),
        ];

    /// <summary>Even seeds begin as a new family; the others are signed in, each at another grade.</summary>
    public static void Play(int seed, double minutes)
    {
        // The start depends on the seed alone, so it can be repeated. Seed 5 gives 5 / 2 % 7 = 2,
        // hence grade 2; seed 13 gives 6, which is not below 6, hence grade 100.
        using var play =
            seed % 2 == 0
                ? LearningPlaytest.Cold(withGame: true, seed: seed)
                : LearningPlaytest.SignedIn(
                    grade: seed / 2 % 7 is < 6 and var grade ? grade : 100,
                    withGame: true,
                    seed: seed
                );
        new LearningMonkey(play, seed).Play(minutes);
    }

    protected override (Vec2, string)? SomethingToPress() => Reachable<IPointerListener>();

    /// <summary>
    /// With no drop target in reach, a drag may end on anything that can be pressed.
    /// </summary>
    protected override (Vec2, string)? SomewhereToDrop() => Reachable<IDropListener>() ?? SomethingToPress();

    protected override void Check()
    {
        // A requested quit is followed by a new start, so that the run can go on.
        if (GameLoop.IsQuitRequested)
        {
            StartAgain();
        }
        DemandFinitePoses();
    }

    protected override void CalmDown()
    {
        LiftFingers();
        // Comes before the wait, since an overlay may rightly stay while requests still fail.
        play.Mend(EveryRequest);
        // Looks again after each step and stops early once the overlay is gone, so the full 120
        // steps are spent only on one that stays.
        for (var second = 0; second < SecondsToCalmDown && IsHeldUp; second++)
        {
            play.Run(1);
        }
        Demand(!IsHeldUp, "The overlay never lifts.");
    }

    /// <summary>
    /// An overlay that shows a message does not count as stuck.
    /// </summary>
    private bool IsHeldUp => play.OverlayIsUp && !play.ShowsMessage;

    /// <summary>
    /// Keeps a listener only if the element found at its centre belongs to its own node, which
    /// leaves out those covered by something else. Null if none remains.
    /// </summary>
    private (Vec2, string)? Reachable<T>()
        where T : class
    {
        var places = Stage
            .FindAll<T>()
            .Select(listener => (listener as Component)!.Node)
            .Where(node => node.Has<UiRect>())
            .Select(node => (Point: node.UiRect.ScreenArea.Center, Node: node))
            .Where(place => UiSystem.ElementAt(place.Point)?.Node.IsWithin(place.Node) == true)
            .Select(place => (place.Point, place.Node.Path))
            .ToList();
        return places.Count == 0 ? null : AnyOf(places);
    }

    private void BreakTheNetwork()
    {
        // Takes back the earlier fault first, so that faults do not pile up.
        play.Mend(EveryRequest);
        play.Break(EveryRequest, AnyOf(Enum.GetValues<Fault>()));
    }

    private void Type()
    {
        if (Stage.FindAll<UiInputField>().Any(field => field.IsFocused))
        {
            // Selects the old text, so that the new entry replaces it instead of being added.
            play.PressWith(Key.Control, Key.A);
            play.Type(AnyOf(Entries)!);
        }
    }

    private static void SolveGate()
    {
        if (Stage.Find<BrindleParentalLock>() is { } gate)
        {
            gate._slider1.Value = SdkGameManager.Instance.SecondTreeLength();
            gate._slider2.Value = SdkGameManager.Instance.FirstTreeLength();
        }
    }

    private void StartAgain()
    {
        // No finger may stay down from the old session into the new one.
        LiftFingers();
        play.StartCold();
    }
}
