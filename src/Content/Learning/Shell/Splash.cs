/*
 * Builds the splash canvas and gives BrindleSplashScreen what it shows: a still logo, two empty
 * layers to fill, and templates for a drawn animation and a video box. Animation and VideoBox are
 * passed as methods, so their nodes come into being only when a template is used. AddLogo serves
 * both the still screen and the animation, which keeps the two logos in the same place. Animation
 * gathers the movements into one clip while it adds the stars and birds, and hands the clip to the
 * state graph at the end.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Engine.Media;

namespace Marrowvale.Content.Learning;

/// <summary>The publisher's splash: under a night sky the stars come out and the three birds spring up.</summary>
internal static class Splash
{
    // The splash waits for exactly one play only at this length.
    private const float Seconds = 2.5f;
    private const float LogoHeight = 210;

    /// <summary>
    /// The row number sets when a star pops: row 0 starts at 0.1, and row 5 at 0.4.
    /// </summary>
    private static readonly (float X, float Y, float Size)[] Stars =
    [
        (-760, 120, 96),
        (-600, 350, 130),
        (-330, 470, 76),
        (340, 480, 84),
        (560, 190, 112),
        (790, 30, 84),
    ];
    private static readonly (Mascot Bird, float X, float Height, string Move)[] Birds =
    [
        (Mascot.Bluebird, -430, 400, "Dance"),
        (Mascot.Owl, 430, 420, "Wave"),
        (Mascot.Duck, 0, 440, "Cheer"),
    ];

    public static void Build()
    {
        var root = Ui.Canvas("Splash", LearningOrder.Splash).Node;
        root.AddBackdrop(Backdrop.Night);
        root.Add(() =>
            new BrindleSplashScreen
            {
                backgroundLogo = AddLogo(root),
                brindleAnimationParent = root.AddLayer("Animation").Node,
                brindleDownloadedVideoParent = root.AddLayer("Video").Node,
                brindleLocalVideoTemplate = new("LocalSplash", Animation),
                brindleDownloadedVideoTemplate = new("VideoBox", VideoBox),
            }
        );
    }

    /// <summary>
    /// The names "Logo" and "Star" make up the path "Logo/Star" that the clip in Animation moves,
    /// so rename them together.
    /// </summary>
    private static Node AddLogo(Node parent)
    {
        var logo = parent.AddBox("Logo").At(0, LogoHeight);
        logo.AddImage("Star", ShellResources.Pictures["Star"].Sprite).At(0, 130);
        logo.AddTitle("Name", "Brindle", 1000, 190).At(0, -90);
        return logo.Node;
    }

    private static Node Animation()
    {
        var root = Ui.Screen("LocalSplash");
        var clip = new MotionClip("SplashAnimation_Stars", Seconds)
            .Scale("Logo/Star", 1, (0.1, 0.85), (0.24, 1.3), (0.4, 1), 1)
            .Turn("Logo/Star", 0, (0.1, 14), (0.26, -14), (0.44, 6), (0.6, 0), 0);
        AddLogo(root);
        foreach (var (i, (x, y, size)) in Stars.Index())
        {
            // Stars lean by their distance from the middle, to opposite sides: x = -760 gives 19,
            // and x = 560 gives -14.
            var star = root.AddImage($"Star{i}", WidgetArt.FullStar, size, size).At(x, y).Turned(-x / 40);
            clip.Scale(star.Name, PoppingAt(0.1 + 0.06 * i)).Sway(star.Name, 14);
        }

        foreach (var (i, (bird, x, height, move)) in Birds.Index())
        {
            // The spot lies half a bird's height below the bird, so scaling the spot makes the
            // bird spring up from below and not swell from its middle.
            var spot = root.AddBox($"Spot{i}").At(x, -530);
            spot.AddMascot(bird.ToString(), bird, height, forever: move).At(0, height / 2);
            clip.Scale(spot.Name, PoppingAt(0.06 + 0.08 * i));
        }

        root.Add(() =>
            new SoundSource
            {
                Clip = LearningSounds.Effect("CompleteUnlock"),
                Volume = 0.6f,
                PlayOnActivate = true,
            }
        );
        root.Add(() => new BrindleSplashAnimation { animator = root.Follows(new StateGraph().State(clip)) });
        return root;
    }

    /// <summary>
    /// The leading 0 held until start keeps the node invisible; then it overshoots to 1.15 and
    /// settles at 1 by start + 0.15.
    /// </summary>
    private static ClipKey[] PoppingAt(double start) => [0, (start, 0), (start + 0.09, 1.15), (start + 0.15, 1), 1];

    private static Node VideoBox()
    {
        var root = Ui.Screen("VideoBox");
        root.Add(() =>
            new BrindleVideoBox
            {
                image = root.Add(() => new UiTexture { Enabled = false }),
                videoPlayer = root.Add<VideoPlayer>(),
                audioSource = root.Add<SoundSource>(),
            }
        );
        return root;
    }
}
