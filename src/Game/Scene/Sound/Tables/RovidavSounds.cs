/*
 * Gives the dragon playground's sounds their string keys, all in one place and without state or
 * logic. Every key is "Rovidav_" followed by the constant's name, letter for letter, underscores
 * included. A constant and its key are therefore best renamed together, along with whatever the
 * key refers to.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Names of the dragon playground's sounds.</summary>
public static class RovidavSounds
{
    public const string FireSpit = "Rovidav_FireSpit";
    public const string EnigmaKeyNote = "Rovidav_EnigmaKeyNote";
    public const string HoleOpen = "Rovidav_HoleOpen";
    public const string HoleClose = "Rovidav_HoleClose";
    public const string Horn = "Rovidav_Horn";
    public const string WaterRun = "Rovidav_WaterRun";
    public const string BushOpen = "Rovidav_BushOpen";
    public const string BushClose = "Rovidav_BushClose";
    public const string HeadPick = "Rovidav_HeadPick";
    public const string HeadDrop = "Rovidav_HeadDrop";
    public const string CloudImpact = "Rovidav_CloudImpact";
    public const string GlugFuel = "Rovidav_GlugFuel";
    /// <summary>
    /// The underscore belongs to the key as well as to the constant, as it does for the lightning
    /// breath below.
    /// </summary>
    public const string Breathe_Ice = "Rovidav_Breathe_Ice";
    public const string Breathe_Lightning = "Rovidav_Breathe_Lightning";
    public const string FunnyHorn = "Rovidav_FunnyHorn";
    public const string Gong = "Rovidav_Gong";
    public const string NumberTable = "Rovidav_NumberTable";
    public const string BallBounce = "Rovidav_BallBounce";
    public const string Goal = "Rovidav_Goal";
    public const string BellRing = "Rovidav_BellRing";
    public const string GlassDoors = "Rovidav_GlassDoors";
    public const string CoinInsert = "Rovidav_CoinInsert";
    public const string Fanfaras = "Rovidav_Fanfaras";
    public const string MagicDrawing = "Rovidav_MagicDrawing";
    public const string ElectricPhaser = "Rovidav_ElectricPhaser";
    /// <summary>
    /// The key repeats the constant's spelling exactly. Changing the letters of the value makes it
    /// a different key, while renaming only the constant leaves the key as it is.
    /// </summary>
    public const string LightMchine = "Rovidav_LightMchine";
    public const string TimeBomb = "Rovidav_TimeBomb";
}
