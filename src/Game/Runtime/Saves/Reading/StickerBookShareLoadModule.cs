namespace Marrowvale.Game.Runtime.Saves.Reading;

/// <summary>Fills the sticker book.</summary>
public class StickerBookShareLoadModule() : ShareLoadModuleBase(SaveKeys.StickersShare);
