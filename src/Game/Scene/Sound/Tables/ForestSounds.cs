/*
 * Gives compile-time names to the sounds of the forest and the witch house, for use wherever a
 * SoundType or a sound name is expected. The values mostly follow "F_", then "F1_" or "F2_" for a
 * floor, then the member's name, but several in Floor2 depart from this. Copy a value from its
 * constant rather than building it from the pattern, since lookup goes by the exact string. There
 * is no Null here: an unset SoundType already stands for no sound.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Names of the sounds of the witch house and its forest.</summary>
public static class ForestSounds
{
    public const string BottleOff = "F_BottleOff";
    public const string BottleOn = "F_BottleOn";
    public const string Putos = "F_Putos";
    public const string Bats = "F_Bats";
    public const string BugsCrowd = "F_BugsCrowd";
    /// <summary>
    /// The two Harley names are spelled Broom and the other broom sounds Brom, so a search for
    /// "Brom_" misses this pair. Start and Loop are separate sounds: a caller plays the first,
    /// prepares the second with PrepareLoop and resumes it when the start should give way.
    /// </summary>
    public const string Broom_Harley_Start = "F_Broom_Harley_Start";
    public const string Broom_Harley_Loop = "F_Broom_Harley_Loop";
    public const string Brom_Rocket_Start = "F_Brom_Rocket_Start";
    public const string Brom_Rocket_Loop = "F_Brom_Rocket_Loop";
    public const string GhoustCrowd = "F_GhoustCrowd";
    public const string Brom_Heli_Start = "F_Brom_Heli_Start";
    public const string Brom_Heli_Loop = "F_Brom_Heli_Loop";
    public const string Brom_Magic_Start = "F_Brom_Magic_Start";
    public const string Brom_Magic_Loop = "F_Brom_Magic_Loop";
    public const string Brom_Feder_Start = "F_Brom_Feder_Start";
    public const string Brom_Feder_Loop = "F_Brom_Feder_Loop";
    public const string Brom_Simple_Start = "F_Brom_Simple_Start";
    public const string Brom_Simple_Loop = "F_Brom_Simple_Loop";
    public const string Brom_XMas_Start = "F_Brom_XMas_Start";
    public const string Brom_XMas_Loop = "F_Brom_XMas_Loop";
    public const string XMas_Gift_Unpack = "F_XMas_Gift_Unpack";
    public const string XMas_Gift_Unpack2 = "F_XMas_Gift_Unpack2";
    /// <summary>
    /// With Bug1 to Bug8 in order in an array, PlayOneOf turns a draw of 1,234 into 1,234 % 8 = 2,
    /// which is Bug3.
    /// </summary>
    public const string Bug1 = "F_Bug1";
    public const string Bug2 = "F_Bug2";
    public const string Bug3 = "F_Bug3";
    public const string Bug4 = "F_Bug4";
    public const string Bug5 = "F_Bug5";
    public const string Bug6 = "F_Bug6";
    public const string Bug7 = "F_Bug7";
    public const string Bug8 = "F_Bug8";

    /// <summary>The forest and the waterfall.</summary>
    public static class Floor1
    {
        /// <summary>
        /// MountainSounds.Floor3 also has BushOpen and BushClose, under "M_F3_", so the class named
        /// in the call decides which island's sound is asked for.
        /// </summary>
        public const string BushOpen = "F_F1_BushOpen";
        public const string BushClose = "F_F1_BushClose";
        public const string BushLoop = "F_F1_BushLoop";
        public const string BushStop = "F_F1_BushStop";
        public const string HairDryerPickDrop = "F_F1_HairDryerPickDrop";
        public const string HairDryerLoop = "F_F1_HairDryerLoop";
        public const string Boat = "F_F1_Boat";
        public const string BushActionUp = "F_F1_BushActionUp";
        public const string BushActionDown = "F_F1_BushActionDown";
        public const string WaterFallButton = "F_F1_WaterFallButton";
        public const string SkullDown = "F_F1_SkullDown";
        public const string SkullUp = "F_F1_SkullUp";
        public const string LillyOpen = "F_F1_LillyOpen";
        public const string LillyClose = "F_F1_LillyClose";
        public const string RockFX_Bats = "F_F1_RockFX_Bats";
        public const string RockFX_Smoke = "F_F1_RockFX_Smoke";
        public const string RockFX_Flames = "F_F1_RockFX_Flames";
        public const string RockFX_Lights = "F_F1_RockFX_Lights";
        public const string Flies = "F_F1_Flies";
    }

    /// <summary>Inside the house.</summary>
    public static class Floor2
    {
        public const string WormStart = "F_F2_WormStart";
        public const string WormOut = "F_F2_WormOut";
        public const string FatSelect = "F_F2_FatSelect";
        public const string FatDrag = "F_F2_FatDrag";
        public const string FatRelease = "F_F2_FatRelease";
        public const string BedSelect = "F_F2_BedSelect";
        public const string BedRelease = "F_F2_BedRelease";
        public const string SproutRelease = "F_F2_SproutRelease";
        /// <summary>
        /// The value says CarToyCar where the member says CatToyCar, as it does for CatToyCarDrop.
        /// Lookup sees only the value, so search the sound data for that spelling.
        /// </summary>
        public const string CatToyCarPick = "F_F2_CarToyCarPick";
        public const string ClothesHang = "F_F2_ClothesHang";
        public const string Vulcano = "F_F2_Vulcano";
        public const string CatToyCarDrop = "F_F2_CarToyCarDrop";
        public const string SproutAp1 = "F_F2_SproutAp1";
        public const string SproutAp2 = "F_F2_SproutAp2";
        public const string SproutAp3 = "F_F2_SproutAp3";
        public const string SproutAp4 = "F_F2_SproutAp4";
        public const string GlassHandle = "F_F2_GlassHandle";
        /// <summary>
        /// The value ends in "Inro", unlike the member's name; the entry in the sound data has to
        /// match the value letter for letter.
        /// </summary>
        public const string ConvertionIntro = "F_F2_ConvertionInro";
        public const string ConvertionOutro = "F_F2_ConvertionOutro";
        /// <summary>
        /// The three mirror names begin with "F2_", without the "F_" of their neighbours, so code
        /// that filters forest sounds by the "F_" prefix would pass them by.
        /// </summary>
        public const string Magic_Mirror_In = "F2_Magic_Mirror_In";
        public const string Magic_Mirror_Out = "F2_Magic_Mirror_Out";
        public const string Magic_Mirror_Loop = "F2_Magic_Mirror_Loop";
        /// <summary>
        /// Carries no floor in its value although it sits in Floor2, so it is reached as
        /// Floor2.GlassMagic but looked up as "F_GlassMagic".
        /// </summary>
        public const string GlassMagic = "F_GlassMagic";
        public const string Sprayer = "F_F2_Sprayer";
        public const string ShroomExplode = "F_F2_ShroomExplode";
        public const string ShroomBloon = "F_F2_ShroomBloon";
        public const string ShroomShake = "F_F2_ShroomShake";
        public const string SlimySlush = "F_F2_SlimySlush";
    }
}
