/*
 * Opens the book through AtEndOfFrame, once the press has been dealt with.
 */
using Marrowvale.Game.Features;

namespace Marrowvale.Game.Scene;

/// <summary>Opens the sticker book.</summary>
public class StickerBookButton : HudButton
{
    public override void Do() => this.AtEndOfFrame(StickerBook.Instance.OpenBook);
}
