/*
 * Builds the cannon and the catapult from props that are already placed. In both, the shot stays
 * in its holder while the firing clip moves the holder's spot to the splash, using Arc for the
 * path and Flies for the tracks. Events in the clips call methods of the animator components by
 * name, so sound, effects and clean-up keep time with the picture. The components refer to one
 * another, which fixes the order in which they are made.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The cannon and the catapult. Their clips carry the holder's spot, and so the shot, far out into the sea.</summary>
internal static class SiegeEngines
{
    /// <summary>
    /// Degrees of the raised barrel. Raise ends here, Lower starts here, and Shoot and Raised hold
    /// it, so the states meet without a jump; Shoot also turns the loading direction by it.
    /// </summary>
    private const float BarrelAngle = 40;
    /// <summary>
    /// Degrees of the arm at the moment of release. Throw uses it to find where the shot leaves
    /// and, reversed, to cancel the arm's turn during the flight.
    /// </summary>
    private const float ArmAngle = -72;
    /// <summary>
    /// Counts the steps of the path, which makes 13 keys. The keys are joined by straight lines, so
    /// fewer steps would show corners.
    /// </summary>
    private const int FlightKeys = 12;
    /// <summary>
    /// The size of the shot just before it lands; the last hundredth of the clip before the splash
    /// takes it from there to 0.
    /// </summary>
    private const double DistantScale = 0.2;

    public static void MakeCannon(Prop prop)
    {
        var spots = Spots.MakeRoom(prop, [prop["Spot"]], Spots.Room);
        // The cannon and its muzzle are given the same names, so they agree on what counts as
        // shot.
        List<string> shot = [nameof(RampartToys.CannonBall)];
        // The effects come first, because the animator below is handed the Fuse, Smoke and Splash
        // nodes that this call fills.
        AddCannonEffects(prop);

        var cannon = prop.Touchable().Add(() => new Cannon { m_ProjectilesNames = shot, m_Clickable = true });
        // The animator needs the cannon and the cannon needs the animator, so the cannon is made
        // first and this field is filled afterwards.
        cannon.m_Animator = prop.Add(() =>
            new CannonAnimator
            {
                m_Cannon = cannon,
                m_Animator = prop.Root.Follows(CannonGraph(prop)),
                m_Particles = [prop["Fuse"], prop["Smoke"], prop["Splash"]],
                m_SnapSound = CastleSounds.Floor3.CannonSnap,
                m_EnterSound = DropSounds.Projectile,
                m_CancelSound = DropSounds.Wood,
                m_ShootSound = CastleSounds.Floor3.FireGust,
            }
        );
        // The cannon and its animator share one holder. The line above must have set m_Animator,
        // which is read here both as a target and for the holder. The holder's own snap sound is
        // Null, since the animator carries CannonSnap and the Shoot clip calls AmmoSnapSound at
        // 0.02.
        cannon.m_Animator.m_SnapperHolder = cannon.m_SnapperHolder = prop.Part("Muzzle")
            .AddHolder(
                () => new CannonSnapperHolder { m_Animator = cannon.m_Animator },
                new() { m_SnapNames = shot, m_SnapSound = CastleSounds.Null },
                spots
            );
        prop.Add(() => new ShotSensor { Range = prop.AddBodies(PhysicsBodyType.Others, "Near")[0] });
    }

    public static void MakeCatapult(Prop prop)
    {
        // A save empties the bucket, so it takes only things that the child can get again.
        var bucket = prop.Part("Bucket").Holds(RampartToys.Boulder, RampartToys.CannonBall, Food.Pumpkin);
        AddSplash(prop);
        var graph = new StateGraph().State("Idle").OnTrigger(CatapultAnimator.FireTrigger, Throw(prop), fade: 0);
        // Holds has already given the bucket its holder and its reach, which are fetched here
        // instead of made.
        var animator = prop.Add(() =>
            new CatapultAnimator
            {
                m_Animator = prop.Root.Follows(graph),
                m_SnapperHolder = bucket.Get<SnapperHolder>(),
                m_SnapperCollider = bucket["Reach"].GetBelow<PhysicsBody>()!,
            }
        );
        prop.Touchable().Touchable("Scoop").Add(() => new Catapult { m_Animator = animator });
        prop.Add(() =>
            new CatapultRope
            {
                m_Start = prop["Rope"],
                m_End = prop["RopeTop"],
                m_Rope = prop["Rope"].Add(() => new LineView { Width = 0.07f, Colour = Rgba.Hex("#8a6a48") }),
            }
        );
        prop.SoundsOnTouch(PickSounds.Wood);
    }

    private static void AddCannonEffects(Prop prop)
    {
        prop["Fuse"].Sparks().Stream(50).Upwards((1, 2.5), 160).Sized((0.2, 0.32));
        prop["Smoke"].Poof(Hues.Cream, 1.3);
        prop["Smoke"].Then("Stars").Stars(12, 1.1, Hues.Party);
        AddSplash(prop);
        var trail = prop["Trail"];
        // The line starts wholly transparent. The Fade track in Shoot brings it to 0.8 shortly
        // after the bang and back to 0 at the landing, so the trail is seen only in flight.
        trail.Add(() =>
            new LineView
            {
                StartWidth = 0,
                EndWidth = 0.2f,
                Colour = Rgba.White.WithAlpha(0),
            }
        );
        // This fetches the LineView added just above, so the two calls cannot change places. It
        // follows the spot, which is what carries the ball.
        trail.Add(() =>
            new TrailRenderer_Local
            {
                objToFollow = prop["Spot"],
                myLine = trail.Get<LineView>()!,
                limitTrailLength = true,
                distIncrement = 0.08f,
            }
        );
    }

    /// <summary>
    /// Both engines use it. The position of the Splash node is also the target of the flight, so
    /// moving the node moves the landing with it.
    /// </summary>
    private static void AddSplash(Prop prop)
    {
        var splash = prop.Audible()["Splash"];
        splash.Splash(Hues.Ice, drops: 14).Within(0.1, 0).Upwards((2, 3.6), 50).Living((0.45, 0.6));
        splash.Then("Ripple").Flash(Bits.Ripple, 1.3, Rgba.White, 0.6);
    }

    /// <summary>
    /// The barrel has to be raised before it can fire, as Idle leads to Raise alone. Shoot runs to
    /// its end whatever the parameters do, then Raised holds the same angle, ready to fire again or
    /// to lower.
    /// </summary>
    private static StateGraph CannonGraph(Prop prop)
    {
        var ready = When.On(CannonAnimator.ReadyParameter);
        var unready = When.Off(CannonAnimator.ReadyParameter);
        var fire = When.On(CannonAnimator.FireParameter);
        var raise = new MotionClip("Raise", 0.35f)
            .Turn("Barrel", 0, BarrelAngle)
            .Eased(Ease.OutBack)
            .Event(0.02, nameof(CannonAnimator.Anim_Up));
        // The barrel dips to -3 degrees at 0.7 of the clip, 0.35 seconds in, and AmmoLeaveSound is
        // called at that same moment.
        var lower = new MotionClip("Lower", 0.5f)
            .Turn("Barrel", BarrelAngle, (0.7, -3), 0)
            .Event(0.02, nameof(CannonAnimator.Anim_Down))
            .Event(0.7, nameof(CannonAnimator.AmmoLeaveSound));
        return new StateGraph()
            .State("Idle")
            .State(raise)
            .State(lower)
            .State(Shoot(prop))
            .State(new MotionClip("Raised").Turn("Barrel", BarrelAngle))
            .Link("Idle", "Raise", ready, fade: 0)
            .Link("Raise", "Shoot", fire)
            .Link("Raise", "Lower", unready)
            .Link("Lower", "Raise", ready)
            .Link("Shoot", "Raised", When.Finished, fade: 0)
            .Link("Raised", "Shoot", fire, fade: 0)
            .Link("Raised", "Lower", unready, fade: 0);
    }

    private static MotionClip Shoot(Prop prop)
    {
        // These are fractions of 3.4 seconds: the ball is in at 0.68 seconds, the shot goes off at
        // about 1.43 and lands at about 2.65. The tracks and events below refer to them, so they
        // can be shifted together.
        const double Loaded = 0.2;
        const double Bang = 0.42;
        const double Landed = 0.78;
        // One unit backwards along the raised barrel, which is how far the ball slides in.
        var inside = Vec2.Left.Rotated(BarrelAngle);
        var reach = prop["Splash"].Position.XY - prop["Spot"].Position.XY;
        // Path offsets count from the spot's resting place at the muzzle. The ball waits there
        // until 0.1, slides inside by 0.2, and in the last 0.02 before the bang returns to the
        // muzzle, where the arc begins at offset zero.
        return new MotionClip("Shoot", 3.4f)
            .Turn("Barrel", BarrelAngle)
            .Flies(
                [
                    (0, default),
                    (0.1, default),
                    (Loaded, inside),
                    (Bang - 0.02, inside),
                    .. Arc(Bang, Landed, reach, 2.2f),
                ],
                Bang,
                Landed
            )
            .ScaleX("Barrel", 1, (Loaded, 1), (Bang - 0.02, 0.86), (Bang + 0.02, 1.12), (Bang + 0.08, 1), 1)
            .ScaleY("Barrel", 1, (Loaded, 1), (Bang - 0.02, 1.2), (Bang + 0.02, 0.9), (Bang + 0.08, 1), 1)
            .MoveX("Carriage", Recoil(-0.6))
            .Turn("Wheel", Recoil(60))
            .Show("Fuse", Loaded, Bang)
            .Show("Smoke", Bang, 0.97)
            .Fade("Trail", 0, (Bang + 0.06, 0), (Bang + 0.1, 0.8), (Landed - 0.05, 0.8), (Landed, 0), 0)
            .Eased(Ease.Linear)
            .Event(0.02, nameof(CannonAnimator.AmmoSnapSound))
            .Event(Loaded, nameof(CannonAnimator.AmmoEnterSound))
            .Event(Loaded, nameof(CannonAnimator.Anim_Wick))
            .Event(Bang, nameof(CannonAnimator.ShootSound))
            .Event(Bang, nameof(CannonAnimator.Anim_Shoot))
            .Event(0.62, nameof(CannonAnimator.Anim_Roll_Back))
            .Event(0.99, nameof(CannonAnimator.Anim_End));

        // Kicks to its furthest within 0.08 after the bang, holds until 0.62 and is back at 0.9.
        // Anim_Roll_Back is called at 0.62 too, so the two numbers belong together.
        static ClipKey[] Recoil(double most) =>
            [0, (Bang, 0, Ease.Linear), (Bang + 0.08, most, Ease.OutQuad), (0.62, most, Ease.Linear), (0.9, 0), 0];
    }

    private static MotionClip Throw(Prop prop)
    {
        const double Loosed = 0.1;
        const double Landed = 0.55;
        var pivot = prop["Arm"].Position.XY;
        // Turns the spot's resting place about the arm's pivot, which gives the point where the
        // shot leaves the swung arm. The reach is measured from here, not from the resting place.
        var start = pivot + (prop["Spot"].Position.XY - pivot).Rotated(ArmAngle);

        // The spot hangs on the arm, which stands still against its cushion for the whole flight.
        var flight = Arc(Loosed, Landed, prop["Splash"].Position.XY - start, 2.8f)
            .Select(key => (key.At, key.Offset.Rotated(-ArmAngle)));
        // Between release and landing the arm holds -72 degrees, and the path was turned by +72,
        // so the two cancel and the shot flies as Arc drew it. The arm swings back after the
        // landing, when the spot has shrunk to 0. The winch ends on a whole turn, which looks the
        // same as its start.
        return new MotionClip("Throw", 3)
            .Turn("Arm", 0, (0.04, 5), (Loosed, ArmAngle, Ease.InQuad), (Landed, ArmAngle, Ease.Linear), (0.97, 0), 0)
            .Flies([(0, default), .. flight], Loosed, Landed)
            .Squash("Frame", 1, (Loosed, 1, Ease.Linear), (0.13, 1.05), (0.18, 0.97), (0.24, 1), (1, 1, Ease.Linear))
            .Turn("Winch", 0, (Loosed, -360), (Landed, -360, Ease.Linear), 360)
            .Heard(Landed + 0.03, CastleSounds.Floor3.CatapultWindUp)
            .Event(Landed, nameof(CatapultAnimator.Anim_FlightEnd))
            .Event(0.99, nameof(CatapultAnimator.Anim_End));
    }

    /// <summary>Takes the spot along a path, shrinking into the distance until it splashes.</summary>
    private static MotionClip Flies(this MotionClip clip, (double At, Vec2 Offset)[] path, double from, double to) =>
        clip.MoveX("Spot", [.. path.Select(key => (ClipKey)(key.At, key.Offset.X))])
            .Eased(Ease.Linear)
            .MoveY("Spot", [.. path.Select(key => (ClipKey)(key.At, key.Offset.Y))])
            .Eased(Ease.Linear)
            .Scale("Spot", 1, (from, 1), (to - 0.01, DistantScale), (to, 0), 0)
            .Eased(Ease.Linear)
            .Show("Splash", to, 0.98)
            .Heard(to, CastleSounds.WaterSplash);

    /// <summary>
    /// The way along the reach is t(2 - t), fast at first and slowing with distance, and 4ht(1 - t)
    /// adds a hump that peaks at the given height halfway. For the cannon, step 6 gives t = 0.5:
    /// time 0.60, three quarters of the reach, plus 2.2 upwards. The ends give exactly zero and the
    /// full reach. The cast to float matters, since whole-number division would give 0 for every
    /// step but the last.
    /// </summary>
    private static IEnumerable<(double At, Vec2 Offset)> Arc(double from, double to, Vec2 reach, float height) =>
        Enumerable
            .Range(0, FlightKeys + 1)
            .Select(i => (float)i / FlightKeys)
            .Select(t => (from + (to - from) * t, reach * (t * (2 - t)) + Vec2.Up * (4 * height * t * (1 - t))));
}
