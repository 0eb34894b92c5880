/*
 * Closes the book through AtEndOfFrame, with a click that is tied to no node.
 */
using Marrowvale.Game.Features;

namespace Marrowvale.Game.Scene;

/// <summary>Closes the sticker book.</summary>
public class StickerBookCloseButton : HudButton
{
    protected override Node? SoundSource => null;

    public override void Do() => this.AtEndOfFrame(StickerBook.Instance.CloseBook);
}
