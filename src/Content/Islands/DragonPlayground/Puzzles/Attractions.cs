/*
 * Connects two panels of three keys each to their attractions. AddTo makes a KeyPanel for each
 * slab, and each Add method wires one attraction and calls AddKey with the clip that opens it.
 * Waits then attaches an action to a key where something more has to happen. The bush has no such
 * action, and brings its own clip and sounds. Many touches share one shiver, which is looked up on
 * a part after Rattles or Answers has put it there, so those calls must keep their order.
 */
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The two panels, and what their six keys open.</summary>
internal static partial class Attractions
{
    /// <summary>
    /// The length of the clips made by Opening, for the eyes, dragon, bats, fountain and leg. The
    /// bush is quicker, with a clip of 0.4 seconds.
    /// </summary>
    private const float OpeningSeconds = 0.7f;

    /// <summary>
    /// Adds the keys panel by panel. KeyPanel appends each new button to its manager's list, so the
    /// order of these calls is the order of the buttons.
    /// </summary>
    public static void AddTo(Floor wing)
    {
        var leftSlab = wing.Prop("LeftPanel");
        var rightSlab = wing.Prop("RightPanel");
        var left = new KeyPanel(leftSlab);
        AddEyes(left, wing.Prop("EyeStump"));
        AddBats(left, wing.Prop("BatCave"));
        AddFountain(left, wing.Prop("Fountain"));

        var right = new KeyPanel(rightSlab);
        AddLeg(right, wing.Prop("LegNiche"), wing);
        AddDragon(right, wing.Prop("WallDragon"), wing.Prop("DragonStone"));
        AddBush(right, wing.Prop("SpringBush"));
        leftSlab.Jolts(PickSounds.Stone);
        rightSlab.Jolts(PickSounds.Stone);
    }

    private static MotionClip Opening() => new("Open", OpeningSeconds);

    /// <summary>
    /// Makes a pair of doors that rattle when touched, and returns the player that opens them, for
    /// the bat cave and the leg's niche.
    /// </summary>
    private static ClipPlayer Shutters(Thing frame)
    {
        var stones = frame.Part("Frame").SoundsOnTouch(PickSounds.Wood);
        foreach (var name in (string[])["LeftDoor", "RightDoor"])
        {
            var door = frame.Part(name).Rattles(PickSounds.Wood);
            // A touch on the frame shakes both doors. Rattles must have run on the door before, or
            // there would be no shiver to borrow.
            stones.Add(() => new ShiverOnTouch { Shiver = door.Root.Get<ShiverOnTouch>()!.Shiver });
        }
        // Each width goes from 1 through 0 to -0.4, so a door narrows to its edge and ends as a
        // mirrored strip, like one swung past the viewer.
        return frame.Root.CanPlay(Opening().ScaleX("LeftDoor", 1, -0.4).ScaleX("RightDoor", 1, -0.4));
    }

    /// <summary>
    /// Hides a flock behind shutters. The key's action holds both emitters and the hole's click
    /// body, and a click on the hole goes to the same action.
    /// </summary>
    private static void AddBats(KeyPanel panel, Prop cave)
    {
        var hole = cave.Part("Hole");
        var bats = panel.AddKey<EnigmaButton>("BatKey", 2, Shutters(cave)).Waits<RovidavBatsActionWait>();
        bats.m_BatsClick = hole.AddBodies(PhysicsBodyType.Click)[0];
        bats.m_InitialParticles = Flock("Flock", 14);
        bats.m_LoopingParticles = Flock("Stragglers", 4);
        hole.Add(() => new BatsEnigmaHoleClick { m_BatsAction = bats });
        hole.Answers(
            new MotionClip("Start", 0.7f)
                .Wobble("Body", 14)
                .Turn("LeftWing", 0, 40, 0, 40, 0)
                .Turn("RightWing", 0, -40, 0, -40, 0),
            CastleSounds.Floor1.BatBlink
        );

        // The two flocks differ only in place and number, 14 bats and 4, and both are left waiting
        // for the action that holds them.
        ParticleEmitter Flock(string at, int count) =>
            cave[at]
                .Emits(Bits.Bat)
                .Burst(count, at: 0.25)
                .Within(0.4)
                .Upwards((1.8, 3.6), 220)
                .Swaying(0.25)
                .Tilted(20)
                .Living((1.6, 2.4))
                .Sized((0.55, 0.9))
                .Coloured(Hues.Violet)
                .Waiting();
    }

    /// <summary>
    /// Builds the pool with its water, bathers, ducks and fish. The key's clip brings up the
    /// swimmers, while the action fills the basin by a clip of its own.
    /// </summary>
    private static void AddFountain(KeyPanel panel, Prop fountain)
    {
        // The swimmers have no size until 0.3 * 0.7 = 0.21 seconds, and then grow to full size by
        // the end.
        var rising = Opening().Scale("Swimmers", 0, (0.3, 0), 1).Squash("Fish", 1, 0.85, 1.1, 1);
        var key = panel.AddKey<EnigmaButton>("PoolKey", 4, fountain.Root.CanPlay(rising));
        var pool = key.Waits<RovidavWaterPoolActionWait>(fountain["Swimmers"]);
        var water = fountain.Part("Water");
        // The jet is at full height after 0.35 * 1.1 = 0.39 seconds, and the level begins to grow
        // at 0.33, so the water seems to come from the jet.
        pool.m_Animation = water.TwoWay(
            new MotionClip("Fill", 1.1f).ScaleY("Jet", 0, (0.35, 1), 1).Scale("Level", 0, (0.3, 0), 1)
        );
        pool.m_FilteredTransforms = [water];
        pool.m_ParticlesTransform = fountain["Spray"];

        // The pool's filter is only a number on its material, which has to become transparency.
        var material = new Material();
        water.Root.EachFrame(() =>
        {
            var filter = material.GetNumber(RovidavWaterPoolActionWait.FilterKey);
            var gone = (filter - RovidavWaterPoolActionWait.FadeStart) / RovidavWaterPoolActionWait.FadeSpan;
            // A filter at FadeStart leaves the water opaque, one at half of FadeSpan beyond gives
            // 0.5, and a full span beyond gives 0. The clamp keeps values outside that range at 1
            // or 0.
            material.Set(MaterialKeys.Alpha, 1 - Maths.Clamp01(gone));
        });
        // Level and jet share this one material, so a single filter value fades both alike.
        water["Level"].AsMesh().Material = water["Jet"].AsMesh().Material = material;
        fountain["Drops"]
            .Emits(Bits.Drop)
            .Stream(18)
            .Within(0.2, 0.2)
            .Upwards((1.6, 2.8), 90)
            .Falling(8)
            .Living(0.55)
            .Sized((0.12, 0.22))
            .Coloured(Hues.Ice);
        fountain["Foam"].Bubbles().Within(1.4, 0.1).Stream(3);
        foreach (var name in (string[])["BigDuck", "SmallDuck"])
        {
            fountain
                .Part(name)
                .Answers(EverydayWords.Hop(), PickSounds.Toy)
                .BurstsOnTouch(ParticleType.WaterSplashEffect, CastleSounds.WaterSplash);
        }
        fountain.AddHolder(
            () => new SnapperHolderAnySnapper { m_AcceptableWidth = 1.2f },
            spots: Spots.MakeRoom(fountain, [fountain["Spot1"], fountain["Spot2"]], Spots.Room)
        );
        fountain.Part("Pool").Seats(Poses.Bathe, () => new SnapperHolderAnimation { m_AcceptGinats = false });
        var fish = fountain.Part("Fish").Answers(new MotionClip("Gulp", 1).Wobble("", 14), CastleSounds.FishJump1);
        // Touching the tiles shakes the fish, whose shiver exists only because Answers was called
        // on it just before.
        fountain
            .Part("Tiles")
            .SoundsOnTouch(CastleSounds.FishJump1)
            .Add(() => new ShiverOnTouch { Shiver = fish.Root.Get<ShiverOnTouch>()!.Shiver });

        // The basin only grows, or its wall would part from the rim behind it.
        var basin = fountain
            .Part("Basin")
            .Answers(new MotionClip("Knock", 0.7f).ScaleY("", 1, 1.12, 1, 1.05, 1), PickSounds.Stone);
        Bodies.Shaped(fountain["Hollow"], fountain.Art["Hollow"], PhysicsBodyType.Click, basin);
    }

    /// <summary>
    /// Hangs a leg on a rope in the niche, with a key on its toe that can be pulled off. The rope's
    /// grip carries the sounds, the releaser and the kick, and the shutters hide it all.
    /// </summary>
    private static void AddLeg(KeyPanel panel, Prop niche, Floor wing)
    {
        var toe = niche.Part("Toe");
        var room = Spots.MakeRoom(niche, [toe["Spot"]], Spots.Room);
        // Only the riddle key is named for this holder, and it uses the same spot list that was
        // made for the toe.
        var holder = toe.AddHolder<KeyLegSH>(
            data: new() { m_SnapNames = [Toys.NameOf(PuzzleToys.RiddleKey)] },
            spots: room
        );
        var grip = niche.AddRope(Rgba.White, Rgba.Hex("#b94f80"), thickness: 0.36f, stretch: 2);
        // The stripes go on the last line below the rope's node, so AddRope must have made its
        // lines before.
        niche["Rope"].GetAllBelow<LineView>()[^1].Striped("Stripes", 5);
        grip.Add(() => new AudioOnDown { m_RandomSoundFromArray = [RovidavSounds.HeadPick] });
        grip.Add(() => new AudioOnUp { m_Sound = RovidavSounds.HeadDrop });
        grip.Add(() => new KeyLegReleaser { m_Controller = grip.Get<VerletController>()!, m_Holder = holder });
        wing.Put(PuzzleToys.RiddleKey, at: toe["Spot"]).HangingBy(PuzzleToys.KeyRing);
        // The holder is told to use the key ring, the same mark by which the first key was hung,
        // so a returned key hangs alike.
        holder.m_SnapTransformName = PuzzleToys.KeyRing;

        var key = panel.AddKey<EnigmaButton>("LegKey", 7, Shutters(niche));
        key.Waits<RovidavLegActionWait>(niche["Rope"]).m_Particles = niche["Dust"].Sparkles().Off().Node;

        // On release the kick moves atom i left by 0.04 * i / (n - 1): of five atoms, the first
        // stays, the second moves 0.01 and the last 0.04.
        grip.Add<LegKick>();
        // With the usual threshold, the rope could fall asleep at a turning point, with the foot in the air.
        grip.Get<VerletController>()!.m_System.m_StandByTreshold = 0.00002f;
        // The stocking and the dangling foot have bodies of their own, but both pull the one grip.
        Bodies.Shaped(niche["Rope"], niche.Art["Stocking"], PhysicsBodyType.Click, grip);
        Bodies.Shaped(toe["Dangling"], toe.Art["Dangling"], PhysicsBodyType.Click, grip);
    }

    /// <summary>The only key that acts at once.</summary>
    private static void AddBush(KeyPanel panel, Prop bush)
    {
        // The halves turn and move apart in opposite directions, and the peeper shows from 0.3 *
        // 0.4 = 0.12 seconds, when the gap has begun to open.
        var parting = new MotionClip("Part", 0.4f)
            .Turn("LeftHalf", 0, 16)
            .MoveX("LeftHalf", 0, -0.22)
            .Turn("RightHalf", 0, -16)
            .MoveX("RightHalf", 0, 0.22)
            .Show("Peeper", from: 0.3);
        var key = panel.AddKey<EnigmaButton>("BushKey", 12, bush.Root.CanPlay(parting));
        // These replace the hole sounds which AddKey gives to a new key.
        key.m_OpenSound = RovidavSounds.BushOpen;
        key.m_CloseSound = RovidavSounds.BushClose;

        var peeper = bush.Part("Peeper");
        peeper.Stretches(Rgba.White, Rgba.Hex("#c2902a"), width: 0.5f).m_LineRenderer.Striped("Rings", 6);
        // The line runs between a near position 1.4 up and a far one 2.7 up and 0.5 to the side,
        // and moves the goal marker of the stretching neck.
        var line = peeper.Add(() =>
            new LineFarIfEnabled
            {
                m_FarTransforms = [peeper["Goal"]],
                m_NearPosition = new(0, 1.4f),
                m_FarPosition = new(0.5f, 2.7f),
            }
        );
        var head = peeper.Part("End");
        // The key holds the head's first body and the first one of the parted bush as its opened
        // colliders.
        key.m_ColliderOpened = head.AddBodies(PhysicsBodyType.Click)[0];
        key.m_ColliderOpened2 = bush.AddBodies(PhysicsBodyType.Click, "Parted")[0];
        // The capsule covers the neck from its foot to one unit up, and names the head as its
        // object, so a touch on the neck counts for the head.
        var neck = Bodies.Capsule(peeper, Vec2.Zero, Vec2.Up, 0.3f, PhysicsBodyType.Click, head);
        neck.m_BObject = head;
        // Head and neck can be hidden with the peeper, so each body gets a component that ties it
        // to visibility.
        foreach (var body in (PhysicsBody[])[key.m_ColliderOpened, neck])
        {
            body.Node.Add(() => new UpdateColliderWhenVisible { m_Body = body });
        }
        head.SoundsOnTouch(RovidavSounds.FunnyHorn).Add(() => new LineFarDownPass { m_Far = line });
        bush.Touchable("LeftHalf")
            .Touchable("RightHalf")
            .Answers(
                new MotionClip("Rustle", 0.9f)
                    .Squash("LeftHalf", 1, 0.93, 1.04, 1)
                    .Squash("RightHalf", 1, 0.93, 1.04, 1),
                PickSounds.Hay
            );
    }
}
