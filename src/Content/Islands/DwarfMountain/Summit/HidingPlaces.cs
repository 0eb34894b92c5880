/*
 * Sets up five hiding places on the summit, each on a prop put at a named marker of the floor.
 * Most follow one order: make a holder inside the prop, add the cover that moves aside, add a back
 * wall, and last put the find at the prop's "Spot" with Held. The rose bush differs, as its marmot
 * is a part of the bush itself. The doors and the flag learn what they conceal from the
 * HideCandidates that Hides makes.
 */
using Marrowvale.Content.Islands.Castle;
using Marrowvale.Game.Islands.DwarfMountain;
using static Marrowvale.Content.Islands.DwarfMountain.SummitWing;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>What there is to find on the summit: in two bushes, behind two pairs of doors, and under the flag.</summary>
internal static class HidingPlaces
{
    public static void AddHidingPlaces(this Floor wing)
    {
        AddBerryBush(wing);
        AddRoseBush(wing.Prop(Props["RoseBush"], at: "RoseBushSpot"));
        AddHangar(wing);
        AddYetiCave(wing);
        AddFlag(wing);
    }

    private static void AddBerryBush(Floor wing)
    {
        var bush = wing.Prop(Props["BerryBush"], at: "BerryBushSpot");
        var seat = bush.AddHollow();

        // The bush parts wide enough to show what a child holds in either hand.
        var squeezing = new MotionClip("Part", 0.5f).ScaleX("Left", 1, 0.84).ScaleX("Right", 1, 0.84);
        bush.Conceals(seat, bush.Parts<HiddenCharacterBush>(squeezing, by: 1.5));
        bush.AddBackWall("Back");
        wing.Put(People.Boy, at: bush["Spot"]).Held();
    }

    private static void AddRoseBush(Prop bush)
    {
        var marmot = bush.Part("Marmot").Speaks<Thing, CharacterNoGuiBase>(Voice.Critter).Touchable("Fur");
        marmot.Add(() => new CharacterEmotionOnDown { m_Expression = ExpressionType.Laugh });
        marmot.Moves(new MotionClip("Sniff", 2.6f).Looping().Sway("", 3));
        marmot.Jolts(PickSounds.Clothes);

        // The scale goes from 0.85 up to 1.3 and settles at 1.2, so the bush overshoots a little
        // as it opens.
        var popUp = new MotionClip("Part", 0.5f).Scale("Pop", 0.85, (0.6, 1.3), 1.2);
        var parts = bush.Parts<HiddenCharacterBush2>(popUp, by: 0.62);
        // The bush has one set of bodies for each state: the marmot and the side bodies for on,
        // the "Closed" click shape for off. The drawing must yield a "Closed" body, since the
        // first is taken without a check.
        parts.m_OnBodies = [marmot, .. bush.SideBodies().Select(body => body.Node)];
        parts.m_OffBodies = [bush.AddBodies(PhysicsBodyType.Click, "Closed")[0].Node];
        parts.m_RevealExpression = ExpressionType.Wow;
        parts.m_RevealDelay = 0.25f;
    }

    private static void AddHangar(Floor wing)
    {
        var hangar = wing.Prop(Props["Hangar"], at: "HangarSpot");
        Spots.MakeRoom(hangar, [hangar["Store"]], SeatWords.Room * 2);
        hangar.Part("Store").HoldsAnything(widest: 2.4f);
        // A scale below zero mirrors a leaf, so each seems to swing past edge-on and ends folded
        // over on the far side of its pivot at 0.6 of its width. The leaf is edge-on after 1 of
        // the 1.6 it has to change, or 62.5 percent of the way.
        var folding = new MotionClip("Open", 0.5f).ScaleX("Left", 1, -0.6).ScaleX("Right", 1, -0.6);
        var doors = hangar.AddDoors<PlaygroundDoors>(folding, behind: "Store");
        doors.m_AudioOpenSound = CastleSounds.DrawerOpen;
        doors.m_AudioCloseSound = CastleSounds.DrawerClose;
        // AddDoors has already made click bodies from "Shut" for the closed state. These are
        // further ones, set deeper and not listed with the doors, so the doors' own list does not
        // govern them.
        hangar.AddBackWall("Shut");
        wing.Put(SummitToys.RocketPack, at: hangar["Spot"]).Held();
    }

    private static void AddYetiCave(Floor wing)
    {
        var cave = wing.Prop(Props["YetiCave"], at: "CaveSpot");
        cave.Inside<HiddenCharacterSnapperHolder>("Den", CharacterAnimations.Chair);
        var doors = cave.AddDoors<YetiDoors>(new MotionClip("Open", 1.1f).Apart(1.35), behind: "Den");
        doors.m_AudioOpenSound = DropSounds.HeavyRock;
        doors.m_AudioCloseSound = DropSounds.Stone;
        doors.m_ContinuesParticles = [cave["Dust"].Steam().Stream(14).Within(2.2, 0.05).Living((0.5, 0.8)).Waiting()];
        cave.AddBackWall("Shut");
        wing.Put(SummitFolk.Yeti, at: cave["Spot"]).Held();

        // The button is a prop of its own, apart from the cave, and works the doors through
        // m_Doors. It is therefore built after them.
        var button = wing.Prop(Props["YetiButton"], at: "ButtonSpot").Touchable();
        button.Add(() =>
            new YetiButton
            {
                m_Doors = doors,
                m_IdleTransform = button["Out"],
                m_PressedTransform = button["In"],
            }
        );
        button.Jolts(PickSounds.Stone);
    }

    /// <summary>
    /// Makes the prop touchable and adds doors of class T, which one clip both opens and closes.
    /// The part named by behind becomes what the doors hide, and the "Shut" bodies are those
    /// enabled while they are closed. Sounds are left to the caller, who sets them on the doors
    /// returned.
    /// </summary>
    private static T AddDoors<T>(this Prop prop, MotionClip opening, string behind)
        where T : PlaygroundDoors, new() =>
        prop.Touchable()
            .Add(() =>
                new T
                {
                    m_Animator = prop.TwoWay(opening),
                    m_HiddenObjects = prop.Hides(behind),
                    m_OwnPhysicBodiesEnabledOnClose = [.. prop.AddBodies(PhysicsBodyType.Click, "Shut")],
                }
            );

    /// <summary>A finger that misses what is inside touches the place itself.</summary>
    private static void AddBackWall(this Prop prop, string shape)
    {
        const float Behind = 0.1f;
        foreach (var wall in prop.AddBodies(PhysicsBodyType.Click, shape))
        {
            // Only the depth changes. With the "Spot" at Z 2 the wall goes to 2.1, farther back
            // than the find, so the find is met first. Position is used on both sides rather than
            // LocalPosition, so the depths compare even under different parents.
            wall.Node.Position = wall.Node.Position.WithZ(prop["Spot"].Position.Z + Behind);
        }
    }

    /// <summary>
    /// Each call adds a new component holding a single part, so a prop may call this for several
    /// parts without one replacing another.
    /// </summary>
    private static HideCandidates Hides(this Prop prop, string part) =>
        prop.Add(() => new HideCandidates { Transforms = [prop[part]] });

    private static void AddFlag(Floor wing)
    {
        var flag = wing.Prop(Props["SummitFlag"], at: "FlagSpot").Touchable("Banner").Touchable("Pole");
        Spots.MakeRoom(flag, [flag["Niche"]], Spots.Room * 2);
        flag.Part("Niche").HoldsAnything(widest: 1);
        // The wave sways "Cloth" while the hoist below moves "Flag", so the two clips drive
        // different parts and can run together.
        flag["Cloth"].Plays(new MotionClip("Wave", 2.8f).Looping().Sway("", 2));
        flag.Add(() =>
            new HiderFlag
            {
                m_Animation = flag.TwoWay(new MotionClip("Hoist", 1).MoveY("Flag", 0, 4.3)),
                m_OnSound = VikingSounds.LiftUp1,
                m_OffSound = VikingSounds.LiftUp2,
                m_Particles = flag["Glitter"].Sparkles().Within(0.9),
                m_HideCandidates = flag.Hides("Niche"),
            }
        );
        flag.AddBackWall("Cairn");
        wing.Put(Trinkets.GoldMedal, at: flag["Spot"]).Held();
    }
}
