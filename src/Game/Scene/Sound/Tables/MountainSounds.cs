/*
 * Gives compile-time names to the mountain's sounds, for callers that pass them to SoundManager
 * directly or through the node helpers. Values are "M_" plus the member's name, with the floor
 * between them in the nested classes; the three MagicTree names at the top are the exception. As
 * constants they are copied into the code that uses them, so an assembly that refers to a changed
 * value must be rebuilt to see it.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Names of the mountain's sounds.</summary>
public static class MountainSounds
{
    public const string ButtonPush = "M_ButtonPush";
    public const string ButtonPushAgain = "M_ButtonPushAgain";
    public const string ButtonPop = "M_ButtonPop";
    public const string Lever = "M_Lever";
    public const string KidLockAccept = "M_KidLockAccept";
    public const string KidLockDenied = "M_KidLockDenied";
    public const string Eraser = "M_Eraser";
    /// <summary>
    /// The value leaves out the word Tree, as do those of MagicTreeIn and MagicTreeOut.
    /// Floor3.MagicTree is a fourth, separate name, "M_F3_MagicTree".
    /// </summary>
    public const string MagicTreeLoop = "M_MagicLoop";
    public const string MagicTreeIn = "M_MagicIn";
    public const string MagicTreeOut = "M_MagicOut";

    /// <summary>The mine and the laboratory.</summary>
    public static class Floor1
    {
        public const string Laser = "M_F1_Laser";
        public const string DrillEngine = "M_F1_DrillEngine";
        public const string DrillEngineIntense = "M_F1_DrillEngineIntense";
        public const string DrillRocks = "M_F1_DrillRocks";
        public const string DwarfDrillLoop = "M_F1_DwarfDrillLoop";
        public const string DiamondMachineOpen = "M_F1_DiamondMachineOpen";
        public const string DiamondMachineClose = "M_F1_DiamondMachineClose";
        public const string DiamondChange = "M_F1_DiamondChange";
        public const string LabAlchemy = "M_F1_LabAlchemy";
        public const string LabBubbles = "M_F1_LabBubbles";
        /// <summary>
        /// Three values begin with this string, so match whole names: a prefix test for
        /// "M_F1_AsphaltDrill" also takes in the Smash and SmashLoop sounds.
        /// </summary>
        public const string AsphaltDrill = "M_F1_AsphaltDrill";
        public const string AsphaltDrillSmash = "M_F1_AsphaltDrillSmash";
        public const string AsphaltDrillSmashLoop = "M_F1_AsphaltDrillSmashLoop";
        public const string CartMove = "M_F1_CartMove";
        public const string Scales1 = "M_F1_Scales1";
        public const string Scales2 = "M_F1_Scales2";
        public const string ElevatorClosedTeeth = "M_F1_ElevatorClosedTeeth";
    }

    /// <summary>The garden and the workshops.</summary>
    public static class Floor2
    {
        public const string BasketElevatorLoop = "M_F2_BasketElevatorLoop";
        /// <summary>
        /// In an ordered array of the four, the highest remainder picks the last: a PlayOneOf draw
        /// of 4,003 gives 4,003 % 4 = 3, CoinSplash4.
        /// </summary>
        public const string CoinSplash1 = "M_F2_CoinSplash1";
        public const string CoinSplash2 = "M_F2_CoinSplash2";
        public const string CoinSplash3 = "M_F2_CoinSplash3";
        public const string CoinSplash4 = "M_F2_CoinSplash4";
        public const string DiscoBallOn = "M_F2_DiscoBallOn";
        public const string DiscoBallOff = "M_F2_DiscoBallOff";
        /// <summary>
        /// Being ordinary sounds to SoundManager, these tunes are not held back by IsMusicEnabled:
        /// CreateAudio does not consult that switch, so a caller that wants to respect it must ask
        /// first.
        /// </summary>
        public const string DiscoBallMusic1 = "M_F2_DiscoBallMusic1";
        public const string DiscoBallMusic2 = "M_F2_DiscoBallMusic2";
        public const string DiscoBallMusic3 = "M_F2_DiscoBallMusic3";
        public const string IceMachineDoorSlide = "M_F2_IceMachineDoorSlide";
        public const string IceMachinePlay = "M_F2_IceMachinePlay";
        public const string IceMachineTake = "M_F2_IceMachineTake";
        public const string LawnMover = "M_F2_LawnMover";
        public const string LawnMoverSlow = "M_F2_LawnMoverSlow";
        public const string DragonFire = "M_F2_DragonFire";
        public const string DragonSleep = "M_F2_DragonSleep";
        public const string WaterPump = "M_F2_WaterPump";
        public const string EarthQuake = "M_F2_EarthQuake";
    }

    /// <summary>The playground.</summary>
    public static class Floor3
    {
        /// <summary>
        /// Start, cancel and shoot are independent names. To cut the start sound short when one of
        /// the others follows, keep the element that PlaySound returns, and allow for null, which
        /// it gives for "P_Null".
        /// </summary>
        public const string BallistaStart = "M_F3_BallistaStart";
        public const string BallistaCancel = "M_F3_BallistaCancel";
        public const string BallistaShoot = "M_F3_BallistaShoot";
        public const string BushOpen = "M_F3_BushOpen";
        public const string BushClose = "M_F3_BushClose";
        public const string CloudsMachine = "M_F3_CloudsMachine";
        public const string CloudRain = "M_F3_CloudRain";
        public const string CloudRainbow = "M_F3_CloudRainbow";
        public const string CloudSnow = "M_F3_CloudSnow";
        public const string CloudThunder = "M_F3_CloudThunder";
        public const string CloudWind = "M_F3_CloudWind";
        public const string FrogSlide = "M_F3_FrogSlide";
        public const string FrogSlideClick = "M_F3_FrogSlideClick";
        public const string RockGateSlide = "M_F3_RockGateSlide";
        public const string RockButton = "M_F3_RockButton";
        public const string GlassKnock1 = "M_F3_GlassKnock1";
        public const string GlassKnock2 = "M_F3_GlassKnock2";
        public const string Loom = "M_F3_Loom";
        public const string ArrowPrepare = "M_F3_ArrowPrepare";
        public const string ArrowRelease = "M_F3_ArrowRelease";
        public const string Swings = "M_F3_Swings";
        /// <summary>
        /// The digit is part of the name and not a count or a pitch; a change of pitch is asked for
        /// with an AudioPitch parameter in the call.
        /// </summary>
        public const string Trampoline1 = "M_F3_Trampoline1";
        public const string Trampoline2 = "M_F3_Trampoline2";
        public const string MagicTree = "M_F3_MagicTree";
        public const string CannonSnap = "M_F3_CannonSnap";
    }
}
