/*
 * Gives the castle's sounds compile-time names, so that callers need not spell out strings. A
 * constant passed to PlaySound or PrepareLoop turns into a SoundType by implicit conversion, and
 * SoundManager carries its string on to the audio element. Each value is "C_" plus the member's
 * name, with "F1_", "F2_" or "F3_" between them in the nested floor classes. The compiler catches
 * a renamed member but not a changed value, which must also change in the sound data and in any
 * content or clip event that spells it.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Names of the castle's sounds; those outside its floors serve every island.</summary>
public static class CastleSounds
{
    /// <summary>
    /// SoundManager answers with no sound only for PickSounds.Null, which is "P_Null". This string
    /// differs, so CreateAudio builds and starts an element for it, and SoundType.IsNull gives
    /// false. To choose no sound, leave the SoundType unset: its null name reads as "P_Null".
    /// </summary>
    public const string Null = "C_Null";
    /// <summary>
    /// SoundManager does not read the word Loop in a name; the call decides. PlaySound passes loop:
    /// false and so asks for a single play, while PrepareLoop sets up a repeating element that
    /// stays silent until Pause(false).
    /// </summary>
    public const string FireLoop = "C_FireLoop";
    public const string WaterLoop = "C_WaterLoop";
    public const string WaterSplash = "C_WaterSplash";
    public const string Snap = "C_Snap";
    public const string MagicDust = "C_MagicDust";
    public const string GateLoop = "C_GateLoop";
    public const string GateClose = "C_GateClose";
    public const string DoorsOpen = "C_DoorsOpen";
    public const string DoorsClose = "C_DoorsClose";
    public const string Trash = "C_Trash";
    public const string CurtainsOpen = "C_CurtainsOpen";
    public const string CurtainsClose = "C_CurtainsClose";
    public const string DrawerOpen = "C_DrawerOpen";
    public const string DrawerClose = "C_DrawerClose";
    public const string CandleOn = "C_CandleOn";
    public const string CandleOff = "C_CandleOff";
    public const string TorchOn = "C_TorchOn";
    public const string TorchOff = "C_TorchOff";
    public const string TorchBurn = "C_TorchBurn";
    public const string FireplaceBurn = "C_FireplaceBurn";
    public const string KeyLockSnap = "C_KeyLockSnap";
    /// <summary>
    /// SoundManager does not chain the start, loop and stop names, so the caller must time all
    /// three. StopEveryNotLoopedAudio fades whatever plays directly under the node, so call it
    /// before starting ElevatorStop there, or that sound fades too.
    /// </summary>
    public const string ElevatorLoop = "C_ElevatorLoop";
    public const string ElevatorStop = "C_ElevatorStop";
    public const string ElevatorStart = "C_ElevatorStart";
    public const string ClosetScroll = "C_ClosetScroll";
    public const string FireSnapAdditive = "C_FireSnapAdditive";
    public const string WaterSplashStronger = "C_WaterSplashStronger";
    public const string DrinkSound = "C_DrinkSound";
    /// <summary>
    /// Put in an array for PlayOneOf, the four variants are picked by remainder: a draw of 4,321
    /// gives 4,321 % 4 = 1, the second entry, FishJump2.
    /// </summary>
    public const string FishJump1 = "C_FishJump1";
    public const string FishJump2 = "C_FishJump2";
    public const string FishJump3 = "C_FishJump3";
    public const string FishJump4 = "C_FishJump4";
    public const string ChestOpen = "C_ChestOpen";
    public const string ChestClose = "C_ChestClose";
    public const string MagicShrink = "C_MagicShrink";
    public const string MagicGrow = "C_MagicGrow";

    /// <summary>The yard and the stable.</summary>
    public static class Floor1
    {
        /// <summary>
        /// The floor is part of the string, so moving a constant to another floor class and
        /// following the pattern there changes the name that is looked up.
        /// </summary>
        public const string HenActivate = "C_F1_HenActivate";
        /// <summary>
        /// These numbers start at 1 but list indexes at 0: with Hen1, Hen2 and Hen3 in
        /// SoundsFromAnim.m_Sounds, a clip event passing 0 plays Hen1, and one passing 3 is out of
        /// range and throws.
        /// </summary>
        public const string Hen1 = "C_F1_Hen1";
        public const string Hen2 = "C_F1_Hen2";
        public const string Hen3 = "C_F1_Hen3";
        public const string HenEat = "C_F1_HenEat";
        public const string EggHatch = "C_F1_EggHatch";
        public const string SpongeLoop = "C_F1_SpongeLoop";
        public const string SoapLoop = "C_F1_SoapLoop";
        public const string HorseComb = "C_F1_HorseComb";
        public const string WellRoll = "C_F1_WellRoll";
        public const string WellEnd = "C_F1_WellEnd";
        public const string WellSplash = "C_F1_WellSplash";
        public const string MattressSnap = "C_F1_MattressSnap";
        public const string ChainSnap = "C_F1_ChainSnap";
        public const string FenceOpen = "C_F1_FenceOpen";
        public const string FenceClose = "C_F1_FenceClose";
        public const string AnchorDown = "C_F1_AnchorDown";
        public const string AnchorUp = "C_F1_AnchorUp";
        public const string SailDown = "C_F1_SailDown";
        public const string SailUp = "C_F1_SailUp";
        public const string BatFlyOut = "C_F1_BatFlyOut";
        public const string BatBlink = "C_F1_BatBlink";
        public const string SpiderRelease = "C_F1_SpiderRelease";
        public const string PiemensDudele = "C_F1_PiemensDudele";
        public const string Kirtiklis1 = "C_F1_Kirtiklis1";
        public const string Kirtiklis2 = "C_F1_Kirtiklis2";
        public const string Kirtiklis3 = "C_F1_Kirtiklis3";
    }

    /// <summary>The kitchen and the music hall.</summary>
    public static class Floor2
    {
        public const string BakingLoop = "C_F2_BakingLoop";
        public const string KettleWhistle = "C_F2_KettleWhistle";
        public const string BoilingPot = "C_F2_BoilingPot";
        public const string BakeryWhistle = "C_F2_BakeryWhistle";
        public const string BakeryOpen = "C_F2_BakeryOpen";
        public const string BakeryClose = "C_F2_BakeryClose";
        public const string BakeryAction = "C_F2_BakeryAction";
        /// <summary>
        /// PlayOneOf keeps no memory of its last pick, so a variant can repeat: with these three in
        /// an array, draws of 5,000 and then 5,003 both leave remainder 2 and give SoupPotVocal3.
        /// </summary>
        public const string SoupPotVocal1 = "C_F2_SoupPotVocal1";
        public const string SoupPotVocal2 = "C_F2_SoupPotVocal2";
        public const string SoupPotVocal3 = "C_F2_SoupPotVocal3";
        public const string MousePeekOut = "C_F2_MousePeekOut";
        public const string SamovarasVocal1 = "C_F2_SamovarasVocal1";
        public const string SamovarasVocal2 = "C_F2_SamovarasVocal2";
        public const string Dudmaisis = "C_F2_Dudmaisis";
        public const string Fleita = "C_F2_Fleita";
        public const string Ksilofonas = "C_F2_Ksilofonas";
        public const string Liutna1 = "C_F2_Liutna1";
        public const string Liutna2 = "C_F2_Liutna2";
        public const string Skrabalas = "C_F2_Skrabalas";
        public const string Tamburinas = "C_F2_Tamburinas";
        public const string Viola = "C_F2_Viola";
        public const string CobraFlute = "C_F2_CobraFlute";
        public const string OpenFlames = "C_F2_OpenFlames";
        public const string BlowFlames = "C_F2_BlowFlames";
        /// <summary>
        /// PlayOneOf returns nothing, so a caller that must later stop the chosen vocal has to pick
        /// the name itself and keep the element that PlaySound returns.
        /// </summary>
        public const string MouseVocals1 = "C_F2_MouseVocals1";
        public const string MouseVocals2 = "C_F2_MouseVocals2";
        public const string MouseVocals3 = "C_F2_MouseVocals3";
        public const string MouseVocals4 = "C_F2_MouseVocals4";
    }

    /// <summary>The smithy, the bathroom and the bedroom.</summary>
    public static class Floor3
    {
        public const string FireGust = "C_F3_FireGust";
        public const string FireBlaze = "C_F3_FireBlaze";
        public const string RockFly1 = "C_F3_RockFly1";
        public const string RockFly2 = "C_F3_RockFly2";
        public const string RockFly3 = "C_F3_RockFly3";
        public const string RockFly4 = "C_F3_RockFly4";
        /// <summary>
        /// Nothing ties these to the RockFly names of the same number: two PlayOneOf calls draw
        /// separately, so RockFly2 may be followed by HitGround4.
        /// </summary>
        public const string HitGround1 = "C_F3_HitGround1";
        public const string HitGround2 = "C_F3_HitGround2";
        public const string HitGround3 = "C_F3_HitGround3";
        public const string HitGround4 = "C_F3_HitGround4";
        public const string CatapultFire = "C_F3_CatapultFire";
        public const string Dumples = "C_F3_Dumples";
        public const string HammerHit = "C_F3_HammerHit";
        public const string CannonBarrelUp = "C_F3_CannonBarrelUp";
        public const string CannonBarrelDown = "C_F3_CannonBarrelDown";
        public const string CannonWickBurn = "C_F3_CannonWickBurn";
        public const string CannonFire = "C_F3_CannonFire";
        public const string CannonRoll = "C_F3_CannonRoll";
        /// <summary>
        /// MountainSounds.Floor3 has a CannonSnap as well; only the prefix, "C_F3_" here and
        /// "M_F3_" there, keeps the two strings apart.
        /// </summary>
        public const string CannonSnap = "C_F3_CannonSnap";
        public const string SharpeningGuns = "C_F3_SharpeningGuns";
        public const string GlobeSpin = "C_F3_GlobeSpin";
        public const string PianoOpen = "C_F3_PianoOpen";
        public const string PianoClose = "C_F3_PianoClose";
        public const string ShowerLoop = "C_F3_ShowerLoop";
        public const string ToothBrushLoop = "C_F3_ToothBrushLoop";
        public const string Shampoo = "C_F3_Shampoo";
        public const string ToiletFart = "C_F3_ToiletFart";
        public const string ClockTick = "C_F3_ClockTick";
        public const string ClockDingDong = "C_F3_ClockDingDong";
        public const string PerfumeSpray = "C_F3_PerfumeSpray";
        public const string ToiletFlush = "C_F3_ToiletFlush";
        public const string HandleSqueakOpen = "C_F3_HandleSqueakOpen";
        public const string HandleSqueakClose = "C_F3_HandleSqueakClose";
        public const string KalveMetalHeating = "C_F3_KalveMetalHeating";
        public const string Klavesinas1 = "C_F3_Klavesinas1";
        public const string Klavesinas2 = "C_F3_Klavesinas2";
        public const string TreasureChestSnap = "C_F3_TreasureChestSnap";
        public const string SharpeningMetal = "C_F3_SharpeningMetal";
        /// <summary>
        /// CatapultFire's value is the beginning of this one, so a plain text replacement of the
        /// shorter string would alter this name too.
        /// </summary>
        public const string CatapultFireOnly = "C_F3_CatapultFireOnly";
        public const string CatapultWindUp = "C_F3_CatapultWindUp";
    }
}
