/*
 * Loads the StickersShare document, with the book's destination as the shore; castaways get no
 * landing step.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>Fills the sticker book.</summary>
public class StickerBookShareLoadModule() : ShareLoadModuleBase(SaveKeys.StickersShare)
{
    protected override Node? FindShore(Vec3 lastSeen) =>
        StickerBookShareManager.Instance.OrNull()?.m_DestinationTransform;

    protected override void Land(Node castaway) { }
}
