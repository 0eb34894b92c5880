/*
 * Builds the toilet stall: the toilet, the door, the flush cord and the paper basket. AddToilet
 * and AddDoor return their interactive parts so that Furnish can record both as open on the first
 * visit. The cubicle around the toilet is made before the door, which needs it as its closet. The
 * cord shares nothing with the toilet component; it works on particles placed at the stall's Flush
 * node.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The toilet with its lid, its chain and the door of its stall, and a basket of paper to flush.</summary>
internal static class ToiletStall
{
    /// <summary>
    /// Degrees about the vertical axis, a little past a right angle.
    /// </summary>
    private const float DoorAngle = 106;

    /// <summary>Seen from the front, the shut lid is the raised one flipped and flattened.</summary>
    private const double ShutLid = -0.34;

    public static void Furnish(Floor floor)
    {
        var stall = floor.Prop(Bathroom.Sheet["Stall"], at: "StallSpot");
        Spots.MakeRoom(stall, [stall["Bowl"], stall["Seat"]], SeatWords.Room);
        floor.StartsOpen(AddToilet(stall.Part("Toilet")));
        floor.StartsOpen(AddDoor(stall.Part("Door"), stall.AddCubicle(hidden: "Toilet")));
        AddCord(stall.Part("Cord"), stall["Flush"]);
        stall.Part("Posts").Jolts(PickSounds.Wood);
        floor.Prop(Bathroom.Sheet["RollBasket"], at: "RollSpot").Gives(ChamberToys.PaperRoll).Settles();
    }

    private static Toilet AddToilet(Thing bowl)
    {
        var animator = bowl.Root.Follows(LidGraph());
        // The Raised part must yield at least one click body; the first becomes the toilet's top
        // collider.
        var raised = bowl.Touchable().AddBodies(PhysicsBodyType.Click, "Raised")[0];
        var seat = bowl.Part("Seat")
            .AddSeat(
                CharacterAnimations.Chair,
                () => new ToiletSHA { m_AcceptGinats = false, m_Emotion = ExpressionType.Pleasure }
            );
        var toilet = bowl.Add(() =>
            new Toilet
            {
                m_Animator = animator,
                m_ColliderTop = raised,
                m_SnapperHolder = seat,
            }
        );
        // Seat and toilet need each other, so the link back to the toilet can be set only now that
        // both exist.
        seat.m_Toilet = toilet;
        // The bowl is a second holder, apart from the seat, and knows both the toilet and the
        // seat. Its data sets a splash but lists no toy names, unlike the locks of the treasury.
        bowl.Part("Bowl")
            .AddHolder(
                () => new ToiletTrashCan { m_Toilet = toilet, m_SnapperHolder = seat },
                new() { m_SnapSound = CastleSounds.WaterSplash, m_Effect = ParticleType.WaterSplashEffect }
            );
        return toilet;
    }

    /// <summary>
    /// Both states are still poses, so the visible movement comes from the fades. When the flag
    /// goes on, the lid's height blends from -0.34 to 1 in 0.25 seconds, passing through 0, where
    /// it looks edge on. The two triggers work from any state with no fade, so the lid jumps
    /// straight to its pose.
    /// </summary>
    private static StateGraph LidGraph() =>
        new StateGraph()
            .State(new MotionClip("Shut").ScaleY("Lid", ShutLid))
            .State(new MotionClip("Raised").ScaleY("Lid", 1))
            .LinkAny("Raised", When.Trigger(Toilet.FastOpenTrigger), fade: 0)
            .LinkAny("Shut", When.Trigger(Toilet.FastCloseTrigger), fade: 0)
            .Link("Shut", "Raised", When.On(Toilet.OpenFlag), fade: 0.25f)
            .Link("Raised", "Shut", When.Off(Toilet.OpenFlag), fade: 0.2f);

    private static StallDoor AddDoor(Thing leaf, Closet closet)
    {
        // The tween starts disabled, so the door does not swing as soon as it is built; StallDoor
        // is handed it to work with.
        var swing = leaf.Add(() =>
            new TweenRotationLinear
            {
                to = new(0, DoorAngle, 0),
                method = UITweener.Method.EaseInOut,
                Enabled = false,
            }
        );
        return leaf.Touchable()
            .Blocks()
            .Add(() =>
                new StallDoor
                {
                    m_RotateTween = swing,
                    m_Closet = closet,
                    m_OpenSound = CastleSounds.Floor1.FenceOpen,
                    m_CloseSound = CastleSounds.Floor1.FenceClose,
                }
            );
    }

    private static void AddCord(Thing cord, Node water)
    {
        // Both streams are left waiting and passed to the cord. The bubbles run for 2 seconds
        // against 1.4 for the drops, so they linger after the splash when the two start together.
        var spray = water.Drops().Stream(50, seconds: 1.4).Within(0.4, 0.1).Upwards((2, 3.6), 50).Living(0.7).Waiting();
        var bubbles = water.Then("Bubbles").Bubbles().Stream(12, seconds: 2).Within(0.5, 0.2).Waiting();
        cord.SoundsOnTouch(PickSounds.Chain).Add(() => new ToiletCord { m_Flush = [spray, bubbles] });
        cord.Stirs(new MotionClip("Tug", 0.7f).Squash("", 1, 0.8, 1.1, 0.96, 1));
    }
}
