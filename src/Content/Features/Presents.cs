/*
 * Holds the calendar's table of days and turns it into toys: a keepsake and a wrapped present for
 * each day. All offers both as recipes, and LayOutPresents puts the presents under the tree by the
 * same names. Box builds a present in two stages: MakeGift adds the clips, the contents and the
 * ribbon, then Wrap hands the box's parts and colours to its visualization. MakeGift can also
 * serve other toys, provided their drawing has the parts that it looks up.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Features;

/// <summary>One day of the calendar: the keepsake that only its present holds, and what comes with it.</summary>
internal sealed record AdventDay(
    int Day,
    string Keepsake,
    Func<Toy> Companion,
    Func<Toy>? Hat = null,
    Func<Toy>? Necklace = null,
    Func<Toy>? Glasses = null
)
{
    /// <summary>
    /// For "FeltStocking" this gives "FeltStockingGift". The recipe, the toy's root and the placing
    /// on the floor all use this name, so it must stay unique among the toys.
    /// </summary>
    public string Present => $"{Keepsake}Gift";
}

/// <summary>The presents under Santa's tree, and the builder of any gift box.</summary>
[ToyBox]
internal static class Presents
{
    private const float DayHeight = 0.34f;

    public static ArtSheet Sheet => FeatureContent.Sheet("Gifts");

    /// <summary>
    /// The order decides where a present lies, since LayOutPresents goes by position and not by
    /// Day. A keepsake's name also picks its drawing from the "Gifts" sheet.
    /// </summary>
    public static AdventDay[] Days =>
        [
            new(1, "FeltStocking", Nursery.Teddy),
            new(4, "LittleRobin", Nursery.SpinningTop),
            new(7, "GoldenBell", People.Lookout, Hat: Hats.PartyHat, Glasses: Trinkets.StarGlasses),
            new(10, "WoollyMitten", Nursery.ToyTrain),
            new(14, "PaperAngel", MagicToys.BerryDragon),
            new(17, "HollyWreath", Nursery.Robot),
            new(20, "GingerHouse", Handhelds.Pinwheel),
            new(24, "WishingStar", People.Milkmaid, Hat: Hats.SantasHat, Necklace: Trinkets.GoldMedal),
        ];

    public static Rgba[] Papers =>
        [
            Rgba.Hex("#f26b5e"),
            Palette.Teal,
            Rgba.Hex("#a48ee6"),
            Rgba.Hex("#7ccb66"),
            Rgba.Hex("#5fb2e0"),
            Rgba.Hex("#f791b5"),
            Palette.Orange,
        ];

    public static Rgba[] Patterns => [Palette.Cream, Rgba.Hex("#ffeaa8")];

    public static Rgba[] Ribbons => [Palette.Yellow, Palette.Cream, Rgba.Hex("#ffc2d6")];

    /// <summary>
    /// Eight days give sixteen recipes. The toys are built when a recipe's function is called, not
    /// while this list is read.
    /// </summary>
    public static IEnumerable<ToyRecipe> All() =>
        Days.SelectMany(day =>
            (ToyRecipe[])
                [
                    new(day.Keepsake, () => Keepsake(day.Keepsake)),
                    new(
                        day.Present,
                        () =>
                            Box(day.Present, contents => Fill(contents, day))
                                .With(it => it["Tag"].AddText("Day", $"{day.Day}", DayHeight, Palette.Ink))
                    ),
                ]
        );

    /// <summary>Lays the calendar's presents at the markers "GiftSpot1", "GiftSpot2" and so on, each December anew.</summary>
    public static void LayOutPresents(this Floor floor)
    {
        new Node("Presents", floor["Tree"]).Add(() => new YearlyPresents { Spots = floor.All("GiftSpot") });
        foreach (var (index, day) in Days.Index())
        {
            // Markers count from 1 while the index counts from 0: day 10 is fourth in the table,
            // has index 3 and goes to "GiftSpot4". The floor needs a marker for each entry in
            // Days.
            floor.Put(day.Present, at: $"GiftSpot{index + 1}");
        }
    }

    /// <summary>A present with a look of its own, which a pull on its ribbon unpacks.</summary>
    public static Toy Box(string name, Action<GiftBoxEntity> fill)
    {
        var toy = new Toy(Sheet["Gift"]);
        toy.Root.Name = name;
        // MakeGift runs first, as it is an argument of Wrap. This is needed, because it creates
        // the "Ribbon" node that Wrap then looks up, and returns the player that Wrap passes on.
        Wrap(toy, MakeGift(toy, fill));
        return toy.OnPalm();
    }

    /// <summary>Makes a toy that is drawn like the gift hop, and burst open when its ribbon is pulled.</summary>
    public static ClipPlayer MakeGift<TContents>(Toy toy, Action<TContents> fill)
        where TContents : GiftBoxEntity, new()
    {
        toy.Sounds(PickSounds.Book, DropSounds.Book).Touchable();
        // Times are fractions of the clip. In the idle loop of 2.6 seconds the box leaves the
        // ground at 0.26, peaks at 0.52 and lands at 0.78, then stays down until the loop
        // restarts; the squash dips just before the jump and again after the landing. When
        // unpacked, the box swells to 1.2 and shrinks to 0.3, and the clip holds there instead of
        // springing back.
        var player = toy["Swell"]
            .Plays(
                new MotionClip(GiftVisualizationBase.IdleClip, 2.6f)
                    .Looping()
                    .MoveY("Box", 0, (0.1, 0), (0.2, 0.14), (0.3, 0), 0)
                    .Squash("Box", 1, (0.08, 0.9), (0.18, 1.07), (0.32, 0.94), (0.42, 1), 1),
                new MotionClip(GiftBox.UnpackClip, GiftBox.UnpackSeconds)
                    .Ending(ClipEnd.Hold)
                    .Wobble("Box", 14)
                    .Scale("Box", 1, (0.8, 1.2), 0.3)
                    .MoveY("Top", 0, (0.5, 0.05), 0.9)
                    .Turn("Top", 0, (0.5, 0), 30)
            );
        var box = toy["Swell"].Add(() => new GiftBox { m_Animation = player });
        toy["Swell"].Add(fill);
        toy.Add<AchievementMarker>();
        toy.Root.MarkAt(MusicBoxSnapperHolder.Mark, new(0, 0.2f));
        // The ribbon needs the box, which its dragging part refers to, and gives back the click
        // body that the snapper below takes. It also creates the "Tie" mark at which the hint's
        // hand points, so it must come before the hint.
        var handle = AddRibbon(toy, box);
        toy.Add(() => new GiftBoxSnapper { m_ExplodeCollider = handle });
        // Without a key, the hint comes with every touch.
        toy.Body(PhysicsBodyType.Snapper).HintsOnTouch("", HandGesture.Pull, at: "Tie");
        return player;
    }

    private static Toy Keepsake(string name) =>
        new Toy(Sheet[name]).Sounds(PickSounds.Toy, DropSounds.Toy).Pocketable();

    /// <summary>
    /// Two holders end up on the same node. The one passed in gets the companion and what it wears,
    /// and a second gets the keepsake. Their displacements point to opposite sides, up left and
    /// down right, so that the two don't come out on top of each other.
    /// </summary>
    private static void Fill(GiftBoxEntity contents, AdventDay day)
    {
        static string NameOf(Func<Toy>? toy) => toy is null ? "" : Toys.NameOf(toy);

        contents.m_MainObject = NameOf(day.Companion);
        contents.m_HatObject = NameOf(day.Hat);
        contents.m_NeckleObject = NameOf(day.Necklace);
        contents.m_FaceObject = NameOf(day.Glasses);
        string[] names = [contents.m_MainObject, contents.m_HatObject, contents.m_NeckleObject, contents.m_FaceObject];
        // Items that a day lacks are left out. Day 7 has a companion, a hat and glasses but no
        // necklace, so it yields three templates; day 1 yields one.
        contents.m_Template = [.. names.Where(name => name != "").Select(Toys.Template)];
        contents.m_Displacement = new(-0.3f, 0.3f);
        contents.Node.Add(() =>
            new GiftBoxEntity { m_Template = [Toys.Template(day.Keepsake)], m_Displacement = new(0.35f, -0.25f) }
        );
    }

    private static PhysicsBody AddRibbon(Toy toy, GiftBox box)
    {
        var handle = toy["Pull"];
        // The tie marks where the handle rests. It hangs from the toy's root and not from the
        // handle, so it stays behind as a fixed point when the handle is pulled away.
        var tie = toy.Root.MarkAt("Tie", toy["Pull"].Position);
        var line = new Node("Ribbon", toy).Add(() => new LineView { Width = 0.09f });
        // The line runs between the knot and the handle and takes its ends from these two nodes,
        // so it stretches as the handle moves.
        line.Node.Add(() => new LineRendererOfTransforms { m_Points = [toy["Knot"], handle], m_LineRenderer = line });
        line.Node.Position = toy["Knot"].Position;
        handle.Add(() => new RibbonEnd { Tie = tie });
        // The beckoning clip sways the "Tag" part, and the day's number, which All adds to that
        // part, swings along with it.
        handle.Add(() =>
            new ConstructableGiftDraging
            {
                m_Root = tie,
                m_box = box,
                m_ScaleTransform = toy["Swell"],
                m_Animation = handle.Plays(
                    new MotionClip("Beckon", 1.8f).Looping().Sway("Tag", 14).Scale("Tag", 1, 1.12, 1)
                ),
            }
        );
        return Bodies.Circle(handle, Vec2.Zero, 0.42f, PhysicsBodyType.Click, handle);
    }

    /// <summary>
    /// The numbered parts are gathered by the start of their names, "Down", "Band" and "Smile", so
    /// a drawing can have more or fewer of them without a change here. The player is the one that
    /// MakeGift returned, so the idle and unpacking clips are within the visualization's reach.
    /// </summary>
    private static void Wrap(Toy toy, ClipPlayer player) =>
        toy.Add(() =>
            new GiftVisualization
            {
                m_Body = toy["Paper"],
                m_Body2 = toy["Lid"],
                m_Shadow = toy["Shadow"],
                m_Ru = toy["Bow"],
                m_Ru2 = toy["Ribbon"],
                m_DownPatern = toy.All("Down"),
                m_TopPatern = toy.All("Band"),
                m_Smiles = toy.All("Smile"),
                m_MainColor = Papers,
                m_SecColor = Patterns,
                m_RuColor = Ribbons,
                m_Animation = player,
            }
        );
}
