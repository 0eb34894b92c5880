using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>Lays out the ball game: the air over the pitch, goals, bumpers, stands, scoreboard and ceremony.</summary>
internal static class Arena
{
    private const float NetBounce = 0.25f;
    private const float SlopeBounce = 0.8f;
    private const float BumperBounce = 1;

    public static void AddTo(Floor wing)
    {
        Mark<RovidavBallNoReturnMarker>(wing, "Playground", PhysicsBodyType.Others);
        Mark<RovidavBallFlyMarker>(wing, "LongAir", PhysicsBodyType.Others).m_XLimitation = true;
        Mark<RovidavBallFlyMarker>(wing, "HighAir", PhysicsBodyType.Others);

        // These calls never let a flier arrive, so the ball goes on hovering there.
        wing.Prop("BallStart").With(it => it.Add<ColorDragonCallBase>()).Add<RovidavBallStartMarker>();
        wing.Prop("BallExit").With(it => it.Add<ColorDragonCallBase>()).Add<RovidavBallExitMarker>();
        AddBumper(wing.Prop("LeftBumper"));
        AddBumper(wing.Prop("RightBumper"));

        var board = wing.Prop("Scoreboard");
        var table = board.Add<RovidavBallNumberTable>();
        var left = wing.Prop("LeftGoal");
        var right = wing.Prop("RightGoal");
        (table.m_LeftNumbers, table.m_LeftAnimation, table.m_LeftParticles) = AddCard(board.Part("Left"));
        (table.m_RightNumbers, table.m_RightAnimation, table.m_RightParticles) = AddCard(board.Part("Right"));
        (table.m_LeftHub, table.m_LeftNet) = AddGoal(wing, left, table, Side.Left);
        (table.m_RightHub, table.m_RightNet) = AddGoal(wing, right, table, Side.Right);
        table.m_Spectators = AddStands(wing.Prop("Stands"));
        table.m_Creator = wing.Prop("Ceremony").PresentsCups(table, AddMascot(right), AddMascot(left));
        board.Answers(new MotionClip("Swing", 1).Wobble("", 3), PickSounds.Wood);
        wing.Things.Add<RovidavBallDynamicObjectsMarker>();
        DragonCalls.AddGong(
            wing,
            "BallGong",
            DragonCalls.AddStand(wing.Prop("LeftPost"), HorseSnapDirection.Right),
            DragonCalls.AddStand(wing.Prop("RightPost"), HorseSnapDirection.Left)
        );
    }

    /// <summary>Makes a shape of the drawing a body that stands for itself, with a marker on it.</summary>
    private static T Mark<T>(Piece piece, string shape, PhysicsBodyType role)
        where T : RovidavBallMarker, new()
    {
        var body = Bodies.Shaped(piece[shape], piece.Art[shape], role, piece[shape]);
        body.m_Root = body.Node;
        return body.Node.Add<T>();
    }

    private static Node AddObstacle(Piece piece, string shape, float bounce)
    {
        var obstacle = Mark<RovidavBallColliderMarker>(piece, shape, PhysicsBodyType.BallCollider);
        obstacle.Reflection = bounce;
        return obstacle.Node;
    }

    private static void AddBumper(Prop bumper)
    {
        AddObstacle(bumper, "Touch", BumperBounce);
        var boing = new MotionClip("Boing", 1.7f)
            .Scale("Drum", 1, (0.1, 1.2), (0.25, 0.94), (0.4, 1.04), 1)
            .Wobble("Drum", 26);
        bumper.SoundsOnTouch(RovidavSounds.BallBounce);
        bumper.Add(() => new PlayAnimationOnceOnDown { m_AnimationToPlay = bumper.Root.CanPlay(boing) });
    }

    private static (Node[] Numbers, OptiTwoStateAnimation Flip, Node Sparkle) AddCard(Thing card) =>
        (
            card.All("Digit"),
            card.TwoWay(new MotionClip("Flip", 0.5f).ScaleY("Flap", 1, 0.05, 1, 0.05, 1)),
            card["Sparkle"]
        );

    private static (Node Keepers, Node Net) AddGoal(Floor wing, Prop goal, RovidavBallNumberTable table, Side side)
    {
        var right = side == Side.Right;
        var back = AddObstacle(goal, "Back", NetBounce);
        back.Add(() => new RovidavBallGatesMarker { m_Table = table, m_Right = right });
        var net = back.Get<RovidavBallColliderMarker>()!;
        net.PositiveX = right;
        net.NegativeX = !right;
        AddObstacle(goal, "Wall", NetBounce);

        // A ball that is merely dropped in the goal's mouth bounces off the slope into the net.
        AddObstacle(goal, "Slope", SlopeBounce);

        var keepers = new Node($"{side}Keepers", wing.Things);
        keepers.Add(() => new PositionHub { m_Key = wing.Things.Get<PositionHub>()!.m_Key });
        var ground = wing[$"{side}Mouth"].GetBelow<GravityParentRedirect>()!;
        ground.m_RedirectTransform = keepers;
        ground.Node.Add(() => new RovidavBallSkipTillCollision { Right = right });
        var zone = Mark<RovidavBallCatchingMarker>(goal, "Zone", PhysicsBodyType.Others);
        zone.Hub = keepers;
        zone.Right = right;

        goal.Part("Net")
            .Answers(new MotionClip("Bulge", 1).ScaleX("", 1, 1.16, 0.94, 1.08, 1), RovidavSounds.BallBounce);
        return (keepers, goal["Net"]);
    }

    /// <summary>The little dragon on the crossbar turns a somersault at each goal.</summary>
    private static ClipPlayer AddMascot(Prop goal)
    {
        var mascot = goal.Part("Mascot").SoundsOnTouch(VikingSounds.BabyYes1);
        mascot["Wing"].Loops(Liveliness.Every(1.4f).Sway("", 12));
        var cheer = mascot.Root.CanPlay(
            new MotionClip("Cheer", 1.4f).MoveY("Hop", 0, 1.2, 0, 0.45, 0).Turn("Hop", 0, (0.5, 360), (1, 360))
        );
        mascot.Add(() => new PlayAnimationOnceOnDown { m_AnimationToPlay = cheer });
        return cheer;
    }

    private static Node AddStands(Prop stands)
    {
        foreach (var chair in stands.Art.Children)
        {
            var seat = stands.Part(chair.Name);
            seat.AddSeat<SpectatorsChairSH>(CharacterAnimations.Chair);
            seat.Jolts(PickSounds.Clothes);
        }

        return stands.Add<RovidavBallNotMountMarker>().Node;
    }
}
