namespace Marrowvale.Game.Runtime;

/// <summary>Points at the sticker book's pages, which outlive every reset.</summary>
public class StickerBookShareManager : ProjectShareManagerBase
{
    public static StickerBookShareManager Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);
}
