/*
 * Builds the performers' props, each starting from Drawn with wooden sounds. The stilts, fire
 * stick and snake fife get a performing mount and send their parts to places on the body with
 * Departs. The balls and the basket are driven by state graphs instead: Juggling computes the
 * flight of the balls, and Charmed takes the snake out of its basket and back.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The jester's props: stilts, fire, balls, and a fife for the snake in its basket.</summary>
[ToyBox]
internal static class TumblersToys
{
    /// <summary>
    /// The order matters, because a ball's index decides where on the flight path it starts.
    /// </summary>
    private static readonly string[] Balls = ["Ball1", "Ball2", "Ball3"];

    /// <summary>The path of a juggled ball, from the chest: up from one hand, over the head, down and across.</summary>
    private static readonly Vec2[] Flight =
    [
        new(-0.74f, 0.3f),
        new(-0.86f, 1.35f),
        new(-0.55f, 2),
        new(0, 2.22f),
        new(0.55f, 2),
        new(0.86f, 1.35f),
        new(0.74f, 0.3f),
        new(0.3f, 0.16f),
        new(-0.3f, 0.16f),
    ];

    public static Toy Stilts()
    {
        // Giants need the poles lower, since they rise further than those are long.
        var lower = new Vec2(0, -0.08f);
        // Each pole goes to the foot of its own side, and both share the same lowering on giants
        // so that they stay level.
        return Drawn("Stilts")
            .Performed(() => new KojukaiAM())
            .Departs("RightPole", BodyPlaces.RightFoot, onGiant: lower)
            .Departs("LeftPole", BodyPlaces.LeftFoot, onGiant: lower);
    }

    public static Toy FireStick()
    {
        var stick = Drawn("FireStick");
        // Both fires start off and are handed to the mount, which gets the small flame as its
        // stable particles and the streaking plume as its dynamic ones.
        stick["Flame"].Flames().Within(0.08, 0.3).Sized((0.35, 0.55)).Living((0.35, 0.55)).Off();
        stick["Plume"].Flames().Stream(34).Within(0.06).Towards(104, (3, 4.4), 30).Sized((0.6, 1)).Streaking().Off();
        return stick
            .Performed(() =>
                new FakyroLazdaAM
                {
                    m_StableParticles = stick["Flame"],
                    m_DynamicParticles = stick["Plume"],
                    m_Sound = CastleSounds.TorchOn,
                }
            )
            .Departs("Body", BodyPlaces.RightHand);
    }

    public static Toy JugglingBalls()
    {
        var balls = Drawn("JugglingBalls").Sounds(PickSounds.Toy, DropSounds.Ball);
        // The drawing has two layouts, a heap and a circle, and every grip in either must be
        // touchable. The mount gets the same two layouts as its short and long colliders.
        foreach (var grip in (string[])["Heap/Grip", "Circle/Grip1", "Circle/Grip2", "Circle/Grip3"])
        {
            balls.Touchable(grip);
        }

        var jiggle = new MotionClip("Jiggle", 0.5f).Looping().Bob("Ball3", 0.08).Sway("Ball1", 20).Sway("Ball2", -20);
        // The balls rest in Heap, jiggle while the pressed flag is set and juggle while the
        // mounted flag is set. The flag names come from JugglerBalls, so the graph and the
        // component agree on them.
        var graph = new StateGraph()
            .State("Heap")
            .While(JugglerBalls.PressedFlag, jiggle)
            .While(JugglerBalls.MountedFlag, Juggling(balls));
        return balls.Performed(() =>
            new JugglerBalls
            {
                m_Animator = balls.Root.Follows(graph),
                m_ColliderShort = balls["Heap"],
                m_ColliderLong = balls["Circle"],
            }
        );
    }

    public static Toy SnakeFife() =>
        Drawn("SnakeFife")
            .Performed(() => new SnakeFifeAM { m_Sound = CastleSounds.Floor2.CobraFlute })
            .Departs("Body", BodyPlaces.Mouth);

    public static Toy SnakeBasket()
    {
        var basket = Drawn("SnakeBasket").Sounds(PickSounds.Hay, DropSounds.Hay).Snaps().FitsTray();
        // The snake aims its pupils as if the eyes were mirrored.
        Array.ForEach(basket.All("Eye"), eye => eye.LocalScale = new(-1, 1, 1));
        basket.Add(() =>
            new SnakeGO
            {
                m_Snake = basket["Snake"],
                m_Animator = basket.Root.Follows(Charmed()),
                m_SnakeEye1 = basket["Eye1/Pupil"],
                m_SnakeEye2 = basket["Eye2/Pupil"],
                m_EyeRadius = 0.045f,
            }
        );
        // The basket is held in both arms, while the fife that goes with it is a separate toy.
        basket.Add<SnakePotSelectificator>();
        return basket.InBothArms();
    }

    private static Toy Drawn(string name) =>
        new Toy(Oakhollow.Sheet("Hall/Instruments")[name]).Sounds(PickSounds.Wood, DropSounds.Wood);

    /// <summary>
    /// Each ball runs the same nine points from a different start: 0, 3 and 6. Ball2 visits 3 to 8,
    /// then 0 to 3, and that tenth key equals its first, so the loop closes without a jump. The
    /// drawn position is subtracted because the path is measured from the chest and the clip moves
    /// a ball from where it is drawn.
    /// </summary>
    private static MotionClip Juggling(Toy toy)
    {
        var clip = new MotionClip("Juggle", 1.8f).Looping();
        foreach (var (index, ball) in Balls.Index())
        {
            var path = Enumerable
                .Range(index * Flight.Length / Balls.Length, Flight.Length + 1)
                .Select(step => Flight[step % Flight.Length] - toy.Art.PositionOf(ball))
                .ToList();
            // The X and Y keys come from the same list, so they stay in step and each pair remains
            // one point of the path.
            clip.MoveX(ball, [.. path.Select(point => (ClipKey)point.X)])
                .MoveY(ball, [.. path.Select(point => (ClipKey)point.Y)]);
        }
        return clip;
    }

    private static StateGraph Charmed()
    {
        // Rise ends with the lid at this angle, Sway keeps it and Sink starts from it, so the lid
        // doesn't jump between clips.
        const float LidOpen = 112;
        // The lid stays shut for 4 of the 5 seconds, lifts to 9, drops, lifts again to 5 and shuts
        // before the loop restarts.
        var peep = new MotionClip("In", 5).Looping().Turn("Lid", 0, (0.8, 0), (0.85, 9), (0.9, 0), (0.94, 5), 0);
        var rise = new MotionClip("Rise", 0.8f)
            .Show("Neck", from: 0)
            .Scale("Neck", 0.1, (0.25, 0.2), 1.1, 1)
            .Turn("Lid", 0, (0.35, LidOpen), LidOpen);
        // The tongue flicks out twice in the first half and then rests, as the repeated 0.2 keys
        // fill the remaining time.
        var sway = new MotionClip("Sway", 2.4f)
            .Looping()
            .Show("Neck", from: 0)
            .Sway("Neck", 11)
            .Sway("Head", -13)
            .ScaleX("Tongue", 0.2, 1, 0.2, 1, 0.2, 0.2, 0.2, 0.2)
            .Turn("Lid", LidOpen);
        // The lid waits until half time, when the neck is mostly down, before it starts to close.
        var sink = new MotionClip("Sink", 0.6f)
            .Show("Neck", from: 0)
            .Scale("Neck", 1, (0.6, 0.1), 0.1)
            .Turn("Lid", LidOpen, (0.5, LidOpen), 0);
        // The "Out" flag drives the cycle. If it goes off during Rise, the rise still finishes,
        // and Sway then passes straight on to Sink. The links in and out of the basket use no
        // fade, since their poses already meet with the neck small or hidden.
        return new StateGraph()
            .State(peep)
            .State(rise)
            .State(sway)
            .State(sink)
            .Link("In", "Rise", When.On("Out"), fade: 0)
            .Link("Rise", "Sway", When.Finished)
            .Link("Sway", "Sink", When.Off("Out"))
            .Exit("Sink", When.Finished, fade: 0);
    }
}
