/*
 * Gives the sky village's sounds their string keys, without state or logic. The prefix is the
 * plural "Vikings_", although the class name is singular. Apart from the saw's swing, each key is
 * the prefix followed by the constant's name. Numbered entries are separate keys for variants of
 * one sound, and nothing here picks between them.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Names of the sky village's sounds.</summary>
public static class VikingSounds
{
    public const string LiftUp1 = "Vikings_LiftUp1";
    public const string LiftUp2 = "Vikings_LiftUp2";
    public const string WoodSlide = "Vikings_WoodSlide";
    /// <summary>
    /// The lower-case "in" is part of the key too, unlike the capital in PortalOut, so the two
    /// can't be derived from each other by swapping the ending.
    /// </summary>
    public const string Portalin = "Vikings_Portalin";
    public const string PortalOut = "Vikings_PortalOut";
    public const string ConstructorMusic = "Vikings_ConstructorMusic";
    public const string CowMilk = "Vikings_CowMilk";
    public const string GroundThud = "Vikings_GroundThud";
    public const string WeaverSpin_Long = "Vikings_WeaverSpin_Long";
    public const string WeaverSpin_Short = "Vikings_WeaverSpin_Short";
    public const string FishingNetRattle = "Vikings_FishingNetRattle";
    public const string WoodSpin = "Vikings_WoodSpin";
    /// <summary>
    /// Snoring is split into breathing in and breathing out, with two variants of each, so a full
    /// snore takes one key from each pair.
    /// </summary>
    public const string SnoreIn1 = "Vikings_SnoreIn1";
    public const string SnoreIn2 = "Vikings_SnoreIn2";
    public const string SnoreOut1 = "Vikings_SnoreOut1";
    public const string SnoreOut2 = "Vikings_SnoreOut2";
    public const string ChainsRattle = "Vikings_ChainsRattle";
    public const string WaterDragonChew = "Vikings_WaterDragonChew";
    public const string WaterDragonSpit = "Vikings_WaterDragonSpit";
    public const string Welding = "Vikings_Welding";
    public const string SawIdle = "Vikings_SawIdle";
    public const string SawRun = "Vikings_SawRun";
    public const string LazerSingleShot = "Vikings_LazerSingleShot";
    public const string LazerChargeUp = "Vikings_LazerChargeUp";
    public const string LazerPhaser = "Vikings_LazerPhaser";
    public const string FlyCar_Flapper = "Vikings_FlyCar_Flapper";
    public const string FlyCar_Propeler = "Vikings_FlyCar_Propeler";
    public const string JetPack = "Vikings_JetPack";
    public const string ShipWings1 = "Vikings_ShipWings1";
    public const string ShipWings2 = "Vikings_ShipWings2";
    /// <summary>
    /// The one key that doesn't follow its constant: the value is "Vikings_Saw", with no "Swing".
    /// Building the key from the name would give a different string.
    /// </summary>
    public const string SawSwing = "Vikings_Saw";
    public const string PaintBrush = "Vikings_PaintBrush";
    public const string AxeChop = "Vikings_AxeChop";
    /// <summary>
    /// The yes and no answers have three variants each, numbered from 1, not from 0.
    /// </summary>
    public const string BabyYes1 = "Vikings_BabyYes1";
    public const string BabyYes2 = "Vikings_BabyYes2";
    public const string BabyYes3 = "Vikings_BabyYes3";
    public const string BabyNo1 = "Vikings_BabyNo1";
    public const string BabyNo2 = "Vikings_BabyNo2";
    public const string BabyNo3 = "Vikings_BabyNo3";
    public const string Error = "Vikings_Error";
}
