namespace Marrowvale.Game.Features;

/// <summary>Lets any control open the sticker book.</summary>
public class StickerBook_Icon : AdvancedBehaviour_Old
{
    public void OpenStickerBook()
    {
        SoundManager.Instance.CreateAudio(PickSounds.Plastic, delay: 0, loop: false, Node, inGame: false);
        StickerBook.Instance.OpenBook();
    }
}
