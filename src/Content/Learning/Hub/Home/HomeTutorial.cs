using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Hub;

namespace Marrowvale.Content.Learning;

/// <summary>The owl's tour: a shade with a hole in it, a bubble, and buttons to go on or to stop.</summary>
internal static class HomeTutorial
{
    // Large enough to cover the screen while the hole waits far above it.
    private const float ShadeSize = 30_000;

    private static readonly string[] Topics = ["Hello", "Games", "Videos", "Play", "Parents", "Balloon"];

    /// <summary>The targets are those of every step but the greeting.</summary>
    public static TutorialManager Add(Node homePanel, UiRect perch, Node[] targets)
    {
        var tutorial = homePanel.Add<TutorialManager>();
        var panel = tutorial.TutPanel = homePanel.AddLayer("Tutorial").Hidden();
        panel.AddBlocker();
        var hole = panel.AddImage("Cutout", WidgetArt.Panel).Untouchable().Set(image => image.BorderScale = 2);
        hole.Node.Add(() => new UiMask { Inverted = true });
        hole.AddImage("Shade").Sized(ShadeSize, ShadeSize).Tinted(Palette.Shade).Untouchable();

        tutorial.Maskcutout = hole.Rect;
        tutorial.TutPoses = [panel.AddBox("Greeting", 300, 340), .. targets.Select(target => target.UiRect)];
        tutorial.PopupTextsStrings = [.. Topics.Select(topic => "Home_Tutorial_" + topic)];
        tutorial.MascotOldPos = perch;
        tutorial.MascotNewPos = panel.AddLayer("MascotPlace");
        tutorial.tutorialBtnSound = LearningSounds.Effect("TutorialButton");
        AddBubble(panel, tutorial);
        panel.AddRoundButton("Next", Icon.Right, Tone.Green, 170).At(285, -475).OnClick(tutorial.OnTutNext);
        panel.AddRoundButton("Close", Icon.Close, Tone.Red, 124).At(-270, -485).OnClick(tutorial.CloseTut);
        return tutorial;
    }

    private static void AddBubble(UiRect panel, TutorialManager tutorial)
    {
        tutorial.PopUp = panel.AddBox("Bubble").At(0, 30);
        // Above and outside its place, it is clear of the owl at each step.
        var bubble = tutorial.PopUp.AddBox("Place", 560, 250).At(-120, 100);
        bubble.AddBubble("Shape", 560, 250).Node.LocalAngles = new(0, 180, 0);
        tutorial.PopUpText = bubble.AddCaption("", 46, 44);
    }
}
