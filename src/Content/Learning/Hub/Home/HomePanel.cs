/*
 * Builds the children's home screen as a tree of nodes and wires it to two components: the
 * BrindleHomeGameScreen that the caller passes in, and a HomeGameScreen that is added to the new
 * root and returned. Add runs the helpers from back to front, so the order of the calls is also
 * the order of the layers. Most helpers store what they make straight into fields of those two
 * components. The tutorial comes last, because it points at buttons that the earlier steps have
 * made.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Hub;
using static Marrowvale.Content.Learning.HomeArt;
using BalloonInflation = Marrowvale.Learning.Shell.BalloonInflation;
using ButtonBounceAnimationScript = Marrowvale.Learning.Shell.ButtonBounceAnimationScript;

namespace Marrowvale.Content.Learning;

/// <summary>The home screen: a beach with the owl, the game, the balloon, a television and a toy chest.</summary>
internal static class HomePanel
{
    /// <summary>
    /// This sizes only the drawn owl; the area that takes his taps is set apart in AddMascot, at
    /// 300 by 400.
    /// </summary>
    private const float MascotHeight = 430;

    /// <summary>
    /// Besides returning the panel, this fills fields of home, among them homeGameScreen and
    /// topPanel. HubPanels.Add reads both, so it has to run after this.
    /// </summary>
    public static HomeGameScreen Add(BrindleHomeGameScreen home)
    {
        var root = home.homeGameScreen = home.AddLayer("HomePanel").Node;
        var panel = root.Add<HomeGameScreen>();
        // HubPanels looks this layer up by its name under homeGameScreen, so a new name must be
        // changed there too.
        var kids = root.AddLayer("KidsContent").Node;
        kids.AddImage("Backdrop", Picture("Beach")).Stretched();

        // The balloon, the play button and the owl go in this node. The covers, stalls and top bar
        // are its siblings, so hiding it leaves them in place.
        var content = panel.HomegameScreenContent = kids.AddLayer("Content").Node;
        var balloon = AddBalloon(content).OnClick(home.ClickOnLearningButton);
        AddPlayButton(content, home);
        var perch = content.AddLayer("MascotPlace");
        AddMascot(perch, panel);

        // Added after the content and before the stalls, the covers lie over the first and under
        // the second.
        panel.GameBg = AddCover(kids, "GameBg", Backdrop.Meadow);
        panel.VideoBg = AddCover(kids, "VideoBg", Backdrop.Night);
        (panel.VideoButton, panel.VideoIcon) = AddStall(kids, "Videos", "Television", -650, panel.ShowVideosList);
        (panel.gameButton, panel.GameIcon) = AddStall(kids, "Games", "ToyChest", 650, panel.ShowGameList);

        var parents = AddTopBar(kids, home);
        HomeLists.AddGames(kids, home, panel);
        HomeLists.AddVideos(kids, panel);

        // Every highlight is equally tall, so most of this one lies above the screen.
        var parentsSpot = parents.AddBox("Highlight", 120, 120).At(0, 155).Node;
        // The targets follow the order of HomeTutorial's topics after the greeting: Games, Videos,
        // Play, Parents, Balloon. A swap here would put a text beside the wrong button. PlayButton
        // is set by AddPlayButton, which must have run by now.
        home.tutorialManager = HomeTutorial.Add(
            root,
            perch,
            [panel.gameButton, panel.VideoButton, home.PlayButton, parentsSpot, balloon.Node]
        );
        return panel;
    }

    /// <summary>
    /// The clear image shows nothing but gives a touch area whose size does not depend on the art,
    /// which is itself untouchable.
    /// </summary>
    private static UiImage AddArea(Node parent, string name, float width, float height) =>
        parent.AddImage(name).Sized(width, height).Tinted(Rgba.Clear);

    // The area must have its full size from the start, since it returns to the size that its first press finds.
    private static UiButton AsBouncingButton(this UiImage area)
    {
        var button = area.Node.Add<UiButton>();
        area.Node.Add<ButtonBounceAnimationScript>();
        return button;
    }

    /// <summary>
    /// Each motion has its own node, so that none disturbs another: the area bounces, Place pops
    /// in, Picture bobs and sways, and Skin swells.
    /// </summary>
    private static UiButton AddBalloon(Node parent)
    {
        var area = AddArea(parent, "Balloon", 320, 420).At(610, 190);
        var place = area.AddBox("Place").PoppingIn();
        var picture = place.AddBox("Picture");
        // The balloon swells by a fifth, and must stay clear of its neighbours.
        picture.Node.LocalScale = Vec3.One * 0.9f;
        picture.AddImage("Skin", Picture("Balloon")).Untouchable().Node.Add<BalloonInflation>();
        // The clip sits on Place and finds the child to move by the name "Picture".
        place.Node.Plays(new MotionClip("Float", 4.2f).Looping().Bob("Picture", 16).Sway("Picture", 3).Lagging(0.25));
        return area.AsBouncingButton();
    }

    private static void AddPlayButton(Node parent, BrindleHomeGameScreen home)
    {
        var area = AddArea(parent, "Play", 460, 480).At(0, 235);
        var picture = area.AddBox("Picture").PoppingIn();
        var frame = picture.AddImage("Frame", Picture("Frame")).At(0, 15).Untouchable();
        // The icon starts with the "NoPicture" sprite, and home keeps the image in currentGame so
        // that it can be changed later. The trim is added after it and so covers its edge.
        home.currentGame = frame.AddRoundedPicture("Icon", Picture("NoPicture"), 340, 340, Vec2.Zero);
        picture.AddImage("Trim", Picture("Trim")).At(0, 15).Untouchable();
        picture.AddBadge("Arrow", Icon.Play, Tone.Green, 220).At(0, -150).Untouchable();
        // The scale starts and ends at 1, so the loop has no jump.
        picture.Node.Plays(new MotionClip("Beckon", 1.6f).Looping().Scale("Arrow", 1, 1.09, 1));
        home.PlayButton = area.AsBouncingButton().OnClick(home.OnPlayGameClick).Node;
    }

    // The owl comes and goes, so his holder takes the taps.
    private static void AddMascot(UiRect perch, HomeGameScreen panel)
    {
        var holder = AddArea(perch.Node, "Mascot", 300, 400).At(0, -300);
        holder.Node.Add<UiButton>().OnClick(panel.OnMascotClick);
        // The owl is made by the inner function, not here. The animator array has one graph for
        // each Mascot value in the order of Enum.GetValues, which sorts by number and not by place
        // in the source.
        holder.Node.Add(() =>
            new Mascots
            {
                mascotPosition = holder.Node,
                mascotIndex = HomeGameScreenTweens.HomeMascot,
                mascotAnim = new("Owl", () => Ui.Root.AddMascot("Owl", Mascot.Owl, MascotHeight).Untouchable().Node),
                mascotAnimator = [.. Enum.GetValues<Mascot>().Select(MascotRig.Graph)],
            }
        );
    }

    private static Node AddCover(Node parent, string name, Backdrop backdrop) =>
        parent.AddBackdrop(backdrop, name).Hidden().Node.Add<FadeIn>().Node;

    /// <summary>
    /// The thing names two pictures, so "Television" also needs "TelevisionRug". The name serves
    /// both as the node's name and as the key of the sign's text. The rug is returned as the icon,
    /// and carries the picture and sign with it.
    /// </summary>
    private static (Node Button, Node Icon) AddStall(Node parent, string name, string thing, float x, Action open)
    {
        var area = AddArea(parent, name, 460, 480).At(x, -300);
        var rug = area.AddImage("Icon", Picture(thing + "Rug")).At(0, -130).Untouchable();
        rug.AddImage("Picture", Picture(thing)).Pin(Alignment.Bottom, 0, 62).Pivoted(Alignment.Bottom).Untouchable();
        rug.AddImage("Sign", Picture("Sign"))
            .At(0, -58)
            .Untouchable()
            .AddCaption(Text(name), 50, 26)
            .Stretched(30, 18, 30, 10);
        // The stall on the left, at -650, has no lag and the one at 650 has 0.5, so the two do not
        // hop together.
        rug.Node.Plays(
            new MotionClip("Hop", 5)
                .Looping()
                .Squash("Picture", (0, 1), (0.06, 0.95), (0.12, 1.04), (0.2, 1), (1, 1))
                .Lagging(x < 0 ? 0 : 0.5)
        );
        return (area.AsBouncingButton().OnClick(open).Node, rug.Node);
    }

    /// <summary>
    /// No click is bound here: HubPanels.Add finds "Player" and "Parents" by name under topPanel
    /// and binds both.
    /// </summary>
    private static UiButton AddTopBar(Node parent, BrindleHomeGameScreen home)
    {
        var bar = home.topPanel = parent.AddLayer("TopPanel").Node;
        var player = AddArea(bar, "Player", 600, 180).Pin(Alignment.TopLeft, 30, 22);
        var plate = player.AddImage("Plate", WidgetArt.Pill(Tone.Cream), 500, 124).At(50, -4).Untouchable();
        home.playerName = plate.AddCaption(Words.As<NameLabel>(""), 52).Stretched(92, 18, 92, 4);
        plate.AddIcon("Edit", Icon.Pencil, 52, Palette.Wood).Anchored(Alignment.Right, -58, 6);
        home.avatarImage = player.AddImage("Avatar", WidgetArt.Dot, 176, 176).At(-210, 0).Untouchable();
        player.AsBouncingButton();
        return bar.AddRoundButton("Parents", Icon.People, Tone.Violet).Pin(Alignment.TopRight, 36, 30);
    }

    /// <summary>A downloaded picture with rounded corners.</summary>
    public static UiImage AddRoundedPicture(
        this Entity parent,
        string name,
        Sprite placeholder,
        float width,
        float height,
        Vec2 at
    )
    {
        // The mask on the window cuts the picture to the panel's shape. The inner image is
        // returned, so a caller can change its sprite while the window keeps the size and corners.
        var window = parent.AddPanel(name + "Window", Palette.Cream, width, height).At(at.X, at.Y).Untouchable();
        window.Node.Add<UiMask>();
        return window.AddImage(name, placeholder).Stretched().Untouchable();
    }
}
