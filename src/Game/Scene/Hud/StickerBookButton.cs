namespace Marrowvale.Game.Scene.Hud;

/// <summary>Opens the sticker book.</summary>
public class StickerBookButton : HudButton
{
    public override void Do() => this.AtEndOfFrame(StickerBook.Instance.OpenBook);
}
