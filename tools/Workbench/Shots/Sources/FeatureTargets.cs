/*
 * Lists scenes that are each stopped at a chosen instant. On starts a play on a named island and
 * hands it to a script, and Hold and Fill are the scripts that several scenes share; the calendar
 * starts on the map instead. The waits decide what a picture catches, so a change to the game's
 * timing can call for new numbers here.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Features;

namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>The sticker book, the calendar, a present, hints and the magic tips, each caught in the act.</summary>
internal sealed class FeatureTargets : ITargetSource
{
    /// <summary>
    /// The book scenes come from the values of StickerType, so a new kind gets its picture without
    /// a change here.
    /// </summary>
    public IEnumerable<Target> List() =>
        [
            On(Worlds.DragonPlayground, "sticker-found", play => Hold(play, "DragonNest", 1.5f)),
            .. Enum.GetValues<StickerType>()
                .Select(kind => On(Worlds.BunnyGarden, $"book-{kind}", play => Fill(play, kind))),
            On(
                Worlds.BunnyGarden,
                "book-turning",
                play =>
                {
                    // Fill leaves the book open, which the tap on the next page needs.
                    Fill(play, StickerType.MagicDress);
                    ((TestWorld)play).Tap(BookPlay.BookPoint("Next"));
                    // Short enough to catch the page while it is still turning.
                    play.Run(0.15f);
                }
            ),
            On(Worlds.DwarfMountain, "hint-bubble", play => Hold(play, "MagicAnvil", 4.5f)),
            On(Worlds.SantasWorkshop, "hint-hand", play => Hold(play, Presents.Days[2].Present, 0.6f)),
            On(
                Worlds.SantasWorkshop,
                "gift-opened",
                play =>
                {
                    // The present is opened by a drag, not a tap: the finger goes down on Pull and
                    // then moves to a point 200 above the centre of the screen.
                    play.Press($"{Presents.Days[2].Present}/Pull");
                    play.FingerMove(Screen.Center + Vec2.Up * 200, 0.3f);
                    play.Run(1.8f);
                }
            ),
            On(Worlds.SkySailorVillage, "runners", play => Hold(play, "TurtleNest", 4.4f)),
            On(Worlds.BunnyGarden, "swarm", play => Hold(play, "Beehive", 2)),
            .. Enumerable
                .Range(0, 4)
                .Select(tip =>
                    On(
                        Worlds.DwarfMountain,
                        $"tip-{tip}",
                        play =>
                        {
                            // Sets the image directly instead of playing until it comes up. It has
                            // to be set before the mirror is pressed.
                            play.Find("TipMirror")
                                .Get<MagicTips>()!
                                .ApplyState(new MagicTipsMicroSaveData { Image = tip });
                            Hold(play, "TipMirror", 0.1f);
                        }
                    )
                ),
            Target.Screen(
                "calendar",
                world =>
                {
                    // A fixed day, set before the map starts, keeps the calendar's picture the
                    // same whenever it is taken.
                    world.Now = new DateTime(2027, 12, 14);
                    world.StartOnMap();
                    // The map needs time before its button can be tapped, so this waits for the
                    // button and not for a set time.
                    world.RunUntil(() => world.CanTapUi("OpenCalendar"));
                    world.TapUi("OpenCalendar");
                    world.Run(1);
                }
            ),
        ];

    private static Target On(string world, string name, Action<Playtest> then) =>
        Target.Played(name, () => Playtest.OnIsland(world), then);

    /// <summary>
    /// No release follows the press, so the finger is still down when the picture is taken.
    /// </summary>
    private static void Hold(Playtest play, string thing, float seconds)
    {
        play.Press(thing);
        play.Run(seconds);
    }

    /// <summary>
    /// Shows a page with one sticker stuck in and the kind's prizes earned. The first prize is
    /// earned and stuck on a first visit to the book, and the rest come before a second. Each kind
    /// needs at least one prize, or prizes[0] throws.
    /// </summary>
    private static void Fill(Playtest play, StickerType kind)
    {
        var prizes = Enum.GetValues<Prize>().Where(prize => prize.Kind() == kind).ToList();
        play.Earn(prizes[0]);
        play.OpenBook();
        // The tab is found by the name of the enum value, so the two names must stay the same.
        play.TapInBook($"{kind}");
        play.Stick(prizes[0]);
        play.TapInBook("CloseButton");
        // Closing takes time, and the second opening must start from a closed book.
        play.RunUntil(() => !BookPlay.Book.IsOpened());
        prizes.ForEach(play.Earn);
        play.OpenBook();
    }
}
