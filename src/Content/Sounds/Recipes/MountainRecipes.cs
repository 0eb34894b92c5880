/*
 * Maps the mountain's sound keys to recipes, in a dictionary of shared sounds and one for each of
 * three floors. Machines and weather are mostly loops made by Steady from layers that take the
 * length t; actions are single events built with +, Then and After. The disco music is taken ready
 * made from ToyTunes. The dictionaries are filled together when the class is first initialised,
 * and a repeated key would silently replace the earlier entry.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>The sounds of the mountain.</summary>
[ProcessWide]
internal static class MountainRecipes
{
    /// <summary>
    /// MagicTreeIn and MagicTreeOut are exact mirrors: the same seven notes and the same sweep, run
    /// in opposite directions. Lever lets its metal enter at 0.15, just before the 0.18 second
    /// ratchet ends, so the clunk seems to stop it.
    /// </summary>
    public static readonly Dictionary<string, Recipe> Common = new()
    {
        [MountainSounds.ButtonPush] = Click(560) + Thud(220) * 0.6,
        [MountainSounds.ButtonPushAgain] = Click(470) + Thud(190) * 0.6,
        [MountainSounds.ButtonPop] = Click(700) + Pop(480),
        [MountainSounds.Lever] = Ratchet(0.18, 24, 620).Then(Metal(400, 0.2) + Thud(170), -0.03),
        [MountainSounds.KidLockAccept] = Phrase("cegc'", 0.08, Mallet),
        [MountainSounds.KidLockDenied] = Phrase("E.C", 0.1, Mallet),
        [MountainSounds.Eraser] = Scrubbing(0.6, 1300, 7),
        [MountainSounds.MagicTreeLoop] = Steady(4, t => Shimmer(t)),
        [MountainSounds.MagicTreeIn] = Whoosh([300, 1800], 0.9, 4) + Sparkle("CEGcegc'", 0.09),
        [MountainSounds.MagicTreeOut] = Whoosh([1800, 300], 0.9, 4) + Sparkle("c'gecGEC", 0.09),
    };

    /// <summary>
    /// Loops made of single hits work out their count from t. With t at 2, (int)(t * 12) gives 24
    /// hits spaced 1/12 of a second, which just fills the period; the cast drops any part hit that
    /// would run past the end. The spacing is 1 / 12.0 because the integer division would give 0
    /// and pile the hits on one moment. Count and spacing must change together. CartMove nests two
    /// repeats: a double knock 0.12 apart, heard every 0.5 seconds, or 4 times in 2 seconds.
    /// </summary>
    public static readonly Dictionary<string, Recipe> Floor1 = new()
    {
        [MountainSounds.Floor1.Laser] = Steady(1, t => Whistle(660, t, 0.08, 16) + Buzz(110, t) * 0.6),
        [MountainSounds.Floor1.DrillEngine] = Steady(2, t => Motor(60, t, 10)),
        [MountainSounds.Floor1.DrillEngineIntense] = Steady(2, t => Motor(92, t, 17) + Whistle(740, t, 0.02, 17) * 0.2),
        [MountainSounds.Floor1.DrillRocks] = Steady(3, t => Gravel(t) + Rumble(t) * 0.6),
        [MountainSounds.Floor1.DwarfDrillLoop] = Steady(2, t => Motor(180, t, 24) + Hiss(1600, t, 4) * 0.3),
        // The hatch is heard by these two names the other way round: "Close" as it opens.
        [MountainSounds.Floor1.DiamondMachineClose] = Servo([150, 260], 0.4) + Spray(0.3) * 0.4,
        [MountainSounds.Floor1.DiamondMachineOpen] = Servo([260, 150], 0.35).Then(Metal(330, 0.2) + Thud(150), -0.04),
        [MountainSounds.Floor1.DiamondChange] = Zap([300, 900], 0.25) * 0.5 + Sparkle("gc'e'g'").After(0.12),
        [MountainSounds.Floor1.LabAlchemy] = Bubbles(600, 0.7, 25) + Sparkle("dgac'd'", 0.1).After(0.15) * 0.8,
        [MountainSounds.Floor1.LabBubbles] = Boiling(1.6, 480).Shaped([0.5, 1, 1, 0]),
        [MountainSounds.Floor1.AsphaltDrill] = Steady(
            2,
            t => Motor(70, t, 12) + Metal(500, 0.05).Times((int)(t * 12), 1 / 12.0) * 0.3
        ),
        [MountainSounds.Floor1.AsphaltDrillSmash] = Crash(150),
        [MountainSounds.Floor1.AsphaltDrillSmashLoop] = Steady(
            2,
            t => Stone(260).Times((int)(t * 12), 1 / 12.0) + Gravel(t) * 0.6
        ),
        [MountainSounds.Floor1.CartMove] = Steady(
            2,
            t => Rumble(t) + Metal(310, 0.1).Times(2, 0.12).Times((int)(t * 2), 0.5)
        ),
        [MountainSounds.Floor1.Scales1] = Creak([60, 110, 70], 0.4, 950) + Metal(1150, 0.4).After(0.3) * 0.6,
        [MountainSounds.Floor1.Scales2] = Creak([110, 55, 80], 0.4, 850) + Metal(960, 0.4).After(0.3) * 0.6,
        [MountainSounds.Floor1.ElevatorClosedTeeth] = Bouncing(Clay(480) + Stone(260), 0.09) + Thud(130),
    };

    /// <summary>
    /// The three layers of IceMachinePlay are timed to finish together: the motor runs 1.3 seconds,
    /// the squelch covers 0.6 to 1.2, and the last of the six notes starts at 5 × 0.22 = 1.1.
    /// DragonSleep places both snores in a cycle of 3.6 seconds, and whatever they leave over is
    /// the pause before the next breath. The CoinSplash variants change both the length and the
    /// pitch, so they do not sound like one recording repeated.
    /// </summary>
    public static readonly Dictionary<string, Recipe> Floor2 = new()
    {
        [MountainSounds.Floor2.BasketElevatorLoop] = Steady(
            2,
            t => Creak(55, t, 720).Flutter(2) + Ratchet(t, 8, 540) * 0.5
        ),
        [MountainSounds.Floor2.CoinSplash1] = Coins(0.3),
        [MountainSounds.Floor2.CoinSplash2] = Coins(0.45).Pitched(0.9),
        [MountainSounds.Floor2.CoinSplash3] = Coins(0.38).Pitched(1.1),
        [MountainSounds.Floor2.CoinSplash4] = Coins(0.6).Pitched(0.82),
        [MountainSounds.Floor2.DiscoBallOn] = Click(700) + Sparkle("cegc'") + Servo([120, 300], 0.4) * 0.4,
        [MountainSounds.Floor2.DiscoBallOff] = Click(560) + Servo([300, 80], 0.6).Fading(),
        [MountainSounds.Floor2.DiscoBallMusic1] = ToyTunes.DiscoHop,
        [MountainSounds.Floor2.DiscoBallMusic2] = ToyTunes.DiscoTwirl,
        [MountainSounds.Floor2.DiscoBallMusic3] = ToyTunes.DiscoSway,
        [MountainSounds.Floor2.IceMachineDoorSlide] = Sliding([900, 1400], 0.3),
        [MountainSounds.Floor2.IceMachinePlay] =
            Motor(95, 1.3, 9) * 0.6 + Squelch([300, 500, 260], 0.6).After(0.6) + Phrase("cegegc'", 0.22, Tine),
        [MountainSounds.Floor2.IceMachineTake] = Pop(520) + Chime(1319, 0.5).After(0.06) * 0.6,
        [MountainSounds.Floor2.LawnMover] = Steady(2, t => Motor(88, t, 22) + Rustle(t) * 0.4),
        [MountainSounds.Floor2.LawnMoverSlow] = Steady(2, t => Motor(58, t, 9)),
        [MountainSounds.Floor2.DragonFire] = Steady(3, t => Fire(t) + Hiss(700, t, 0.7).Flutter(11, 0.3)),
        [MountainSounds.Floor2.DragonSleep] = Cycle(3.6, SnoreIn(0.8).Then(SnoreOut(0.8), 0.25)),
        [MountainSounds.Floor2.WaterPump] = Creak([90, 160], 0.2, 900).Then(Gulp(0.8)).Then(Water(0.9).Fading(), -0.1),
        [MountainSounds.Floor2.EarthQuake] = Steady(3, t => Rumble(t).Flutter(7, 0.5) + Gravel(t) * 0.35),
    };

    /// <summary>
    /// CloudThunder starts its clap 0.9 seconds into a 5 second loop, so it returns once per period
    /// and a shorter loop would make the thunder more frequent. Swings creaks at 0 and 1.2 in a
    /// cycle of 2.4, with a whoosh on each, so the swing keeps its time over the repeat. Loom
    /// repeats its group of three sounds every 0.4 seconds; its last knock at 0.22 has to stay
    /// inside that step. In CloudsMachine the puffs start at 0, 0.3 and 0.6, and the pop at 1 comes
    /// just before the 1.1 second motor stops.
    /// </summary>
    public static readonly Dictionary<string, Recipe> Floor3 = new()
    {
        [MountainSounds.Floor3.BallistaStart] = Ratchet(0.7, 13, 520) + Creak([30, 90], 0.7, 560) * 0.6,
        [MountainSounds.Floor3.BallistaCancel] = Creak([85, 25], 0.45, 560).Then(Wood(300), -0.05),
        [MountainSounds.Floor3.BallistaShoot] = Fling(170),
        [MountainSounds.Floor3.BushOpen] = Leaves([1200, 2200]),
        [MountainSounds.Floor3.BushClose] = Leaves([2200, 1100]),
        [MountainSounds.Floor3.CloudsMachine] =
            Motor(80, 1.1, 7) * 0.5 + Puff([500, 1100], 0.25).Times(3, 0.3) + Pop(330).After(1),
        [MountainSounds.Floor3.CloudRain] = Steady(3, t => Rain(t)),
        [MountainSounds.Floor3.CloudRainbow] = Steady(4, t => Shimmer(t, 2)),
        [MountainSounds.Floor3.CloudSnow] = Steady(4, t => Hiss(1100, t, 3) * 0.3 + Twinkling(t, 2)),
        [MountainSounds.Floor3.CloudThunder] = Steady(5, t => Rain(t) * 0.3 + Rumble(t) * 0.3 + Thunder().After(0.9)),
        [MountainSounds.Floor3.CloudWind] = Steady(4, t => Wind(t)),
        [MountainSounds.Floor3.FrogSlide] = Whistle([1200, 900, 330], 0.8, 0.02, 9) + Whoosh([1500, 600], 0.8) * 0.4,
        [MountainSounds.Floor3.FrogSlideClick] = Croak(),
        [MountainSounds.Floor3.RockGateSlide] = (Scrape(0.9, 380) + Rumble(0.9)).Then(Crash(110) * 0.8, -0.08),
        [MountainSounds.Floor3.RockButton] = Scrape(0.12, 600).Then(Stone(240, 0.14), -0.03),
        [MountainSounds.Floor3.GlassKnock1] = Glass(760, 0.16).Times(2, 0.15),
        [MountainSounds.Floor3.GlassKnock2] = Glass(680, 0.16).Times(3, 0.13),
        [MountainSounds.Floor3.Loom] = (
            Wood(420) + Whoosh([900, 1700], 0.18).After(0.04) * 0.5 + Wood(310).After(0.22)
        ).Times(5, 0.4),
        [MountainSounds.Floor3.ArrowPrepare] = Creak([35, 130], 0.55, 760),
        [MountainSounds.Floor3.ArrowRelease] = Pluck(196, 0.4, 0.7) + Whoosh([2400, 900], 0.3, 3) * 0.8,
        [MountainSounds.Floor3.Swings] = Cycle(
            2.4,
            Creak([70, 150, 110], 0.6, 880)
                + Creak([120, 90, 55], 0.6, 760).After(1.2)
                + Whoosh(500, 1).Times(2, 1.2) * 0.3
        ),
        [MountainSounds.Floor3.Trampoline1] = Boing(170, 0.5) + Thud(120) * 0.6,
        [MountainSounds.Floor3.Trampoline2] = Boing(215, 0.5) + Thud(135) * 0.6,
        [MountainSounds.Floor3.MagicTree] = Leaves([1200, 2000]) * 0.5 + Sparkle("Gcdegac'", 0.08),
        [MountainSounds.Floor3.CannonSnap] = Pop(240) + Metal(300, 0.25).After(0.05) * 0.6,
    };
}
