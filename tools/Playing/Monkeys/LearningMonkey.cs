/*
 * Plays random taps, typing and network faults on the learning screens, and fails when an overlay
 * stays up or no way leads back into the game. Play begins with a new or a signed-in family,
 * depending on the seed, and returns the sights collected in _seen. Reachable supplies the
 * targets, which are listeners that a tap at their centre would hit. GetHelp now and then pushes
 * on where chance seldom gets, through FillInForm and TapWhereItCan. CalmDown mends the network,
 * waits for the overlay and then looks for a way out until IsInGame holds.
 */
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Hub;

namespace Marrowvale.Playing;

/// <summary>
/// The monkey on the learning screens, while requests fail at random. No overlay may stay for good, and from every
/// screen taps must lead into the game.
/// </summary>
internal sealed class LearningMonkey(LearningPlaytest play, int seed) : Monkey(play, seed)
{
    public const string World = "learning";

    private const string EveryRequest = "/apis/";

    // Longer than a request that hangs and its repeats.
    private const float SecondsToCalmDown = 120;
    private const int MostTriesForTheGame = 150;

    private static readonly string[] Entries = ["Ada", "parent@example.com", "secret-123", "", "<b>%s {0} ñ\\\"", "4"];

    private static readonly (string Name, string Part)[] Sights =
    [
        ("onboarding", "Page/Continue"),
        ("home", "TopPanel/Parents"),
        ("parents' screen", "ChangeTopics"),
        ("hub", "Entries/Preschool"),
    ];

    /// <summary>
    /// Each string is a list of buttons, split at the spaces and tried in order. Those that cannot
    /// be tapped when their turn comes are passed over, so an errand need not fit the screen from
    /// its first step.
    /// </summary>
    private static readonly string[] Errands =
    [
        "Page/Continue Page/Continue Page/Continue Page/Continue Play",
        "TopPanel/Parents ChangeTopics",
        "Page/Back GamesList/Back Balloon",
    ];

    /// <summary>
    /// Compared with the end of a node's path, so "Back" fits "Page/Back".
    /// </summary>
    private static readonly string[] WaysOut =
    [
        "Play",
        "Back",
        "Close",
        "Quit",
        "Exit",
        "Yes",
        "No",
        "Retry",
        "Continue",
    ];

    private readonly SortedSet<string> _seen = [];
    /// <summary>
    /// What SomethingNewToPress saw at its last call. It is empty at first, so the whole first
    /// screen counts as new.
    /// </summary>
    private HashSet<Node> _known = [];

    /// <summary>
    /// The map counts as the game too, but an island that is still loading does not.
    /// </summary>
    private static bool IsInGame =>
        !BrindleUI.uienabled && StateManager.Current is MapStateBase or GamePlayState { IsLoading: false };

    /// <summary>
    /// Repairs come 8 times a minute, so a fault lasts about 7.5 seconds on average, or less when
    /// GetHelp or CalmDown mends the network first.
    /// </summary>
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
            ("is helped on", 4, GetHelp),
            ("sits still", 0.5, CalmDown),
        ];

    /// <summary>Even seeds begin as a new family; the others are signed in, each at another grade.</summary>
    /// <returns>The screens that it came to.</returns>
    public static IEnumerable<string> Play(int seed, double minutes)
    {
        // For odd seeds, seed / 2 runs through 0, 1, 2 and so on. Seeds 1 to 11 thus give the
        // grades 0 to 5, seed 13 gives 100, and seed 15 begins again at 0.
        using var play =
            seed % 2 == 0
                ? LearningPlaytest.Cold(withGame: true, seed: seed)
                : LearningPlaytest.SignedIn(
                    grade: seed / 2 % 7 is < 6 and var grade ? grade : 100,
                    withGame: true,
                    seed: seed
                );
        var monkey = new LearningMonkey(play, seed);
        monkey.Play(minutes);
        return monkey._seen;
    }

    protected override (Vec2, string)? SomethingToPress() => OneOf(Reachable<IPointerListener>());

    protected override (Vec2, string)? SomethingNewToPress()
    {
        // The snapshot is replaced at every call, whether or not the result is used, so a listener
        // is new only once. If A and B were there before and B and C are there now, only C is
        // offered, or null if C cannot be reached.
        var before = _known;
        _known = [.. Stage.FindAll<IPointerListener>().Select(listener => (listener as Component)!.Node)];
        return _known.IsSubsetOf(before) ? null : OneOf(Reachable<IPointerListener>(node => !before.Contains(node)));
    }

    protected override (Vec2, string)? SomewhereToDrop() => OneOf(Reachable<IDropListener>()) ?? SomethingToPress();

    protected override void Check()
    {
        // A tap may have asked the game to quit. The run then goes on from a cold start instead of
        // ending.
        if (GameLoop.IsQuitRequested)
        {
            StartAgain();
        }
        DemandFinitePoses();
        NoteSights();
    }

    protected override void CalmDown()
    {
        WaitForTheOverlay();
        for (var tries = 0; tries < MostTriesForTheGame && !IsInGame; tries++)
        {
            FillInForm();
            var ways = Reachable<IPointerListener>().FindAll(place => Array.Exists(WaysOut, place.Name.EndsWith));
            // Three tries in four take a way out if one can be reached. The rest play at random,
            // so a button that leads in circles cannot use up all the tries.
            if (ways.Count > 0 && Chance.Next(4) > 0)
            {
                var (point, name) = AnyOf(ways);
                Note($"looks for the game at {name}");
                ((TestWorld)play).Tap(point);
                play.Run(1.5f);
            }
            else
            {
                // Also answers questions in the end, which cannot all be left.
                PlayOn(seconds: 3);
            }
            // A tap may have started a request, so the overlay must lift before the next look at
            // where the monkey is.
            WaitForTheOverlay();
        }
        Demand(IsInGame, $"No way leads back into the game from \"{string.Join(" | ", play.ShownTexts())}\".");
    }

    private void WaitForTheOverlay()
    {
        // Fingers and faults go first, so that a fault still set cannot use up the 120 seconds.
        // The network then stays mended until BreakTheNetwork is next called.
        LiftFingers();
        play.Mend(EveryRequest);
        for (var second = 0; second < SecondsToCalmDown && IsHeldUp; second++)
        {
            play.Run(1);
        }
        Demand(!IsHeldUp, "The overlay never lifts.");
    }

    /// <summary>
    /// An overlay that shows a message does not count as stuck, since nothing taps it away during
    /// the wait.
    /// </summary>
    private bool IsHeldUp => play.OverlayIsUp && !play.ShowsMessage;

    /// <summary>
    /// Without a filter, where?.Invoke gives null, and null != false lets the node pass. The
    /// element found at the node's centre must be the node or lie within it, so a covered button
    /// drops out.
    /// </summary>
    private static List<(Vec2 Point, string Name)> Reachable<T>(Func<Node, bool>? where = null)
        where T : class =>
        [
            .. Stage
                .FindAll<T>()
                .Select(listener => (listener as Component)!.Node)
                .Where(node => node.Has<UiRect>() && where?.Invoke(node) != false)
                .Select(node => (Point: node.UiRect.ScreenArea.Center, Node: node))
                .Where(place => UiSystem.ElementAt(place.Point)?.Node.IsWithin(place.Node) == true)
                .Select(place => (place.Point, place.Node.Path)),
        ];

    private (Vec2, string)? OneOf(List<(Vec2, string)> places) => places.Count == 0 ? null : AnyOf(places);

    /// <summary>
    /// Runs at every check and after each tap of TapWhereItCan. A screen that comes and goes in
    /// between is not recorded.
    /// </summary>
    private void NoteSights()
    {
        _seen.UnionWith(Sights.Where(sight => play.ShowsUi(sight.Part)).Select(sight => sight.Name));
        if (HomeGameScreen.instance.OrNull()?.IsVideoContentEnable() == true)
        {
            _seen.Add("videos");
        }
        if (HomeGameScreen.instance.OrNull()?.GamesList.IsActive == true)
        {
            _seen.Add("games");
        }
        if (QuestionRuns.Driver.OrNull() is { record: true } driver)
        {
            _seen.Add(driver.currentQuestiondata!.SdkTemplateIndentifier);
        }
    }

    /// <summary>Chance alone seldom finishes the onboarding, opens the hub, or rides three floors of an island.</summary>
    private void GetHelp()
    {
        WaitForTheOverlay();
        // With the UI off, help means starting questions in the game. Otherwise the family form is
        // filled in, and only when there is none does a random errand follow.
        if (!BrindleUI.uienabled && StateManager.Current is not null)
        {
            BrindlePlayerPrefs.SavePrefs(BrindlePlayerPrefs.COM_FREQ, SdkGameManager.Instance.GameQuestionFrequency());
            QuestionRuns.Gate.StartCompulsoryQuestions("compulsory", 2, 1);
        }
        else if (!FillInForm())
        {
            TapWhereItCan(AnyOf(Errands)!.Split(' '));
        }
    }

    /// <returns>Whether a new family was asked for its address.</returns>
    private bool FillInForm()
    {
        SolveGate();
        // Fills one empty field a call, the first that can be reached, even when the family form
        // is not up and the answer is false.
        if (Reachable<UiInputField>(field => field.Get<UiInputField>()!.Text.Length == 0) is [var empty, ..])
        {
            ((TestWorld)play).Tap(empty.Point);
            play.Type("Ada");
        }
        if (!play.CanTapUi("Card/Email") || !play.CanTapUi("Card/Terms"))
        {
            return false;
        }
        // The random number makes it very unlikely that two families in a run share an address.
        play.TypeInto("Card/Email", FormattableString.Invariant($"family{Chance.Next()}@example.com"));
        // Tapped only while it is off, as a tap on a toggle that is on would switch it off again.
        if (play.FindUi("Card/Terms").GetAbove<UiToggle>() is { IsOn: false })
        {
            TapWhereItCan("Card/Terms");
        }
        TapWhereItCan("Card/Accept", "Page/Continue");
        return true;
    }

    private void TapWhereItCan(params string[] buttons)
    {
        // Where is lazy, so each button is tested only after the one before was clicked and had
        // 1.5 seconds to act. Testing them all beforehand would skip the buttons of screens that
        // come up on the way.
        foreach (var button in buttons.Where(play.CanTapUi))
        {
            play.Click(button);
            SolveGate();
            play.Run(1.5f);
            NoteSights();
        }
    }

    private void BreakTheNetwork()
    {
        // Takes back the last fault first, so that the new one does not come on top of it.
        play.Mend(EveryRequest);
        play.Break(EveryRequest, AnyOf(Enum.GetValues<Fault>()));
    }

    private void Type()
    {
        if (Stage.FindAll<UiInputField>().Any(field => field.IsFocused))
        {
            // Selects the old text, so that the entry replaces it instead of being added to it.
            play.PressWith(Key.Control, Key.A);
            play.Type(AnyOf(Entries)!);
        }
    }

    private static void SolveGate()
    {
        // Sets the sliders directly from the lengths that the game itself gives. With no gate up
        // it does nothing, so callers need not ask first.
        if (Stage.Find<BrindleParentalLock>() is { } gate)
        {
            gate._slider1.Value = SdkGameManager.Instance.SecondTreeLength();
            gate._slider2.Value = SdkGameManager.Instance.FirstTreeLength();
        }
    }

    private void StartAgain()
    {
        // Clears the finger paths before the cold start, or they would go on across the new
        // screens.
        LiftFingers();
        play.StartCold();
    }
}
