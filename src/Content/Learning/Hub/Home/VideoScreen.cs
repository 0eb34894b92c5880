/*
 * Builds the video layer and fills the fields of its VideoPlayerController, whose methods the two
 * buttons call.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Hub;

namespace Marrowvale.Content.Learning;

/// <summary>The screen that a video fills, with its title and two buttons.</summary>
internal static class VideoScreen
{
    public static void Add(Node parent)
    {
        var root = parent.AddLayer("VideoPlayer").Node;
        var player = root.Add<VideoPlayerController>();
        player.videoPlayersHolder = new("Players", root);
        player.videoTexture = new(1, 1);

        // Only this child is hidden; the root stays active, and with it the controller that has to
        // show the screen.
        var screen = player.VideoPlayerContent = root.AddShade("Screen").Tinted(Palette.Ink).Hidden().Node;
        player.image = screen.AddLayer("Picture").Node.Add<UiTexture>();

        var controls = player.VideoUI = screen.AddLayer("Controls").Node;
        controls.AddBackButton().OnClick(player.backBtn);
        player.VideoTitle = controls
            .AddTitle("Title", "", 340, 60)
            .Aligned(Alignment.Left)
            .Pin(Alignment.TopLeft, 200, 60);

        var pause = controls.AddRoundButton("Pause", Icon.Pause, Tone.Green, 170).Pin(Alignment.BottomLeft, 30, 30);
        // The controller gets the button's icon image and both sprites, so one button can show
        // either state, while each press calls Pause.
        player.VideoButton = pause.OnClick(player.Pause).IconImage;
        player.PlayBtn = WidgetArt.Of(Icon.Play);
        player.PauseBtn = WidgetArt.Of(Icon.Pause);
    }
}
