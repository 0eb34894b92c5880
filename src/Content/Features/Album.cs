/*
 * Builds the sticker book's node tree from the "Book" art sheet and wires its components to one
 * another. FeatureContent registers Build as the book's template; it starts from the desk and adds
 * the camera, the strip of waiting stickers, the flipper, the tabs and the close button. That
 * order matters, because the flipper is given the strip, and the tabs are given the flipper and
 * read the strip from it. The pages come from AlbumPages as templates, and that class draws on
 * Drawing and AddText here.
 */
using Marrowvale.Content.Main;
using Marrowvale.Game.Features;

namespace Marrowvale.Content.Features;

/// <summary>Builds the sticker book: its desk, camera, tabs and turning leaf. The pages are in <see cref="AlbumPages"/>.</summary>
internal static class Album
{
    private const float ViewSize = 5;
    private const float CloseMargin = 0.84f;
    private const float ButtonRadius = 0.78f;

    /// <summary>
    /// The flipper's spare pages hang at a height of -100, far below both the desk at 0 and the
    /// waiting strip at -13.
    /// </summary>
    private static readonly Vec3 OffCamera = new(0, -100);

    /// <summary>New stickers wait below the screen, so that none is seen before its kind is shown.</summary>
    private static readonly Vec3 StripOrigin = new(0, -13, -30);

    public static ArtSheet Drawing => FeatureContent.Sheet("Book");

    public static Node Build()
    {
        var root = Drawing["Desk"].Build(name: nameof(StickerBook), zStep: Depths.SceneryStep);
        root.Add<StaticObject>();
        root.Add(() => new StickerBookShareManager { m_DestinationTransform = root });
        var book = root.Add<StickerBook>();
        book.m_BookCamera = AddCamera(root);
        book.m_UnusedStickersSH = AddStrip(root);
        book.m_SideButtonsHolder = root["Tabs"];

        var flipper = AddFlipper(root, book.m_UnusedStickersSH);
        // A new kind of sticker needs more than its enum value: a node of its name under "Tabs" in
        // the desk's drawing, at least one Prize of that kind for the tab's icon, and the spread
        // and outline that AlbumPages looks up by the same name.
        foreach (var kind in Enum.GetValues<StickerType>())
        {
            AddTab(root[$"Tabs/{kind}"], kind, flipper);
        }

        AddCloseButton(root);

        // A finger on bare paper must not scroll the island behind the book.
        var desk = root.MarkAt("Anywhere", Vec3.Zero).Add<InteractableObject>().Node;
        Bodies.Circle(desk, Vec2.Zero, 70, PhysicsBodyType.Click, desk);
        return root;
    }

    /// <summary>
    /// The step of 0.05 along Back lifts the text off its parent's picture. AlbumPages relies on it
    /// as well: it adds its offset to a slot title's position but overwrites that of the backing
    /// text, so the title stays 0.05 in front of its backing.
    /// </summary>
    public static WorldText AddText(this Node parent, string name, string text, float size, Rgba colour) =>
        new Node(name, parent) { LocalPosition = Vec3.Back * 0.05f }.Add(() =>
            new WorldText
            {
                Text = text,
                CharacterSize = size,
                Colour = colour,
                Bold = true,
                Alignment = Alignment.Center,
            }
        );

    /// <summary>
    /// Far is measured from the camera, so subtracting the camera's own depth puts the far limit
    /// exactly at Depths.Furthest. The mask sets one bit for Gui and one for Map, then inverts the
    /// result, which leaves the other layers visible to this camera.
    /// </summary>
    private static Camera AddCamera(Node root) =>
        new Node("Camera", root.MarkAt("Rig", new(0, 0, Depths.Camera))).Add(() =>
            new Camera
            {
                Size = ViewSize,
                Far = Depths.Furthest - Depths.Camera,
                Order = 50,
                Background = null,
                LayerMask = ~(1 << GameLayers.Gui | 1 << GameLayers.Map),
            }
        );

    private static SnapperHolder_UnusedStickers AddStrip(Node root) =>
        root.MarkAt("Waiting", StripOrigin)
            .Add<SnapperHolder_UnusedStickers>(strip =>
            {
                strip.m_PosMinMax = [root["StripMin"], root["StripMax"]];
                // The two corners are drawn as part of the desk. They become children of the strip
                // so that its limits travel with it when it moves.
                Array.ForEach(strip.m_PosMinMax, corner => corner.SetParent(strip.Node));
                strip.m_ParameterObject = new DataSnapperHolder { m_SnapSound = DropSounds.Book };
                strip.m_SnapToClosest = false;
                strip.m_LastType = StickerType.MagicWeapon;
            });

    private static StickerBook_Flipper AddFlipper(Node root, SnapperHolder_UnusedStickers strip)
    {
        var spine = root["Spine"];
        return spine.Add<StickerBook_Flipper>(flipper =>
        {
            flipper.m_UnusedsSH = strip;
            flipper.m_TabIcons = root["Tabs"];
            // There are two templates for each kind, left before right, in the order of the enum's
            // values. The first kind's pages are therefore at 0 and 1 and the second's at 2 and 3,
            // and a change to that order would pair the wrong halves.
            flipper.m_Pages = AlbumPages.All();
            flipper.m_LeftParent = new Node("Left", spine);
            flipper.m_RightParent = new Node("Right", spine);
            // The clips made by Turning find this node by the name "Leaf", so the two must be
            // renamed together.
            flipper.m_PanelFlipPage = new Node("Leaf", spine);
            flipper.m_UnusedPagesHolder = root.MarkAt("OtherPages", OffCamera);
            flipper.m_BtnLeft = AddCorner(root["Back"], flipper, -1);
            flipper.m_BtnRight = AddCorner(root["Next"], flipper, 1);
            // Key and event times are fractions of a clip's length. A single turn of 0.6 seconds
            // calls ChangePage at 0.3 seconds, just when the leaf's width is 0, so the swap of
            // pages is not seen. A longer jump of 0.85 seconds swaps at 0.425. UnlockAnimation
            // follows at 0.99 of the clip, when the leaf is almost flat again.
            flipper.m_Anim = spine.Follows(
                new StateGraph()
                    .State(new MotionClip("Flat"))
                    .OnTrigger(StickerBook_Flipper.FlipNext, Turning("Next", 0.6f), fade: 0)
                    .OnTrigger(StickerBook_Flipper.FlipBack, Turning("Back", 0.6f), fade: 0)
                    .OnTrigger(StickerBook_Flipper.FlipNextMulti, Turning("FarOn", 0.85f), fade: 0)
                    .OnTrigger(StickerBook_Flipper.FlipBackMulti, Turning("FarBack", 0.85f), fade: 0)
            );
        });
    }

    /// <summary>Pages have their origin on the spine, so a leaf that narrows to nothing and widens with its other page turns over.</summary>
    private static MotionClip Turning(string name, float seconds) =>
        new MotionClip(name, seconds)
            .ScaleX("Leaf", 1, (0.25, 0.72), (0.5, 0), (0.75, 0.72), 1)
            .ScaleY("Leaf", 1, 1.1, 1)
            .Event(0.5, nameof(StickerBook_Flipper.ChangePage))
            .Event(0.99, nameof(StickerBook_Flipper.UnlockAnimation));

    /// <summary>
    /// The direction is -1 for the back corner and 1 for the next one, the same signs that
    /// AlbumPages uses for left and right pages.
    /// </summary>
    private static StickerBook_PageButtons AddCorner(Node corner, StickerBook_Flipper flipper, int direction)
    {
        Bodies.Circle(corner, Vec2.Zero, ButtonRadius, PhysicsBodyType.Click, corner);
        return corner.Add(() =>
            new StickerBook_PageButtons
            {
                m_Flipper = flipper,
                m_Direction = direction,
                m_UseScaling = true,
            }
        );
    }

    private static void AddTab(Node tab, StickerType kind, StickerBook_Flipper flipper)
    {
        var icon = new Node("Icon", tab);
        // The first prize of the kind, in enum order, lends the tab its picture. First throws if
        // the kind has no prize, so the book can't be built with an empty kind.
        Enum.GetValues<Prize>().First(prize => prize.Kind() == kind).AddPicture(icon, 0.95f);
        var badge = Drawing["Count"].Show(tab);
        badge.LocalPosition = new(-0.5f, 0.46f, -2);
        Bodies.Circle(tab, Vec2.Zero, ButtonRadius, PhysicsBodyType.Click, tab).Node.LocalPosition = Vec3.Back;
        // The strip is read back from the flipper, which must therefore be set up before a tab is
        // added. Both ends of the page range are the kind's own number, so a tab covers a single
        // kind. The drawable is the tab's own, not that of the "Icon" child.
        tab.Add(() =>
            new StickerBook_TabsButtons
            {
                m_Flipper = flipper,
                m_UnusedStickers = flipper.m_UnusedsSH,
                m_StickerType = kind,
                m_PageRange = [(int)kind, (int)kind],
                m_UseScaling = true,
                m_MinScale = 0.92f,
                m_Text = badge.AddText("Number", "0", 0.36f, Rgba.White),
                m_IconSVG = tab.Get<Drawable>()!,
                m_Materials =
                [
                    new Material { Colour = Rgba.Hex("#e2dfe6") },
                    new Material().Set(MaterialKeys.AddedColour, new Rgba(0.08f, 0.08f, 0.02f, 0)),
                ],
            }
        );
    }

    private static void AddCloseButton(Node root)
    {
        // This node carries the placing component, set to top right with a distance of 0.84 on
        // both axes. The button itself is added beneath it, so its place follows from this node.
        var corner = root.MarkAt("CloseRect", new(0, 0, Depths.Buttons));
        corner.Add(() =>
            new StickerBookButtonRect
            {
                m_LeftRightOrent = PhysicsButtonOrent.Right,
                m_Top = true,
                m_Distance = Vec2.One * CloseMargin,
            }
        );
        Hud.AddDockedButton<StickerBookCloseButton>(corner, "Close", Drawing["Close"], GuiKeys.StickerBack, Vec3.Right);
    }
}
