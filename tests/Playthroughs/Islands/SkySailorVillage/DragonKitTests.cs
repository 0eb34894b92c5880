/*
 * Plays through the dragon kit, where parts fitted in a cradle hatch into a dragon and a dragon
 * put back comes apart again. Ghosts fill the slots that have no part, stars show the progress,
 * and a dome covers an unfinished dragon once the station is closed. Tests open the station, fit
 * or lift parts, close it and then read the cradle through the static properties, which search the
 * stage each time. Fit, Close and PutBack contain the waits and lookups that these steps need.
 * Several tests save or leave halfway and check that no part or dragon is lost or doubled.
 */
using Marrowvale.Content.Dragons;
using Marrowvale.Playthroughs.Islands.DragonPlayground.Roost;

namespace Marrowvale.Playthroughs.Islands.SkySailorVillage;

public sealed class DragonKitTests
{
    private const string Button = "DragonButton";
    private const string Cradle = "DragonCradle";
    /// <summary>
    /// One ghost for each slot: tail, head, neck, body, legs, arms and wings.
    /// </summary>
    private const int AllGhosts = 7;

    private static DragonComposition Kit => Stage.Find<DragonComposition>()!;

    private static int Ghosts => Kit.GetAllBelow<DragonObjectType>().Count(part => part.IsTemplatePart());

    /// <summary>
    /// The finished dragon in the cradle, or null while there is none, as when the station has
    /// taken it apart.
    /// </summary>
    private static Node? Hatched => Kit.m_Holder.GetAnySnappedSnapper()?.Node;

    private static bool DomeShows => Kit.m_Dome.m_DomeGraphics.IsActive;

    [Fact]
    public void A_new_dragon_hatches_sails_to_the_playground_and_answers_its_gong()
    {
        using var play = Arrive();
        Assert.Equal((AllGhosts, false), (Ghosts, DomeShows));
        var station = (DragonCompositor)play.OpenKit(Button);
        var back = station.GetBelow<CompositorBackButtonGraphics>()!;
        Assert.True(play.Sounds.IsAudible(VikingSounds.ConstructorMusic));
        Assert.False(station.m_InsideParticles[0].Emitting);

        // Tail, horns and neck are fitted before the body, so they first hang on the ghost of the
        // body and must stay in place when the real one replaces it.
        Fit(play, "DragonTailClub", DragonViewType.Tail);
        Fit(play, "DragonHornsUnicorn", DragonViewType.Head);
        Fit(play, "DragonNeckDainty", DragonViewType.Neck);
        Fit(play, "DragonBodySpiky", DragonViewType.Body);
        play.PickColour((int)DragonHue.Pink);
        var pink = DragonHouseManager.Instance.m_DragonColor[(int)DragonHue.Pink];
        Assert.Equal(pink, play.Find("OfferDragonBodyPlump").GetBelow<DragonSpriteConverter>()!.m_Color1);
        Fit(play, "DragonLegsFurry", DragonViewType.Leg);
        Fit(play, "DragonArmsStubby", DragonViewType.Arm);
        play.Run(0.6f);
        // Six parts are fitted but five stars are lit, because horns earn none; the wings then
        // bring the sixth star and replace the last ghost. The back button stays at half strength
        // until then. The 0.6 seconds are needed because stars follow late.
        Assert.Equal((5, 1, 0.5f), (LitStars(station), Ghosts, back.m_AlphaTarget));
        Fit(play, "DragonWingsBat", DragonViewType.Wings);
        play.Run(0.6f);
        Assert.Equal((6, 0, 1f), (LitStars(station), Ghosts, back.m_AlphaTarget));

        Close(play);
        Assert.Empty(Kit.GetAllBelow<DragonObjectType>());
        Assert.True(station.m_InsideParticles[0].Emitting);
        Assert.Superset(
            new HashSet<string> { VikingSounds.PortalOut, VikingSounds.Portalin },
            play.Sounds.Played.ToHashSet()
        );
        var dragon = Hatched!;
        Assert.Equal(7, dragon.GetAllBelow<DragonObjectType>().Length);

        play.PutInTray(dragon);
        // Taking the dragon away frees the cradle, and a full set of ghosts must return for the
        // next one.
        Assert.Equal(AllGhosts, Ghosts);
        play.RideToFloor(0);
        var mooring = play.Find("Mooring").Position.XY;
        play.Drag(dragon, onto: mooring + Vec2.Right * 9);
        // The dragon is let go above the mooring to put it aboard, so that it travels along to the
        // next island.
        play.Bring(dragon, mooring + Vec2.Up * 2.6f);
        play.Drop();
        play.Visit(Worlds.DragonPlayground);

        // The horns tell this dragon from the others that live there.
        dragon = play.FindAll("ColorDragon").Single(it => Record(it).Ids.Contains("DragonHornsUnicorn"));
        var colours = Record(dragon).Colors;
        // Types and indices are two lists in step, so zipping them pairs each part type with its
        // colour.
        Assert.Contains(((int)DragonViewType.Body, (int)DragonHue.Pink), colours.Type.Zip(colours.Index));
        play.PutInTray(dragon);
        play.RideToFloor(1);
        play.Drag(dragon, onto: play.Find("RoostGong").Position.XY + new Vec2(4, 5));
        play.Tap("RoostGong");

        // There are two stands for four dragons; the others come to watch.
        Assert.Contains(
            dragon.State,
            (string[])[ColorDragonBehaviourModel.DirectGates, ColorDragonBehaviourModel.AutoFly]
        );
    }

    [Fact]
    public void A_dragon_put_back_drops_its_hat_and_keeps_its_colours_and_fuel_through_a_change()
    {
        using var play = Arrive();
        var dragon = PutBack(play, DragonLook.Petal with { Horns = null });
        var ribbon = ((ColorDragonPlayGroundSH)Kit.m_Holder).m_Impulses[1].Node;
        var flying = ribbon.Position.X;
        // Horns may be missing: the dragon is accepted as complete and the closed cradle shows no
        // ghost for them.
        Assert.Equal(0, Ghosts);
        dragon.Fire.SetFireIndex((int)Fuel.Frost, setNotAdd: true, 20);
        play.Drag("PropellerCap", onto: dragon.Part("HatTrigger").Position.XY);
        Assert.True(play.Find("PropellerCap").IsWithin(dragon));

        var station = (DragonCompositor)play.OpenKit(Button);
        // Opening takes the dragon apart, so nothing is hatched any more. All six stars are lit,
        // and the one ghost stands for the missing horns.
        Assert.Equal((null, 6, 1), (Hatched, LitStars(station), Ghosts));
        Assert.Equal((int)DragonHue.Pink, Kit.GetColorIndex((int)DragonViewType.Wings));
        Fit(play, "DragonWingsBat", DragonViewType.Wings);
        Close(play);
        Assert.True(play.CanTouch("PropellerCap"));
        Assert.True(ribbon.Position.X < flying - 0.3f);

        play.LeaveAndComeBack();
        // The ids are sorted on both sides because only the set of parts matters, not the order in
        // which they were recorded.
        Assert.Equal(
            (DragonLook.Petal with { Horns = null, Wings = "Bat" }).Record().Ids.Order(),
            Record(Hatched!).Ids.Order()
        );
        // The fuel was set before the dragon came apart, so it has to survive the dismantling, the
        // new hatching and the return visit.
        Assert.Equal(((int)Fuel.Frost, 20f), (Hatched!.Fire.GetFireIndex(), Hatched!.Fire.GetFireTime()));
        Assert.Equal((0, false), (Ghosts, DomeShows));
    }

    [Fact]
    public void A_new_head_let_go_on_the_face_of_the_old_one_takes_its_place()
    {
        using var play = Arrive();
        PutBack(play, DragonLook.Pickle);
        play.OpenKit(Button);
        // The aim is the old head's eye and not the slot, so the part must find its slot although
        // the finger is some way off.
        var brow = Kit.Node.Subtree().Find(part => part.Name == "LeftEye")!.Position.XY;
        var head = play.PullPart("DragonNeckDainty");
        play.FingerMove(play.OnScreen(brow), 0.4f);
        play.Drop();
        Assert.True(head.IsInside("NeckSlot"));
    }

    [Fact]
    public void A_lifted_body_leaves_a_ghost_that_carries_the_rest_and_the_dome_guards_them()
    {
        using var play = Arrive();
        PutBack(play, DragonLook.Pickle);
        var station = (DragonCompositor)play.OpenKit(Button);
        play.Press(Kit.Node["Parts"].Position.XY + new Vec2(0.02f, 0.42f));
        Assert.StartsWith("DragonBodyPlump", play.HeldBy()!.Name, StringComparison.Ordinal);
        play.MoveTo(Kit.Node.Position.XY + new Vec2(3, 3.5f));
        play.Lift();
        play.Run(1.2f);
        // Without the body six parts remain. The horns earn no star, which leaves five, and the
        // body's ghost is the only one.
        Assert.Equal((5, 1), (LitStars(station), Ghosts));
        // The fire hung on the body that was lifted, so it has to move to the ghost or it would go
        // with the part.
        Assert.True(Kit.GetBelow<ColorDragonFire>()!.Node.IsInside("DragonBodyGhost"));

        Close(play);
        play.LeaveAndComeBack();
        play.Run(1);
        Assert.Equal((null, true, 6), (Hatched, DomeShows, Kit.GetNotTemplatePartsCount(true)));
        Assert.False(play.CanTouch(Kit.GetBelow<ColorDragonFire>()!.GetParentObject()!.Node));
        // The cradle is taken by the unfinished dragon, so another one that is put on it must not
        // go in.
        Assert.False(PutBack(play, DragonLook.Cinder).IsInside(Cradle));
    }

    /// <summary>
    /// Each time falls at a different stage after the button is tapped, and the scene is either
    /// left or saved and followed by a floor change. The dragon count is taken before the tap, so a
    /// copy or a loss shows up afterwards as a different number.
    /// </summary>
    [Theory]
    [InlineData(0.2f, false)]
    [InlineData(0.2f, true)]
    [InlineData(1.55f, false)]
    [InlineData(1.55f, true)]
    [InlineData(3, true)]
    public void A_save_at_any_moment_leaves_one_dragon_that_can_be_picked_up(float after, bool leave)
    {
        using var play = Arrive();
        PutBack(play, DragonLook.Pickle);
        var dragons = play.Count("ColorDragon");
        play.Tap(Button);
        play.Run(after);
        if (leave)
        {
            play.LeaveAndComeBack();
        }
        else
        {
            play.SaveNow();
            play.GoDownAndBack();
        }
        play.Run(4);

        Assert.Equal((dragons, 0), (play.Count("ColorDragon"), play.Count("DragonBodyGhost")));
        Assert.Empty(Kit.GetAllBelow<DragonObjectType>());
        Assert.Equal(7, Hatched!.GetAllBelow<DragonObjectType>().Length);
        var dragon = Hatched!;
        play.Bring(dragon, dragon.Belly + Vec2.Up);
        Assert.Same(dragon, play.HeldBy());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Leaving_while_a_part_is_held_or_sliding_in_keeps_one_thing_in_each_slot(bool held)
    {
        using var play = Arrive();
        play.OpenKit(Button);
        play.PullPart("DragonBodyPlump");
        // A held body is kept 3 units to the side, away from its slot; otherwise its plug is put
        // on the slot and released, and 0.1 seconds later it is still sliding in.
        play.MoveTo(Kit.Node["Parts"].Position.XY + Vec2.Right * (held ? 3 : 0), by: "BodyPlug");
        if (!held)
        {
            play.Lift();
            play.Run(0.1f);
        }
        play.SaveNow();
        play.LeaveAndComeBack();
        play.Run(1);

        // A part still in the hand is given up and the ghost stays, leaving all 7. One that was
        // sliding in counts as fitted and replaces its ghost, leaving 6.
        Assert.Equal(held ? (0, 1) : (1, 0), (play.Count("DragonBodyPlump"), play.Count("DragonBodyGhost")));
        Assert.Equal(held ? AllGhosts : AllGhosts - 1, Ghosts);
    }

    [Fact]
    public void The_nursery_beds_a_dragon_and_is_within_reach()
    {
        using var play = Arrive();
        var dragon = PutBack(play, DragonLook.Cinder);
        play.Seat(dragon, "HatcheryBed");
        play.Run(1);
        Assert.True(dragon.IsInside("HatcheryBed"));
        Assert.All(
            ["TealHatchling", "PinkHatchling", "GoldHatchling", "BlueHatchling", "HatcheryChillies", "HatchlingBottle"],
            name => Assert.True(play.CanTouch(name), name)
        );
    }

    [Theory]
    [InlineData("HatchlingBottle")]
    [InlineData("Chilli")]
    public void A_hatchling_looks_out_for_what_is_held_before_it(string treat)
    {
        using var play = Arrive();
        play.Tap("HatcheryChillies");
        play.Run(1);
        play.Drag(treat, onto: "GoldHatchling");
        Assert.Contains<string>(VikingSounds.BabyYes2, play.Sounds.Played);
    }

    /// <summary>
    /// The first count is due after 0.5 seconds, but a second arrives at 0.4 and starts the wait
    /// again, so at 0.8 nothing is lit. At 1.0 both stars appear with one chime. Going back to one
    /// star is just as late and adds no chime.
    /// </summary>
    [Fact]
    public void Stars_follow_half_a_second_late_and_chime_only_for_more()
    {
        using var play = Arrive();
        var station = (DragonCompositor)play.OpenKit(Button);
        // Sounds played up to here are skipped, so chimes from opening the station do not count.
        var before = play.Sounds.Played.Count();
        station.m_Stars.SetCount(1, manual: true);
        play.Run(0.4f);
        station.m_Stars.SetCount(2, manual: true);
        play.Run(0.4f);
        Assert.Equal((0, 0), (LitStars(station), Chimes()));
        play.Run(0.2f);
        Assert.Equal((2, 1), (LitStars(station), Chimes()));
        station.m_Stars.SetCount(1, manual: true);
        play.Run(0.6f);
        Assert.Equal((1, 1), (LitStars(station), Chimes()));

        int Chimes() => play.Sounds.Played.Skip(before).Count(sound => sound == CastleSounds.MagicDust);
    }

    [Fact]
    public void Preparing_a_part_strips_only_the_shapes_that_feel_other_things()
    {
        using var play = Arrive();
        var part = new Node("Part");
        var feeler = part.Add<CompositorClickPhysicsCapsule>(it => Shape(it, PhysicsBodyType.DynamicInteraction));
        var grip = part.Add<CompositorClickPhysicsCapsule>(it => Shape(it, PhysicsBodyType.Click));
        Stage.Find<DragonCompositor>()!.PrepareParts(part);
        // The feeler must be destroyed, which makes it compare equal to null, while the shape for
        // clicks has to stay or the part could not be picked up.
        Assert.True(feeler == null && grip != null);

        void Shape(CompositorClickPhysicsCapsule capsule, PhysicsBodyType role)
        {
            capsule.m_AObject = part;
            capsule.m_BObject = part;
            capsule.m_BodyType = role;
        }
    }

    private static Playtest Arrive() => Playtest.OnIsland(Worlds.SkySailorVillage, floor: 1);

    private static ColorDragonMicroSaveData Record(Node dragon) => dragon.Get<ColorDragonCharacter>()!.m_Data!;

    private static int LitStars(DragonCompositor station) =>
        station.m_Stars.m_Stars.Count(star => star.m_OnOffSceneObject.IsActive);

    /// <summary>
    /// The slot's name is built from the type, so Tail gives TailSlot. Searching below the kit
    /// keeps slots of the same name elsewhere out of it, and Single fails if there is none or more
    /// than one.
    /// </summary>
    private static void Fit(Playtest play, string part, DragonViewType type) =>
        play.FitPart(part, Kit.GetAllBelow<CompositorSnapperHolder>().Single(slot => slot.Name == $"{type}Slot").Node);

    private static void Close(Playtest play)
    {
        play.CloseKit();
        // Hatching goes on after the station has closed, so the checks that follow need this wait.
        play.Run(1.2f);
    }

    /// <summary>
    /// The look is applied before the dragon is seated, since the cradle takes it as it is then.
    /// The returned node is not certain to be in the cradle: an unfinished dragon there keeps it
    /// out.
    /// </summary>
    private static Node PutBack(Playtest play, DragonLook look)
    {
        var dragon = play.Put(ColorDragons.ColorDragon, Kit.Node.Position.XY + new Vec2(-1, -2.2f));
        dragon.Get<ColorDragonCharacter>()!.ApplyState(look.Record());
        play.Seat(dragon, Cradle);
        play.Run(1.5f);
        return dragon;
    }
}
