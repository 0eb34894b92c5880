/*
 * Plays through the poster and its paint gun: shots that colour parts of a scene or leave splats,
 * scenes that change, eggs and balloons as targets, and the counter that is rung for hits.
 * Painter.ShootAt does the aiming; it corrects the gun four times from the distance between its
 * mark and the target, then lets go to fire. The tests read results from materials, from the
 * poster's texture and from the thing the poster holds. Scene changes and counts are also carried
 * through floor changes and reloads.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Playthroughs.Islands.BunnyGarden.Paintworks;

public sealed class PosterTests
{
    /// <summary>
    /// Offsets are measured from the poster's own position, so a target stays right if the poster
    /// is moved on the island.
    /// </summary>
    private static Vec2 OnPoster(Playtest play, float x, float y) => play.Find("Poster").Position.XY + new Vec2(x, y);

    private static Rgba ColourOf(Playtest play, string part) => play.Find(part).Get<MeshView>()!.Material!.Colour;

    [Fact]
    public void Shots_colour_the_scene_or_leave_splats_and_a_pot_lasts_for_six()
    {
        using var play = Painter.Start("PaintGun");
        var picture = play.The<GardensPoster>("Poster").m_Renderer.Material!.Texture!;
        play.ShootAt(() => play.Find("Sailing/Sun").Position.XY);
        ColourOf(play, "Sailing/Sun").AssertIs(Pigments.Orange);

        play.ShootAt(() => OnPoster(play, -1.9f, 0));
        // The shot 1.9 to the left shows up in the texture at a quarter of its width and half its
        // height. The second point lies off the splat and has to stay fully transparent.
        Assert.Equal(1, picture.ColourAt(new(0.25f, 0.5f)).A, 1);
        Assert.Equal(0, picture.ColourAt(new(0.13f, 0.8f)).A);
        // Two aimed shots have been fired already, so these four taps bring the total to six. The
        // check before each tap shows that the pot is not empty too early.
        for (var shot = 2; shot < 6; shot++)
        {
            Assert.True(play.The<GardensPosterGunSH>("PaintGun").CanBeSprayed());
            play.Tap("PaintGun");
            play.Run(0.3f);
        }
        Assert.False(play.The<GardensPosterGunSH>("PaintGun").CanBeSprayed());

        play.Tap("PosterOn");
        play.Run(1.2f);
        // Going on to another scene wipes the splat, but the sun is still orange after coming
        // back.
        Assert.Equal(0, picture.ColourAt(new(0.25f, 0.5f)).A);
        play.Tap("PosterBack");
        play.Run(1.2f);
        ColourOf(play, "Sailing/Sun").AssertIs(Pigments.Orange);
        play.Tap("PosterBack");
        play.Run(1.2f);
        Assert.True(play.Find("Meadow/Snail").IsActive);
        play.Tap("PosterOn");
        // Going back to the meadow and on again does reset the sun, unlike the trip the other way.
        ColourOf(play, "Sailing/Sun").AssertIs(Rgba.White);
    }

    [Fact]
    public void The_tap_gives_pots_and_the_gun_fires_by_itself_while_held()
    {
        using var play = Painter.Start("PaintTap");
        // The pots share one name, so the new one is found by taking away those that were there
        // before.
        var before = play.FindAll("PaintPot");
        play.Tap("MorePaint");
        play.Tap("FireMode");
        play.Run(1);
        var pot = Assert.Single(play.FindAll("PaintPot").Except(before));
        Assert.True(pot.Foot.Y < play.Find("PaintTap").Position.Y);
        play.Drag(pot, onto: "PaintGun/Socket");
        play.Hold("PaintGun", 2.5f);
        // Holding for 2.5 in this mode fires three shots at 0.101 each: 1 - 0.303 leaves 0.697.
        Assert.Equal(1 - 3 * 0.101f, pot.Get<Acrylics>()!.GetFillRate(), 3);
    }

    [Fact]
    public void Two_hits_win_an_egg_a_balloon_and_a_place_on_the_board_and_call_the_next_egg()
    {
        using var play = Painter.Start("SuperEgg5");
        var egg = play.Find("SuperEgg5");
        var poster = play.The<GardensPoster>("Poster");
        play.Drag(egg, onto: "Poster/Picture");
        play.Run(1);
        play.The<GardensPosterSceneBase>("Sailing").Stop();
        play.Run(0.6f);
        // The target is a function, so each correction in ShootAt reads where the egg is at that
        // moment.
        play.ShootAt(() => egg.Middle);
        // A miss between the two hits must neither knock the egg off nor undo the first hit.
        play.ShootAt(() => OnPoster(play, 3, 0));
        Assert.True(poster.HasObject());
        play.ShootAt(() => egg.Middle);
        Assert.Equal(PlacementStates.Drop, egg.State);

        var balloon = play.The<GardensPosterBalloon>("PosterBalloon");
        balloon.ToggleMoving(false);
        play.ShootAt(() => balloon.Node.Position.XY);
        play.RunUntil(poster.HasObject, 25, "another egg has climbed up");
        Assert.True(balloon == null);
        Assert.Equal(1, play.The<GardensPosterNumberTable>("GoalCounter").GetGoalCount());

        play.LeaveAndComeBack();
        Assert.True(play.The<GardensPoster>("Poster").GetObject()!.Node.IsInside("Sailing"));
        play.Find("Egg5/Shell").Get<SpriteView>()!.Tint.AssertIs(Pigments.Orange);
        var balloons = play.The<GardensPosterBalloonsManager>("Poster");
        balloons.NewBalloon();
        balloons.NewBalloon();
        play.Run(8);
        // The two balloons asked for here make three with the one that belongs to the egg on the
        // poster.
        Assert.Equal(3, Stage.FindAll<GardensPosterBalloon>().Length);
        Assert.All(
            play.FindAll("PosterBalloon"),
            it => Assert.InRange(it.Position.Y - OnPoster(play, 0, 0).Y, -2.3f, 2.3f)
        );
    }

    [Fact]
    public void A_change_of_scene_refuses_shots_and_survives_a_floor_change_and_a_save()
    {
        using var play = Painter.Start("PaintGun");
        play.Drag("SuperEgg5", onto: "Poster/Picture");
        play.Tap("PosterOn");
        play.Tap("PaintGun");
        // No time is run between the two taps, so the gun is tried while the scene is still
        // changing. A fill of 1 proves that no paint was spent.
        Assert.Equal(1, play.The<Acrylics>("PaintGun").GetFillRate());
        // Saves while floor 0 is in view, so the save falls within the scene change.
        play.PopDownstairs(saving: true);
        play.Run(2);
        Assert.False(play.The<GardensPoster>("Poster").IsBusy());
        // The egg moves along with the scenes: from Sailing on to Space, and with the next tap to
        // Meadow.
        Assert.True(play.Find("SuperEgg5").IsInside("Space"));

        play.Tap("PosterOn");
        play.LeaveAndComeBack();
        Assert.True(play.Find("SuperEgg5").IsInside("Meadow"));
        play.Drag("SuperEgg5", onto: play.Beside("Poster", -3));
        Assert.False(play.The<GardensPoster>("Poster").HasObject());
    }

    [Fact]
    public void The_counter_keeps_its_count_and_gives_a_cup_at_nine()
    {
        using var play = Painter.Start("GoalCounter");
        Ring(4);
        play.LeaveAndComeBack();
        Assert.True(play.Find("Card4").IsActive);
        // Four rings and six more make ten, but the count stops at nine and the tenth yields no
        // second cup. The reload afterwards starts the counter again from zero.
        Ring(6);
        Assert.Equal(9, play.The<GardensPosterNumberTable>("GoalCounter").GetGoalCount());
        Assert.Equal(1, play.Count("WinnersCup"));
        play.LeaveAndComeBack();
        Assert.True(play.Find("Card0").IsActive);

        void Ring(int times)
        {
            for (var ring = 0; ring < times; ring++)
            {
                play.Tap("GoalCounter");
            }
        }
    }
}
