/*
 * Builds floors with the content builder, some of them wrong on purpose, and checks the error
 * messages or how the finished things behave in play. The table of mistakes drives one test, which
 * takes a message and builds the floor that should cause it. The others touch props, toys and a
 * cook, and two of them leave and come back to see what is kept.
 */
namespace Marrowvale.Playthroughs.Things.Practice;

public class BuilderTests
{
    /// <summary>
    /// The key is a piece of the expected message and also names the test case, so it must be
    /// unique and match the message text exactly.
    /// </summary>
    private static readonly Dictionary<string, Action<Floor>> Mistakes = new()
    {
        ["Scenery has no \"Nowhere\""] = floor => floor.Put(PracticeToys.Die, at: "Nowhere"),
        ["There is no toy named Unicorn"] = floor => floor.Put("Unicorn", at: "OnTable"),
        ["must be a public method of a [ToyBox]"] = floor => floor.Put(() => PracticeToys.Die(), at: "OnTable"),
        ["has no ground below its marker"] = floor => floor.Put(PracticeToys.Die, at: floor.Mark(50, 0)),
        ["loading would double it"] = floor => PracticeToys.Die().Root.SetParent(floor.Things),
        ["is a prop already"] = floor => floor.Prop("Chest"),
        ["needs viewBox"] = floor => floor.Island.AddFloor(Drawing("0 0 2000 1000", groundWidth: 1800)),
        ["no ground at its lower edge at x = 925 px"] = floor =>
            floor.Island.AddFloor(Drawing("-100 -600 2000 1200", groundWidth: 910)),
    };

    public static TheoryData<string> Messages => [.. Mistakes.Keys];

    [Theory]
    [MemberData(nameof(Messages))]
    public void A_mistake_in_content_is_named(string message)
    {
        // The error may arrive wrapped in others, so the innermost one is compared.
        var failure = Assert.ThrowsAny<Exception>(() => Playtest.OnPractice(Mistakes[message]));
        Assert.Contains(message, failure.GetBaseException().Message);
    }

    [Fact]
    public void Props_answer_touches_part_by_part_and_begin_in_their_first_state()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            var open = new MotionClip("Open", 0.2f).Turn("Lid", 0, 70);
            var chest = PracticeIsland.Sheet("Practice/Meadow")["Chest"];
            floor.Prop(chest, at: floor.Mark(5, -3)).Toggles(open, DropSounds.Wood, DropSounds.Book, startsOn: true);
            floor
                .Prop(chest, at: floor.Mark(10, -3))
                .SoundsOnTouch(PickSounds.Clay)
                .Part("Lid")
                .BurstsOnTouch(ParticleType.MagicDust, PickSounds.Treasure);
        });
        Assert.True(play.Find("Chest%2").Get<Simple2StatesObject>()!.IsOn());
        // The sounds are compared as a whole list further down, so whatever played during the
        // setup has to go first.
        play.Sounds.Played.Clear();
        play.Tap("Chest%2");
        play.Tap("Chest%3/Lid");
        // The lid sits about one unit above the chest's mark at (10, -3), so a burst near (10, -2)
        // came from the part and not from the foot.
        Assert.Contains(
            Stage.FindAll<ParticleEmitter>(),
            burst => Vec2.Distance(burst.Node.Position.XY, (10, -2)) < 0.5f
        );
        play.Tap("Chest%3");
        // The first chest starts on, so its tap switches it off and plays the second sound, Book.
        // The lid answers with its own sound, and the body of that chest with Clay.
        Assert.Equal(
            [DropSounds.Book, PickSounds.Treasure, PickSounds.Clay],
            play.Sounds.Played.Where(name => name[1] == '_')
        );

        play.LeaveAndComeBack();
        // The saved state wins over startsOn; otherwise the chest would be on again.
        Assert.False(play.Find("Chest%2").Get<Simple2StatesObject>()!.IsOn());
    }

    [Fact]
    public void A_toy_can_begin_inside_a_prop_or_another_toy_and_a_blocker_guards_it()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.Put(PracticeToys.Die, at: floor.Mark(5, -3)).Holding(PracticeToys.Plank, "Pips");
            floor.Put(PracticeToys.Skittle, at: "Chest/Lid").Held();
            floor.Put(PracticeToys.Marble, at: floor.Mark(10, -3)).Held();
            floor.Prop(PracticeIsland.Sheet("Practice/Meadow")["Chest"], at: floor.Mark(10, -3.2f)).Blocks();
        });
        // Everything below is checked after a reload, so the holding has to survive saving as
        // well.
        play.LeaveAndComeBack();
        Assert.True(play.Find("Plank").IsInside("Die"));
        // WithY replaces the height, so the skittle is compared only sideways, while the lid
        // itself must lie at about -2.5.
        Assert.Equal(play.Find("Chest%1/Lid").Position.XY, play.Find("Chest/Skittle").Foot.WithY(-2.5f), Close);
        Assert.False(play.CanTouch("Marble"));

        static bool Close(Vec2 a, Vec2 b) => Vec2.Distance(a, b) < 0.05f;
    }

    [Fact]
    public void A_touch_can_bring_an_expression_after_a_delay()
    {
        using var play = Playtest.OnPractice(floor => floor.Put(People.Cook, at: floor.Mark(8, -4)));
        var cook = play.Find("Cook");
        var poke = cook.Get<CharacterEmotionOnDown>()!;
        poke.m_Expression = ExpressionType.Warcry;
        poke.m_Delay = 1;
        play.Press(cook);
        // The delay is 1, so nothing may show at 0.8, and the 0.3 allowed afterwards catches a
        // late expression.
        play.Run(0.8f);
        Assert.NotEqual(ExpressionType.Warcry, cook.Get<CharacterEmotions>()!.GetLastAnimation());
        play.RunUntil(
            () => cook.Get<CharacterEmotions>()!.GetLastAnimation() == ExpressionType.Warcry,
            withinSeconds: 0.3f
        );
    }

    /// <summary>
    /// The ground has no x and so begins at 0, which makes its width its right end: 910 stops short
    /// of the 925 named in the message, 1800 reaches past it.
    /// </summary>
    private static ArtSheet Drawing(string viewBox, int groundWidth) =>
        new(
            "Loft",
            $"""<svg viewBox="{viewBox}"><rect id="Boards" class="mark ground" y="300" width="{groundWidth}" height="200"/></svg>"""
        );
}
