using Marrowvale.Content.Dragons;
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>What summons dragons to the roost: the horn, the drum, the gong with its stands, and the bells of the houses.</summary>
internal static class DragonCalls
{
    public static void AddTo(Floor wing)
    {
        AddHorn(wing);
        AddDrum(wing);
        AddGong(
            wing,
            "RoostGong",
            AddPerch(wing.Prop("LeftStand"), HorseSnapDirection.Right),
            AddPerch(wing.Prop("RightStand"), HorseSnapDirection.Left)
        );
        AddHouse(wing.Prop("EggHouse"), HorseSnapDirection.Left);
        AddHouse(wing.Prop("StoneHouse"), HorseSnapDirection.Left);
        wing["DrumCentre"].Add<ColorDragonSpaceMarker>();
        wing["Land"].Add<ColorDragonFallSpaceMarker>();
    }

    /// <summary>
    /// A dragon's feet follow the ellipse. It is as wide as the view has room for, so that three seldom meet, low
    /// enough for their heads to stay in view, and high enough to leave most people's faces free.
    /// </summary>
    public static void Circles(this ColorDragonCallCenterRadius call, Node centre)
    {
        call.m_FlyCenterTransform = centre;
        call.m_CenterRadius = 6.4f;
        call.m_ElipsoidYMul = 0.27f;
    }

    /// <summary>A gong that brings the ball home, a dragon to each stand, and the others to the wing's marks "Watch".</summary>
    public static void AddGong(Floor wing, string name, params RovidavGongStandCall[] stands)
    {
        var gong = wing.Prop(name).SoundsOnTouch(RovidavSounds.Gong);
        var ringing = new MotionClip(CallSteps.GongClip, 1.6f).Wobble("Disc", 14).ScaleX("Disc", 1, 0.86, 1, 0.94, 1);
        gong.Add(() =>
            new RovidavGongCall
            {
                m_Animation = gong.Root.CanPlay(ringing),
                m_StandCalls = stands,
                m_WatchersZones =
                [
                    .. wing.All("Watch")
                        .Select(zone => Bodies.Shaped(zone, wing.Art[zone.Name], PhysicsBodyType.Others, zone)),
                ],
            }
        );
    }

    /// <summary>A stand where a dragon lands for the gong, at the mark "Landing".</summary>
    public static RovidavGongStandCall AddStand(Prop stand, HorseSnapDirection facing) =>
        stand.Add(() =>
            new RovidavGongStandCall
            {
                m_StandPlaces = stand.AddBodies(PhysicsBodyType.Others, "Landing"),
                m_Direction = facing,
            }
        );

    private static void AddHorn(Floor wing)
    {
        var horn = wing.Prop("DragonHorn").SoundsOnTouch(RovidavSounds.Horn);
        horn.Add<ColorDragonCallCenterRadius>(call => call.Circles(wing["HornCentre"]));
        horn.EmitsWhileHeld(horn["Toot"].Music().Stream(12).Towards(30, (1.5, 2.5), 50));
        horn.Add(() =>
            new PlayAnimationOnceOnDown
            {
                m_AnimationToPlay = horn.Root.CanPlay(
                    new MotionClip("Blow", 1).Scale("Brass", 1, 1.14, 1.04, 1.16, 1.1, 1)
                ),
            }
        );
    }

    private static void AddDrum(Floor wing)
    {
        var drum = wing.Prop("DragonDrum").SoundsOnTouch(RovidavSounds.BallBounce);
        drum.Add<VikingsGongCall>(call =>
        {
            call.Circles(wing["DrumCentre"]);
            call.m_Animation = drum.Root.CanPlay(
                new MotionClip(CallSteps.GongClip, 0.8f).Squash("Disc", 1, 0.84, 1.08, 0.97, 1)
            );
        });
    }

    private static RovidavGongStandCall AddPerch(Prop perch, HorseSnapDirection facing) =>
        AddStand(perch.BurstsOnTouch(ParticleType.MagicDust, RovidavSounds.EnigmaKeyNote), facing);

    private static void AddHouse(Prop house, HorseSnapDirection facing)
    {
        var room = house.AddDragonHolder<DragonLeftRightSnapperHolder>(DragonClips.Lay, facing, ColorDragons.HouseMark);
        room.m_Emotion = ExpressionType.Pleasure;
        house.SnapsWith(CastleSounds.Floor1.MattressSnap);

        var bell = house.Part("Bell").Touchable();
        var ringing = new MotionClip(ColorDragonSnapperHolderCall.RingClip, 1.2f).Wobble("Swing", 26);
        bell.Add(() =>
            new ColorDragonSnapperHolderCall
            {
                m_SnapperHolder = room,
                m_Graphics = bell["Swing"],
                m_Animation = bell.Root.CanPlay(ringing),
                m_SoundType = RovidavSounds.BellRing,
            }
        );
        house.Answers(new MotionClip("Creak", 0.9f).Squash("", 1, 0.93, 1.04, 0.98, 1), PickSounds.Stone).LetsScroll();
    }
}
