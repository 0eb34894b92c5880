/*
 * Sets up the places where super eggs live and the two flights of steps to the poster. AddTo calls
 * a helper for each kind of home, and these share AddEggHome, which lays the track and sets which
 * way an egg faces. A home is then linked to the holder, bush, door or poster that it works with,
 * and only after that is an egg put in.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The homes of the super eggs, and their ways up to the poster.</summary>
internal static class EggHomes
{
    /// <summary>The birds that may hide in the bush with the eggs.</summary>
    private static Func<Toy>[] Birds =>
        [OrchardFliers.MotherDuck, OrchardFliers.MotherOwl, OrchardFliers.Pheasant, OrchardFliers.Macaw];

    public static void AddTo(Floor wing, GardensPoster poster)
    {
        AddHill(wing);
        AddBush(wing);
        AddOwlTree(wing);
        foreach (var name in (string[])["EggBoot", "EggBucket"])
        {
            AddHideout(wing.Prop(name), PickSounds.Toy);
        }
        // The pot is made apart from the boot and the bucket, which start empty, because its home
        // is needed to place an egg at the end of its track.
        var pot = AddHideout(wing.Prop("EggPot"), PickSounds.Clay);
        wing.Put(SuperEggs.SuperEgg1, at: pot.m_Track[^1]).Held().InState(AnimalStates.HomeIdle);
        wing.Put(SuperEggs.SuperEgg5, at: "LooseEggSpot");

        foreach (var steps in (Prop[])[wing.Prop("LeftSteps"), wing.Prop("RightSteps")])
        {
            // Both ways lead to one holder, the poster's, so the poster must already carry a
            // GardensPosterSH when AddTo is called.
            var way = steps.AddEggHome<SuperEggPosterHome>();
            way.m_SnapInTransform = steps["Top"];
            way.m_Holder = poster.Get<GardensPosterSH>()!;
            steps.Jolts(PickSounds.Gel);
        }
        var gate = wing.Prop("EggGate");
        gate.AddHolder<EggInSnapperHolder>(data: SuperEggs.Only);
        gate.Jolts(PickSounds.Toy);
    }

    /// <summary>A vessel in which an egg hides. The child may also put one straight in.</summary>
    private static SuperEggShowHideHome AddHideout(Prop vessel, SoundType knock)
    {
        var home = vessel.AddEggHome<SuperEggShowHideHome>();
        vessel.Jolts(knock);
        vessel.Part("Door").AddDoor<HogTreeSnapperHolder>(home).Parameters.m_SnapTags = [SuperEggs.Tag];
        return home;
    }

    /// <summary>An egg faces the way that the track runs.</summary>
    private static T AddEggHome<T>(this Prop home)
        where T : SuperEggsHome, new()
    {
        var track = home.AddTrack(() => new T());
        // A track from X 2 to X 5 gives true, and one from 5 to 2 or straight up gives false. The
        // track needs at least one node, or the index throws.
        track.m_OnMoveFlip = track.m_Track[^1].Position.X > track.m_Track[0].Position.X;
        return track;
    }

    private static void AddHill(Floor wing)
    {
        var hill = wing.Prop("EggHill");
        var nest = hill.Part("Nest").HoldsTagged(SuperEggs.Tag, FoodParameters.Tag);
        var home = hill.AddEggHome<SuperEggHillHome>();
        home.m_Holder = nest;
        // Inactive nodes are searched too, so the holder's body is found even while its node is
        // switched off.
        home.m_SnapperPhysicsBody = nest.Root.GetBelow<PhysicsBody>(includeInactive: true)!;
        wing.Put(SuperEggs.SuperEgg2, at: nest["Spot"]).Held();
        hill.Part("Rim").Jolts(PickSounds.Hay);
    }

    private static void AddBush(Floor wing)
    {
        var prop = wing.Prop("EggBush").Touchable("LeftLeaves").Touchable("RightLeaves").Touchable("Hollow");
        var inside = prop.Part("Inside");
        var parting = new MotionClip("Part", 0.45f)
            .MoveX("Left", 0, -0.7)
            .MoveX("Right", 0, 0.7)
            .Turn("Left", 0, 12, 5)
            .Turn("Right", 0, -12, -5);
        var bush = prop.Add(() =>
            new HiddenCharacterBush
            {
                m_Animation = prop.TwoWay(parting),
                m_OnSound = RovidavSounds.BushOpen,
                m_OffSound = RovidavSounds.BushClose,
                m_OffBodies = prop.AddBodies(PhysicsBodyType.Click, "Thicket"),
            }
        );
        // The bodies move with the leaves, so they are refreshed as the parting plays. The
        // callback uses bush, so it can only be set once the bush is made.
        bush.m_Animation!.SetAnimationProcessMethod(_ => bush.RunChilds<PhysicsBody>(body => body.Refresh()));
        // The perch takes an egg by its tag, or one of the four Birds by its name.
        inside.AddHolder(
            () => new SuperEggsAnimalSH { m_Bush = bush, m_SnapTransformName = BottomSnapperHolder.BottomMark },
            new() { m_SnapTags = [SuperEggs.Tag], m_SnapNames = [.. Birds.Select(Toys.NameOf)] },
            [inside["Perch"]]
        );
        // A second holder, for people: it takes figures by tag and seats them at Seat in the Hide
        // pose, while eggs and birds use the perch.
        bush.m_CharacterSnapper = inside.Add(() =>
            new HiddenBushSnapperHolderAnimation
            {
                m_SnapTransforms = [inside["Seat"]],
                m_AcceptGinats = false,
                m_ParameterObject = new DataSnapperHolderAnimation
                {
                    m_StateName = [Poses.Hide],
                    m_SnapTags = [Figure.Tag],
                },
            }
        );

        var home = prop.AddEggHome<SuperEggHiddenBushHome>();
        home.m_Bush = bush;
        home.m_Holder = inside;
        home.m_SnapperPhysicsBody = inside.Root.GetBelow<PhysicsBody>(includeInactive: true)!;
        wing.Put(SuperEggs.SuperEgg3, at: inside["Perch"]).Held();
    }

    private static void AddOwlTree(Floor wing)
    {
        var tree = wing.Prop("OwlTree");
        tree.Part("Owl").Answers(EverydayWords.Flap(), SoundClip.FromRecipe("Call_GardenOwl", Foley.Hoot()));
        var hollow = tree.Part("Hollow");
        // The holder is made within this assignment, so the hollow can already hold the egg when
        // it is put at Spot.
        tree.AddEggHome<SuperEggOwlTreeHome>().m_Holder = hollow.AddHolder<BottomSnapperHolder>(data: SuperEggs.Only);
        wing.Put(SuperEggs.SuperEgg4, at: hollow["Spot"]).Held();
        tree.Jolts(PickSounds.Wood).LetsScroll();
    }
}
