namespace Marrowvale.Game.Scene.Hud;

/// <summary>Closes the sticker book.</summary>
public class StickerBookCloseButton : HudButton
{
    protected override Node? SoundSource => null;

    public override void Do() => this.AtEndOfFrame(StickerBook.Instance.CloseBook);
}
