/*
 * Supplies the sticker book's objects from StickerBookShareManager, all of them unfiltered, and
 * leaves the stored book alone when that manager is missing.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>Saves the sticker book.</summary>
public class StickerBookShareSaveModule() : ShareSaveModuleBase(SaveKeys.StickersShare)
{
    protected override DynamicObject[]? GetDynamicObjects() =>
        Present(StickerBookShareManager.Instance)?.GetDynamicObjects();

    protected override StaticObject[]? GetStaticObjects() =>
        Present(StickerBookShareManager.Instance)?.GetStaticObjects();
}
