/*
 * Opens and closes the sticker album by sliding its camera and switching its node. OpenBook
 * activates the node and starts the slide, after which Opened turns the floors off; CloseBook
 * brings the floor back first, and Closed turns the node off when the slide ends. PreSave and
 * PostSave bracket a save and keep the node active in between. StickerBookButtonRect reads the
 * book's camera through Instance, which must be set by then.
 */
namespace Marrowvale.Game.Features;

/// <summary>The album of the stickers that the child has found. It is open exactly while its node is active.</summary>
public class StickerBook : InteractableObject
{
    private const string GuiOwner = "Self";
    private const float SlideSeconds = 0.45f;
    private const float SlideSmoothOut = 0.3f;
    private const float ClosingEaseIn = 13;

    private static readonly Vec3 CameraAside = new(-50, 0, 0);

    public static StickerBook Instance = null!;

    public Camera m_BookCamera = null!;
    public SnapperHolder_UnusedStickers m_UnusedStickersSH = null!;
    public Node m_SideButtonsHolder = null!;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        Hide(GuiKeys.StickerBack, true);
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>
    /// The node stays active until Closed runs, so a book that is still sliding shut counts as
    /// open.
    /// </summary>
    public bool IsBookOpen() => Node.IsActiveSelf;

    public bool IsOpened() => IsBookOpen();

    public Camera GetBookCamera() => m_BookCamera;

    public SnapperHolder_UnusedStickers GetUnusedStickersHolder() => m_UnusedStickersSH;

    public void OpenBook()
    {
        Log.Info("StickerBook OpenBook");
        if (IsBookOpen())
        {
            return;
        }

        LetGoOfEverything();
        // Flights are ended before UpdateStickerCounts, so the tabs count afterwards.
        LandFlyingStickers();
        Node.SetActive(true);
        UpdateStickerCounts();
        Hide(GuiKeys.Dock, true);
        Hide(GuiKeys.StickerBack, false);
        // The camera starts aside so that the slide has a way to go; the floors stay on until
        // Opened, as the book does not yet fill the view.
        m_BookCamera.Node.LocalPosition = CameraAside;
        Slide(TweenAdaptive.Begin(m_BookCamera.Node), Vec3.Zero).FinishMethod(Opened).Go();
    }

    public void CloseBook()
    {
        Log.Info("StickerBook CloseBook");
        if (!IsBookOpen())
        {
            return;
        }

        LetGoOfEverything();
        // The floor must be back before the camera starts to move away from the book.
        SetBackground(true);
        m_UnusedStickersSH.HideAll();
        Hide(GuiKeys.StickerBack, true);
        Hide(GuiKeys.Dock, false);
        Slide(TweenAdaptive.Begin(m_BookCamera.Node).Stop(), CameraAside)
            .SmoothIn(ClosingEaseIn)
            .FinishMethod(Closed)
            .Go();
    }

    public void UpdateStickerCounts()
    {
        foreach (var tab in m_SideButtonsHolder.GetAllBelow<StickerBook_TabsButtons>(includeInactive: true))
        {
            tab.CheckStickerCount();
        }
    }

    /// <summary>Switches the island behind the book on or off.</summary>
    public void SetBackground(bool active)
    {
        if (active)
        {
            // Hiding applies to all floors, but showing only to the current one.
            FloorsManager.Instance.EnableSingleFloor(CameraControll.Instance.Floorer.GetCurrentFloor());
        }
        else
        {
            FloorsManager.Instance.EnableAllFloors(false);
        }
    }

    /// <summary>A save finds only active stickers.</summary>
    public override void PreSave()
    {
        Log.Info("StickerBook PreSave");
        base.PreSave();
        if (IsBookOpen())
        {
            CloseBook();
        }

        // This follows CloseBook and also runs for a shut book, as the node must be active during
        // the save.
        Node.SetActive(true);
    }

    public override void PostSave()
    {
        Log.Info("StickerBook PostSave");
        base.PostSave();
        // The album ends up shut after a save even if it was open before, because PreSave has
        // closed it.
        Node.SetActive(false);
    }

    public override void PostLoad()
    {
        Log.Info("StickerBook PostLoad");
        Node.SetActive(false);
    }

    private static void Hide(string key, bool hidden) =>
        GuiElementsManager.Instance.SetElementStatus(key, GuiOwner, hidden);

    private static TweenAdaptive Slide(TweenAdaptive tween, Vec3 to) =>
        tween.LocalPosition(to, SlideSeconds).SmoothOut(SlideSmoothOut);

    /// <summary>Fingers are about to point into another place, and would take what they hold there with them.</summary>
    private static void LetGoOfEverything() => InputProcess.Instance.ForceAllUpHard();

    private static void LandFlyingStickers()
    {
        // A missing registrator gives an empty list, and objects without a
        // StickerFlyInPlacementModel as their current model are passed over.
        foreach (var thing in RegisterManager.Find<DynamicObjectsRegistrator>()?.GetObjectsArrayCopy() ?? [])
        {
            (thing.Get<BehaviourModelBase>()?.GetCurModel() as StickerFlyInPlacementModel)?.InstantFinalization();
        }
    }

    private void Opened()
    {
        SetBackground(false);
        m_UnusedStickersSH.ToggleLastTypeType();
    }

    private void Closed()
    {
        // Fingers may have come down again during the slide, so they are lifted once more before
        // the node goes.
        LetGoOfEverything();
        Node.SetActive(false);
    }
}

/// <summary>Lifts a group of pictures over the rest, and puts it back.</summary>
internal static class DrawingOrder
{
    /// <summary>
    /// Take the orders before Raise and keep them for Restore: 3 and 5 raised by 10 become 13 and
    /// 15, and Restore sets 3 and 5 again.
    /// </summary>
    public static int[] SortingOrders(this Drawable[] views) => Array.ConvertAll(views, view => view.SortingOrder);

    public static void Raise(this Drawable[] views, int by) => Array.ForEach(views, view => view.SortingOrder += by);

    public static void Restore(this Drawable[] views, int[] orders)
    {
        // Zip pairs by position and stops at the shorter array, so both must keep the same order
        // and length.
        foreach (var (view, order) in views.Zip(orders))
        {
            view.SortingOrder = order;
        }
    }
}

/// <summary>Keeps a button in its corner of the screen while the book slides.</summary>
public class StickerBookButtonRect : PhysicsButtonRect
{
    /// <summary>
    /// The book's camera moves during the slide, so the same screen point gives a different world
    /// position as it goes.
    /// </summary>
    public override Vec3 GetPosFromCamera(Vec2 point) => StickerBook.Instance.GetBookCamera().ScreenToWorld(point);
}
