using System.Globalization;

namespace Marrowvale.Game.Features;

/// <summary>A tab at the book's edge: leads to one kind of sticker, and shows how many of them are waiting.</summary>
public class StickerBook_TabsButtons : PushUpInsideInteractable
{
    public StickerBook_Flipper m_Flipper = null!;
    public SnapperHolder_UnusedStickers m_UnusedStickers = null!;
    public StickerType m_StickerType;

    /// <summary>The count; its parent is the badge.</summary>
    public WorldText m_Text = null!;
    public Drawable m_IconSVG = null!;

    /// <summary>The icon's look while the book is open elsewhere, and while it is open here.</summary>
    public Material[] m_Materials = [];

    /// <summary>Its first and its last spread.</summary>
    public int[] m_PageRange = [0, 0];

    public bool m_Active { get; private set; }

    public override void Do() => m_Flipper.FlipToPage(m_PageRange[0]);

    public StickerType GetStickerType() => m_StickerType;

    public void CheckStickerCount()
    {
        var count = m_UnusedStickers.CalculateStickersByType(m_StickerType);
        m_Text.Text = count.ToString(CultureInfo.InvariantCulture);
        m_Text.Node.Parent!.SetActive(count != 0);
    }

    public bool CheckIconState(int spread)
    {
        m_Active = m_PageRange[0] <= spread && spread <= m_PageRange[1];
        m_IconSVG.Material = m_Materials[m_Active ? 1 : 0];
        return m_Active;
    }
}
