/*
 * Plays through the hints that teach a gesture: when they appear, where their bubble sits and what
 * ends them. The manager keeps each pointer on show as a child of its own node, so the tests count
 * those children. How often a hint was requested is kept in the stored settings, so it outlasts a
 * restart and can be cleared or damaged by a test.
 */
using Marrowvale.Content.Features;

namespace Marrowvale.Playthroughs.Things.Features;

public class HintTests
{
    private static IReadOnlyList<Node> Pointers => HintsManager.Instance.Node.Children;

    [Fact]
    public void A_hint_shows_on_every_third_request_twice_and_a_glimpse_does_not_count()
    {
        using var play = Playtest.OnPractice(floor => floor.Put(MagicToys.FlameSword, at: floor.Mark(8, -4)));

        Assert.True(ShowsWhenHeld(0.5f));
        // The half-second glimpse above left the count at 0, so this hold shows again and makes it
        // 1. Hidden requests count too: the hint is next due at 3, after the restart, and at 6 it
        // stays away because it has been shown twice. The three and four holds add up to the
        // stored 7.
        Assert.Equal([true, false, false], [ShowsWhenHeld(2.2f), ShowsWhenHeld(), ShowsWhenHeld()]);
        play.StartAgain();
        Assert.Equal(
            [true, false, false, false],
            [ShowsWhenHeld(2.2f), ShowsWhenHeld(), ShowsWhenHeld(), ShowsWhenHeld()]
        );
        Assert.Equal(
            """{"Keys":["MagicWeaponDynamic"],"Counts":[7]}""",
            StoredSettings.Game.GetText(HintsManager.SettingKey)
        );

        HintsManager.Instance.ClearDatabase();
        Assert.True(ShowsWhenHeld());

        bool ShowsWhenHeld(float seconds = 0.1f)
        {
            play.Hold("FlameSword", seconds);
            // Must be read before the run below, which gives the pointer time to go away.
            var shown = Pointers.Count > 0;
            play.Run(0.5f);
            Assert.Empty(Pointers);
            return shown;
        }
    }

    [Fact]
    public void A_bubble_shows_a_thing_in_its_own_colour()
    {
        string Bubble(Diamond.DiamondColors colour) =>
            HintWords.AddBubble(Household.Pick().Art, Diamonds.Picture(1, colour));
        Assert.NotEqual(Bubble(Diamond.DiamondColors.Red), Bubble(Diamond.DiamondColors.Blue));
    }

    [Fact]
    public void A_bubble_keeps_to_the_screen_and_never_returns_once_the_lesson_is_learnt()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.Put(MagicToys.FrostAxe, at: floor.Mark(5, -4));
            floor.Put(People.Boy, at: floor.Mark(9, -4));
        });

        play.Carry("FrostAxe", to: new Vec2(1, 0));
        play.Run(0.4f);
        // A negative scale means the bubble is mirrored, here with the axe held near x = 1.
        Assert.True(Pointers[0].LocalScale.X < 0);

        // The top edge of the view in world units. The axe is held half a unit below it, and the
        // card's top must still end within the last unit under the edge.
        var highest = CameraControll.Instance.GetCamera().ScreenToWorld(Screen.Size).Y;
        play.MoveTo(new Vec2(5, highest - 0.5f));
        play.Run(0.4f);
        Assert.InRange(Pointers[0].Children[0]["Card"].GetBelow<SpriteView>()!.Bounds.XY.Top, highest - 1, highest);
        play.Drop();
        // Cleared counts would make the next request show the hint, so the refusals below can come
        // only from the lesson learnt by giving the axe to the boy.
        HintsManager.Instance.ClearDatabase();

        play.Drag("FrostAxe", onto: play.Find("Boy").GetBelow<CharacterTriggerHand>()!.Node);
        Assert.True(play.Find("FrostAxe").IsInside("Boy"));
        Assert.DoesNotContain(
            true,
            Enumerable.Range(0, 12).Select(_ => HintsManager.Instance.MustShowKey("MagicWeaponDynamic"))
        );
    }

    [Fact]
    public void Timed_hints_end_by_themselves_and_procedural_ones_when_told()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            var nest = floor.TurtleNest(floor.Mark(12, -4));
            nest.AddHint<SnowmanStaticHint>("", HandGesture.Rub, "Body");
            nest.AddHint<ProceduralHint>("", HandGesture.Tap, "Body").m_ActionDownCatch = true;
        });
        play.Tap("TurtleNest");
        Assert.Empty(Pointers);

        Array.ForEach(play.Find("TurtleNest").GetAll<TimedHint>(), hint => hint.StartHint());
        play.Run(3);
        Assert.Equal(2, Pointers.Count);
        // By four seconds the timed hint has ended by itself; the one left is procedural and waits
        // for StopHint.
        play.Run(1);
        Assert.Single(Pointers);
        play.Find("TurtleNest").Get<ProceduralHint>()!.StopHint();
        play.Run(0.5f);
        Assert.Empty(Pointers);
    }

    [Theory]
    [InlineData("not json")]
    [InlineData("""{"Keys":["Egg"]}""")]
    public void Damaged_counts_start_afresh(string stored)
    {
        using var world = new TestWorld();
        StoredSettings.Game.SetText(HintsManager.SettingKey, stored);
        // Neither text gives a usable count, the second being valid JSON with a key but no counts,
        // so the first request must show the hint.
        Assert.True(new Node().Add<HintsManager>().MustShowKey("Egg"));
    }
}
