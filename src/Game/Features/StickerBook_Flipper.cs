/*
 * Turns the sticker book by moving live page nodes between four parents: the left side, the right
 * side, the turning leaf and a holder out of sight. A corner button or a tab asks the flipper for
 * a spread, which locks the book and triggers an animation clip. The clip calls back halfway, to
 * swap the page on the leaf, and at the end, to make the new spread current and release the lock.
 * Pages raise their drawing order, and that of their stickers, while they are on the leaf. A turn
 * also repaints the tabs and switches the strip of waiting stickers to match.
 */
using System.Globalization;

namespace Marrowvale.Game.Features;

/// <summary>Turns the book's leaves. Spread s shows page 2s on the left and page 2s + 1 on the right.</summary>
public class StickerBook_Flipper : Component
{
    public const string ArrowName = "Next_page_arrow";
    public const string FlipNext = "FlipNext";
    public const string FlipNextMulti = "FlipNextMulti";
    public const string FlipBack = "FlipBack";
    public const string FlipBackMulti = "FlipBackMulti";

    private static readonly Vec3 LyingFlat = new(1, 1, 0.1f);

    public SnapperHolder_UnusedStickers m_UnusedsSH = null!;
    /// <summary>
    /// A spread, not a page: 2 opens the book at pages 4 and 5.
    /// </summary>
    public int m_StartPage;

    /// <summary>Its clips call <see cref="ChangePage"/> midway and <see cref="UnlockAnimation"/> at the end.</summary>
    public StateAnimator m_Anim = null!;
    public Node m_LeftParent = null!;
    public Node m_RightParent = null!;
    public StickerBook_PageButtons m_BtnLeft = null!;
    public StickerBook_PageButtons m_BtnRight = null!;
    public Template[] m_Pages = [];

    /// <summary>Out of sight but active, or the stickers on its pages would not be saved.</summary>
    public Node m_UnusedPagesHolder = null!;
    public Node m_TabIcons = null!;

    /// <summary>The turning leaf.</summary>
    public Node m_PanelFlipPage = null!;

    /// <summary>
    /// The index is the page number, so the order must stay that of m_Pages; a turn changes only a
    /// page's parent.
    /// </summary>
    private readonly List<Node> m_PagesList = [];
    /// <summary>
    /// Differs from m_CurrentPage only while a leaf is turning; comparing the two gives the
    /// direction.
    /// </summary>
    private int m_NextPage;

    public enum SortingDirection : byte
    {
        Restore = 0,
        Up = 1,
    }

    public bool m_AnimLocked { get; private set; }

    /// <summary>The spread that is shown.</summary>
    public int m_CurrentPage { get; private set; }

    /// <summary>
    /// With six pages the last spread is 2: spread 1 gives 2 below 4 and may go on, spread 2 gives
    /// 4 against 4 and may not.
    /// </summary>
    private bool HasNextSpread => 2 * m_CurrentPage < m_PagesList.Count - 2;

    private StickerBook_TabsButtons[] Tabs => m_TabIcons.GetAllBelow<StickerBook_TabsButtons>();

    public override void OnCreate()
    {
        // A page's name is in the saved path of every sticker on it.
        m_PagesList.AddRange(
            m_Pages.Select(page => page.Spawn(m_UnusedPagesHolder, copy => copy.Name = page.Root.Name))
        );
        m_CurrentPage = m_NextPage = m_StartPage;
    }

    /// <summary>
    /// Lays out the current spread afresh, since closing the book may have cut a turn short. The
    /// old pages leave first, so that each side ends with one page.
    /// </summary>
    public override void OnActivate()
    {
        PutAwayFirstChild(m_LeftParent);
        PutAwayFirstChild(m_RightParent);
        ResetPage(2 * m_CurrentPage, m_LeftParent, Vec3.One, SortingDirection.Restore);
        ResetPage(2 * m_CurrentPage + 1, m_RightParent, Vec3.One, SortingDirection.Restore);
        ComeToRest();
        Array.ForEach(Tabs, tab => tab.CheckIconState(m_CurrentPage));
    }

    /// <summary>
    /// A turn that is cut short counts as done: the book opens next time at the spread it was
    /// heading for.
    /// </summary>
    public override void OnDeactivate() => m_CurrentPage = m_NextPage;

    public void ToggleAnimationLock(bool on) => m_AnimLocked = on;

    /// <summary>
    /// Starts a turn and returns at once; m_CurrentPage follows when the clip ends. The caller
    /// passes a spread that exists in the book. Requests during a turn are dropped, not queued.
    /// </summary>
    public void FlipToPage(int spread)
    {
        if (m_AnimLocked || spread == m_CurrentPage)
        {
            return;
        }

        ClearLeaf();
        m_NextPage = spread;
        m_AnimLocked = true;
        SoundManager.Instance.CreateAudio(MapSounds.Map_StickerPageTurn, delay: 0, loop: false, Node, inGame: false);
        if (spread > m_CurrentPage)
        {
            LiftPage(side: 1, m_RightParent, spread == m_CurrentPage + 1 ? FlipNext : FlipNextMulti);
        }
        else
        {
            LiftPage(side: 0, m_LeftParent, spread == m_CurrentPage - 1 ? FlipBack : FlipBackMulti);
        }

        // CheckIconState both repaints a tab and tells whether it covers the spread, so the filter
        // has to run over the whole row.
        foreach (var tab in Tabs.Where(tab => tab.CheckIconState(spread)))
        {
            m_UnusedsSH.ToggleType(tab.GetStickerType(), initial: false);
        }
    }

    public void FlipPage(int direction)
    {
        if ((direction > 0 && HasNextSpread) || (direction < 0 && m_CurrentPage > 0))
        {
            FlipToPage(m_CurrentPage + Math.Sign(direction));
        }
    }

    /// <summary>The leaf stands upright, and from now on shows its back.</summary>
    public void ChangePage()
    {
        ClearLeaf();
        var back = m_NextPage == m_CurrentPage ? 0 : LandingPage;
        ResetPage(back, m_PanelFlipPage, Vec3.One, SortingDirection.Up);
    }

    /// <summary>The leaf has landed.</summary>
    public void UnlockAnimation()
    {
        // Turning forward from 0 to 1, page 2 lands on the left in place of page 0, which is put
        // away. LandingPage compares the two spreads, so this must come before m_CurrentPage
        // changes.
        if (m_NextPage != m_CurrentPage)
        {
            var side = m_NextPage > m_CurrentPage ? m_LeftParent : m_RightParent;
            PutAwayFirstChild(side);
            ResetPage(LandingPage, side, LyingFlat, SortingDirection.Restore);
        }

        m_CurrentPage = m_NextPage;
        ComeToRest();
    }

    /// <summary>
    /// Needs the pages in place and m_CurrentPage up to date, because the arrows are looked up on
    /// the pages that now lie on each side.
    /// </summary>
    public void CheckButtons()
    {
        m_BtnLeft.Node.SetActive(m_CurrentPage > 0);
        m_BtnRight.Node.SetActive(HasNextSpread);
        m_BtnLeft.SetTransform(InteractableObject.FindInObject(m_LeftParent, ArrowName));
        m_BtnRight.SetTransform(InteractableObject.FindInObject(m_RightParent, ArrowName));
    }

    /// <summary>The page on the back of the turning leaf.</summary>
    private int LandingPage => 2 * m_NextPage + (m_NextPage > m_CurrentPage ? 0 : 1);

    /// <param name="side">0 for the left page of a spread, 1 for the right.</param>
    private void LiftPage(int side, Node parent, string trigger)
    {
        // Forward from 0 to 1, page 1 goes on the leaf and page 3 appears beneath it on the right.
        // Back from 1 to 0, page 2 goes on the leaf and page 0 appears on the left.
        ResetPage(2 * m_CurrentPage + side, m_PanelFlipPage, Vec3.One, SortingDirection.Up);
        m_PagesList[2 * m_NextPage + side].SetParent(parent, keepWorldPose: false);
        m_Anim.SetTrigger(trigger);
    }

    private void ComeToRest()
    {
        ClearLeaf();
        foreach (var holder in (Node[])[m_LeftParent, m_RightParent, m_UnusedPagesHolder])
        {
            AdvancedBehaviour_Old.StaticRunChilds<PhysicsBody>(holder, body => body.Refresh());
        }

        CheckButtons();
        m_AnimLocked = false;
    }

    /// <summary>
    /// Takes the page from wherever it hangs, so callers need not detach it, and sets its whole
    /// local pose so that no scale or angle from its last place remains.
    /// </summary>
    private void ResetPage(int index, Node parent, Vec3 scale, SortingDirection direction)
    {
        var node = m_PagesList[index];
        node.SetParent(parent, keepWorldPose: false);
        node.LocalPosition = Vec3.Zero;
        node.LocalAngles = Vec3.Zero;
        node.LocalScale = scale;
        var page = node.Get<StickerBookPage>()!;
        Action sort = direction switch
        {
            SortingDirection.Up => page.RenderSortingUp,
            SortingDirection.Restore => page.RenderSortingRestore,
            _ => throw new ArgumentOutOfRangeException(nameof(direction)),
        };
        sort();
    }

    /// <summary>
    /// Walks a snapshot because moving a page changes the leaf's children. An empty leaf is fine,
    /// so callers need not ask first.
    /// </summary>
    private void ClearLeaf()
    {
        foreach (var page in m_PanelFlipPage.ChildrenSnapshot())
        {
            page.Get<StickerBookPage>()!.RenderSortingRestore();
            page.SetParent(m_UnusedPagesHolder, keepWorldPose: false);
            page.LocalAngles = Vec3.Zero;
            page.LocalScale = Vec3.One;
        }
    }

    /// <summary>
    /// Does nothing on an empty side. It relies on the old page being the first child, so it runs
    /// before the new page is added.
    /// </summary>
    private void PutAwayFirstChild(Node side) =>
        side.Children.ElementAtOrDefault(0)?.SetParent(m_UnusedPagesHolder, keepWorldPose: false);
}

/// <summary>The corner of the book that turns one leaf. The arrow that it presses is drawn on whichever page lies there.</summary>
public class StickerBook_PageButtons : PushUpInsideInteractable
{
    private const float PressSeconds = 0.1f;

    public Node? m_Transform;
    public StickerBook_Flipper m_Flipper = null!;

    /// <summary>1 is forward, -1 back.</summary>
    public int m_Direction;

    /// <summary>
    /// Called whenever the book comes to rest, because another page, with an arrow of its own, may
    /// then lie in the corner.
    /// </summary>
    public void SetTransform(Node? t) => m_Transform = t;

    public override void Do()
    {
        m_Flipper.FlipPage(m_Direction);
        SoundManager.Instance.CreateAudio(PickSounds.Plastic, delay: 0, loop: false, Node, inGame: false);
    }

    public override void TouchEnters(Vec3 mousePosition) => PressArrow(true);

    public override void TouchExits(Vec3 mousePosition) => PressArrow(false);

    public override void ResetState()
    {
        base.ResetState();
        if (m_UseScaling)
        {
            m_Transform.OrNull()?.LocalScale = Vec3.One * m_MaxScale;
        }
    }

    private void PressArrow(bool inside)
    {
        m_Inside = inside;
        if (m_UseScaling && IsRunning && m_Transform != null)
        {
            TweenLocalScale.Begin(m_Transform, PressSeconds, Vec3.One * (inside ? m_MinScale : m_MaxScale));
        }
    }
}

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

    /// <summary>
    /// Both ends count: a range of 2 to 4 is active at 4 and not at 5. The active look is the
    /// second entry of m_Materials.
    /// </summary>
    public bool CheckIconState(int spread)
    {
        m_Active = m_PageRange[0] <= spread && spread <= m_PageRange[1];
        m_IconSVG.Material = m_Materials[m_Active ? 1 : 0];
        return m_Active;
    }
}

/// <summary>One page of the sticker book, which is drawn over the others while it turns.</summary>
public class StickerBookPage : Component
{
    public Drawable[] backgroundRnd = [];
    public Drawable[] backgroundImgRnd = [];
    public Drawable[] pageContentRnd = [];
    public Drawable[] pageTopContentRnd = [];

    /// <summary>
    /// Filled by stickers that are created on the page or snapped to it; they are raised and
    /// restored along with it.
    /// </summary>
    private readonly List<Sticker> stickers = [];
    private int[] backgroundRndSortingOrder = [];
    private int[] backgroundImgSortingOrder = [];
    private int[] pageContentSortingOrder = [];
    private int[] pageTopContentSortingOrder = [];

    /// <summary>
    /// RenderSortingRestore returns to the orders stored here, so they must be read while the page
    /// is not raised.
    /// </summary>
    public override void OnCreate()
    {
        backgroundRndSortingOrder = backgroundRnd.SortingOrders();
        backgroundImgSortingOrder = backgroundImgRnd.SortingOrders();
        pageContentSortingOrder = pageContentRnd.SortingOrders();
        pageTopContentSortingOrder = pageTopContentRnd.SortingOrders();
    }

    public void StickerAdd(Sticker sticker) => stickers.Add(sticker);

    /// <summary>
    /// The steps grow from the background to the top content; a sticker's own steps, 10 and 11, are
    /// higher still.
    /// </summary>
    public void RenderSortingUp()
    {
        backgroundRnd.Raise(1);
        backgroundImgRnd.Raise(2);
        pageContentRnd.Raise(3);
        pageTopContentRnd.Raise(4);
        stickers.ForEach(sticker => sticker.RenderSortingUp());
    }

    public void RenderSortingRestore()
    {
        backgroundRnd.Restore(backgroundRndSortingOrder);
        backgroundImgRnd.Restore(backgroundImgSortingOrder);
        pageContentRnd.Restore(pageContentSortingOrder);
        pageTopContentRnd.Restore(pageTopContentSortingOrder);
        stickers.ForEach(sticker => sticker.RenderSortingRestore());
    }
}
