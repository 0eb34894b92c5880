namespace Marrowvale.Game.Runtime;

/// <summary>The store's keys.</summary>
public static class SaveKeys
{
    /// <summary>What travels from island to island on the ship's deck.</summary>
    public const string ProjectShare = "ProjectShare";
    public const string StickersShare = "StickersShare";

    /// <summary>No longer written, but still looked for and cleared.</summary>
    public const string RovidavShare = "RovidavShare";
    public const string FullSave = "FullSave";

    public static string Island(string world) => "Save_" + App.TruncateIfNeededName(world);

    /// <summary>Everything that a reset removes; the sticker book is never among it.</summary>
    public static IEnumerable<string> AllIslandKeys() =>
        [ProjectShare, RovidavShare, .. App.Instance.AllWorldNames.Select(Island)];
}
