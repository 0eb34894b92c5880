/*
 * Registers in the catalog what the shell later loads by path. Install adds the settings, the two
 * language files, two small JSON documents and one sprite for each avatar. Settings builds the
 * settings object in code, and Install also calls it directly to learn the avatars' paths.
 */
namespace Marrowvale.Content.Learning;

/// <summary>The files that the shell loads by path: settings, languages, avatars and offline documents.</summary>
internal static class ShellResources
{
    private const string BundleId = "com.tumbocraft.marrowvale";

    public static ArtSheet Pictures => Art.Sheet("Learning/Shell/Shell");

    public static void Install()
    {
        Catalog.Add(BrindleSettings.ResourcePath, Settings);
        Catalog.AddText(BrindleLocalisation.Folder + "English", LanguageFiles.English);
        Catalog.AddText(BrindleLocalisation.Folder + "Spanish", () => LanguageFiles.Spanish);
        Catalog.AddText(
            BrindleDownloadHandler.USERFLOWJSON,
            () => """{"id":"screens","game":"marrowvale","version":1}"""
        );
        Catalog.AddText(BrindleDownloadHandler.HOMESCREENJSON, () => """{"id":"games","version":1,"platforms":[]}""");
        // This call makes a settings object just for reading the list, separate from what the
        // catalog gets from the same method.
        foreach (var avatar in Settings().Avatars)
        {
            Catalog.Add(avatar.ImagePath, () => Art.Sheet("Learning/Shell/Avatars")[avatar.Name].Sprite);
        }
    }

    private static BrindleSettings Settings()
    {
        var settings = new BrindleSettings
        {
            Name = nameof(BrindleSettings),
            EngineVersion = Launch.Version,
            BrindleLogLevel = "error",
            BrindleGameName = "marrowvale",
            BrindleAccountName = "tumbocraft",
            BrindleBundleIdAndroid = BundleId,
            BrindleBundleIdIOS = BundleId,
            EnabledWebEngage = true,
        };
        // Must run before the object is handed out, because Install walks the Avatars it prepares.
        settings.SetupAvatarLists();
        return settings;
    }
}
