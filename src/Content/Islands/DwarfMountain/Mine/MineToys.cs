/*
 * Builds the mine's toys, each method making a new toy from a drawing on one sheet and chaining
 * sounds and behaviours onto it. Most need only that chain. The road drill is assembled in steps,
 * because its look, its state model and its tool mount must all refer to the one handle that
 * AddHandle makes. The crate gives HiderKey to its model as the object key.
 */
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The mine's drills, and what is found in its caves.</summary>
[ToyBox]
internal static class MineToys
{
    /// <summary>The key by which the crate finds who hides under it.</summary>
    public const string HiderKey = "MineHider";

    /// <summary>
    /// MineWing.Sheet puts "Mine/" before the name and MountainIsland.Sheet puts the island's
    /// folder before that, so this asks for "Islands/DwarfMountain/Mine/Toys".
    /// </summary>
    private static ArtSheet Sheet => MineWing.Sheet("Toys");

    public static Toy HandDrill()
    {
        var toy = new Toy(Sheet["HandDrill"]).Sounds(PickSounds.Tool, DropSounds.Metal).FitsTray();
        // In 0.16 seconds the body shifts by 0.025 and back while the bit shortens to 0.8 and
        // recovers. Both tracks end on the value they began with, so the loop has no jump.
        var running = new MotionClip(Drill.m_ProcesseAnimation, 0.16f)
            .Looping()
            .MoveX("Body", 0, 0.025, 0)
            .ScaleY("Bit", 1, 0.8, 1);
        var clips = toy.Root.CanPlay(new MotionClip(Drill.m_IdleAnimation), running);
        return toy.InHand(() => new Drill { m_Animation = clips }, lean: 18);
    }

    public static Toy RoadDrill()
    {
        var toy = Toy.Of<DrillBehaviourModel>(Sheet["RoadDrill"]).Sounds(PickSounds.Tool, DropSounds.Metal).FitsTray();
        // Two rises of unequal height, 0.09 and then 0.07, start and end at 0 so that the loop
        // joins up. The event names its method through nameof, so it follows a rename of
        // AnimationKeyFrame.
        var hammering = new MotionClip(GroundDrill.m_ProcesseAnimation, 0.34f)
            .Looping()
            .MoveY("Case", 0, 0.09, 0, 0.07, 0)
            .Event(0.5, nameof(GroundDrill.AnimationKeyFrame), "Blow");
        var look = toy.Add(() =>
            new GroundDrill
            {
                m_Animation = toy.Root.CanPlay(new MotionClip(GroundDrill.m_IdleAnimation), hammering),
                m_Particles = toy["Tip"].Debris(0, [Bits.Rock, Bits.Chip], Hues.Stone, Hues.Dust),
            }
        );
        // The look and the handle refer to each other. AddHandle needs the finished look for
        // m_GroundDrill, so this side of the link can only be set once it returns.
        look.m_DrillCSH = AddHandle(toy, look);

        var states = toy.Get<DrillBehaviourModel>();
        states.m_Snapper = look.m_DrillCSH;
        states.m_ModelTransform = toy["Model"];
        states.m_HandLevelTransform = toy["Hands"];
        states.m_Displacement = Vec3.Down * 0.05f;
        states.m_Particles = toy["Tip"].Then("Dust").Poof(Hues.Dust, 0.4).Once(1).Waiting();

        toy[CharacterTriggerBody.Mark].LocalPosition = toy.Art.PositionOf(CharacterTriggerBody.Mark);
        toy.Add(() =>
            new DrillToolMount { m_SnapperHolder = look.m_DrillCSH, m_MountType = BodyMountType.CharGiantOnlyResnap }
        );
        toy.Add<GroundDrillSelectificator>();
        return toy.LiesDown(-62);
    }

    public static Toy GemRattle() =>
        new Toy(Sheet["GemRattle"])
            .Sounds(PickSounds.Shaker, DropSounds.Shaker)
            .Performed(() => new ToyShakerMount { m_Sound = PickSounds.Shaker })
            .Departs("Body", BodyPlaces.RightHand);

    public static Toy GoldTooth() =>
        new Toy(Sheet["GoldTooth"]).Sounds(PickSounds.Treasure, DropSounds.Diamond).Pocketable();

    public static Toy LavaNewt() =>
        new Toy(Sheet["LavaNewt"])
            .Sounds(MountainSounds.ButtonPop, DropSounds.Clothes)
            .Moves(Liveliness.Every(1.8f).Sway("Tail", 12).Sway("Head", 5).Squash("Body", 1, 1.04, 1))
            .Pocketable();

    public static Toy DiamondCrate() =>
        Toy.Of<DiamondBoxBehaviourModel>(Sheet["DiamondCrate"])
            .Sounds(PickSounds.Wood, DropSounds.Wood)
            .FitsTray()
            .With(it => it.Get<DiamondBoxBehaviourModel>().m_ObjectKey = HiderKey);

    public static Toy MinersHelmet() =>
        new Toy(Sheet["MinersHelmet"]).Sounds(PickSounds.Plastic, DropSounds.Metal).FitsTray().Hat();

    /// <summary>
    /// Adds the holder by which a character grips the drill in the jackhammer pose, with both hands
    /// marked busy. The drawing must yield at least one "Grab" body, since the first is taken
    /// without a check.
    /// </summary>
    private static DrillCharacterSnapperHolder AddHandle(Toy toy, GroundDrill look)
    {
        // A character's hands need room in front of the drill.
        toy.Root.MarkAt("Room", toy.Root.Position + Vec3.Back * SeatWords.Room);
        return toy.Add(() =>
            new DrillCharacterSnapperHolder
            {
                m_ParameterObject = new DataSnapperHolderAnimation { m_StateName = [Poses.Jackhammer] },
                m_SnapTransforms = [toy["Spot"]],
                m_Displacement = toy.Art.PositionOf("Hands"),
                m_GroundDrill = look,
                m_SnapperBody = toy.AddBodies(PhysicsBodyType.Mount, "Grab")[0],
                m_LeftHandBusy = true,
                m_RightHandBusy = true,
                m_Emotion = ExpressionType.Laugh,
            }
        );
    }
}
