/*
 * Logs the name of each clip and picture in a bundle, and gives every picture that decodes to the
 * inline sheet of the same name.
 */
namespace Marrowvale.Learning.Templates;

/// <summary>Swaps the sheets of pictures that question texts show for downloaded ones.</summary>
public static class BrindleSpriteManager
{
    public static void DownloadedSpritesheetAssetbundle(BundleRequest request)
    {
        foreach (var clip in request.Clips)
        {
            LogArrival(clip.Name);
        }

        foreach (var (name, file) in request.Pictures)
        {
            LogArrival(name);
            // A picture without a matching sheet, or whose data does not decode, is skipped and
            // the loop goes on.
            if (
                Catalog.Load<InlineSheet>($"{InlineSheet.Folder}Brindle/{name}") is { } sheet
                && PixelTexture.Decode(file) is { } texture
            )
            {
                sheet.Texture = texture;
            }
        }
    }

    private static void LogArrival(string name) => EngineLog.Info("Sprite image downloaded: " + name);
}
