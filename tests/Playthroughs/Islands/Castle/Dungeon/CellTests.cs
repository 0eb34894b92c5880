/*
 * Plays through the castle's dungeon cell: the leg weight, the bunk, the stains and the secret
 * room. The first three tests run on the castle's lowest floor, while the secret room is tested on
 * a practice floor that AddSecretRoom furnishes with a wall and a button. Local functions at the
 * end of the tests take the readings; some also let time run, so calling them moves the play on.
 */
using Marrowvale.Content.Bathing;
using Marrowvale.Content.Islands.Castle;
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Playthroughs.Islands.Castle.Dungeon;

public class CellTests
{
    [Fact]
    public void The_weight_dangles_while_its_wearer_is_lifted_or_on_the_bunk()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        // Takes whoever lies on the bunk at the start, without fixing who that is.
        var who = play.Find("Bunk").GetBelow<Character>()!.Name;
        play.Drag("LegWeight/Ball", onto: $"{who}/LegTrigger", by: "Clasp");
        play.LeaveAndComeBack();
        Assert.True(play.Find(who).Get<Character>()!.IsDecided<ChainedDecisionType>());
        Assert.True(Dangles());

        play.Drag($"{who}/Head 1", onto: (10, -2.5));
        Assert.False(Dangles());
        // Carried and not dragged, so the wearer is still in the air when the ball is checked.
        play.Carry($"{who}/Head 1", to: (9, 1));
        Assert.True(Dangles());
        play.Drop();

        play.Drag("LegWeight/Ball", onto: (13, -3));
        Assert.False(play.Find(who).Get<Character>()!.IsDecided<ChainedDecisionType>());
        // With the weight taken off, its own hinge has to be active again.
        Assert.True(play.Find("LegWeight/Hinge").IsActive);

        bool Dangles()
        {
            // Lets the ball fall or settle before its height is read; it dangles when it is more
            // than 0.8 below the weight's origin.
            play.Run(0.7f);
            return play.Find("LegWeight/Ball").Position.Y < play.Find("LegWeight").Position.Y - 0.8f;
        }
    }

    [Fact]
    public void Things_stay_on_the_empty_bunk_until_they_are_taken()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        // Clears the bunk, since the test is about things on an empty one.
        play.Drag("Sailor", onto: (14, -3.5));
        foreach (var thing in new[] { "WizardsHat", "Strawberry" })
        {
            play.Drag(thing, onto: (10.7, -0.3));
            play.Run(1);
            Assert.InRange(play.Find(thing).Position.Y, -1.8f, -0.5f);
            // Takes the thing off again, so the next one also finds the bunk empty.
            play.Drag(thing, onto: (12.8, -3));
        }
    }

    [Fact]
    public void A_stain_fades_only_under_a_cleaner_and_each_visit_brings_one_more()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        Assert.Equal(2, play.Count("Stain"));
        // The ball is no cleaner: half a second of it on the stain must leave the strength at 1.
        play.Carry("LegWeight/Ball", to: "Place1");
        play.Run(0.5f);
        play.MoveTo((10, -4.5));
        play.Drop();
        Assert.Equal(1, Strength());

        play.Carry("ScrubbingBrush", to: "Place1");
        play.RunUntil(() => Strength() < 0.8f);
        play.MoveTo((14.5, 1));
        // Read after the brush has been moved off. Neither more time nor a return may change it,
        // while the visit adds a third stain.
        var left = Strength();
        play.Run(0.5f);
        play.LeaveAndComeBack();
        Assert.Equal(left, Strength(), 0.01f);
        Assert.Equal(3, play.Count("Stain"));

        play.Carry(play.Put(Toiletries.Sponge, (11, -4.8)), to: "Place1");
        // The drop of 0.05 is well beyond the 0.01 allowed above, so the sponge must really have
        // cleaned.
        play.RunUntil(() => Strength() < left - 0.05f);
        play.MoveTo((10, -4.5));
        play.Drop();

        play.Carry("Mop", to: "Place1", by: "Head");
        // Wiping out this stain brings the count from three back to two.
        play.RunUntil(() => play.Count("Stain") == 2, withinSeconds: 1.5f);
        Assert.Single(play.Sounds.Played, CastleSounds.MagicDust);

        // The opacity of the dirt at Place1, 1 being untouched. It needs dirt there, so it cannot
        // be read once the stain is gone.
        float Strength() => play.Find("Place1").GetBelow<Dirt>()!.m_Sprite.Tint.A;
    }

    [Fact]
    public void Drilling_adds_up_to_open_the_secret_room_and_its_button_shuts_it_once()
    {
        DiamondsSecretRoom room = null!;
        // Assigns room whenever the floor is set up, so a second set-up would replace the one the
        // test looks at.
        using var play = Playtest.OnPractice(floor => room = AddSecretRoom(floor));
        Drill(1.2f);
        play.Run(1);
        Assert.Equal(HideState.NoVisual, room.m_HiddenObjects!.GetHideState());
        // 1.2 seconds were not enough, but with 0.9 more the wall opens, so the pause in between
        // must not reset the drilling.
        Drill(0.9f);
        // The treasure passes through NoPhysics while the wall opens and reaches Normal
        // afterwards.
        Assert.Equal(HideState.NoPhysics, room.m_HiddenObjects.GetHideState());
        play.Run(1);
        play.LeaveAndComeBack();
        Assert.Equal(HideState.Normal, room.m_HiddenObjects.GetHideState());

        // The second press finds the room already shut and must not open it again.
        for (var press = 0; press < 2; press++)
        {
            play.Tap("BerryJar");
            play.Run(1);
            Assert.Equal(HideState.NoVisual, room.m_HiddenObjects.GetHideState());
        }

        void Drill(float seconds)
        {
            // One call to Drill per step, until the steps add up to at least the time asked for.
            for (var drilled = 0f; drilled < seconds; drilled += Clock.Delta)
            {
                room.Drill();
                play.Step();
            }
        }
    }

    /// <summary>
    /// Builds the least that the room needs: a wall with treasure, a sliding door, two kinds of
    /// particles that wait, and a jar as the button. The contents and the slide come first because
    /// the room refers to them, and the button comes last because it refers to the room.
    /// </summary>
    private static DiamondsSecretRoom AddSecretRoom(Floor floor)
    {
        var props = Content.Islands.Castle.DungeonWing.Props;
        var wall = floor.Prop(props["Vault"], at: floor.Mark(6, -2.5f, stands: false));
        var contents = wall.Add(() => new HideCandidates { Transforms = [wall["Treasure"]] });
        var slide = wall.TwoWay(new MotionClip("Open", 0.5f).MoveX("DoorLeft", 0, -1));
        var room = wall.Add(() =>
            new DiamondsSecretRoom
            {
                m_Animation = slide,
                m_HiddenObjects = contents,
                m_OpenParticles = wall["Smoke"].Steam().Waiting(),
                m_CloseParticles = wall["Crumbs"].Steam().Waiting(),
            }
        );
        floor
            .Prop(props["BerryJar"], at: floor.Mark(12, -3))
            .Touchable()
            .Add(() => new DiamondsSecretRoomButton { m_Room = room });
        return room;
    }
}
