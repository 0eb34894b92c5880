/*
 * Spawns a random selection from m_Stickers and snaps each one straight into the m_SHUnuseds
 * holder, then refreshes the book's counts.
 */
namespace Marrowvale.Game.Features;

/// <summary>For developers: fills the book's strip with different stickers at random.</summary>
public class TEMP_StickerGenerator : Component
{
    public SnapperHolder_UnusedStickers m_SHUnuseds = null!;
    public List<Template> m_Stickers = [];
    public int m_GenerateAmmount = 40;

    public void GenerateStickers()
    {
        // Shuffling a copy keeps m_Stickers in order. Each entry is drawn at most once, so 25
        // entries give 25 stickers even with the amount at 40.
        List<Template> drawn = [.. m_Stickers];
        Rng.Shuffle(drawn);
        foreach (var template in drawn.Take(m_GenerateAmmount))
        {
            m_SHUnuseds.FastSnap(template.Spawn().Get<Snapper>()!);
        }

        StickerBook.Instance.UpdateStickerCounts();
    }
}
