namespace Marrowvale.Game.Features;

/// <summary>The kinds of sticker, each with a tab in the book.</summary>
public enum StickerType
{
    MagicWeapon = 0,
    MagicDress = 1,
    MiniDragon = 2,
    MagicFlower = 3,
}
