/*
 * Adds a hidden blocker with a looping sea scene and a message card to a layer.
 * BrindleWorkingScreen sits on the layer itself, not on the hidden panel, and gets the empty
 * heading to write its message in.
 */
using Marrowvale.Content.Widgets;

namespace Marrowvale.Content.Learning;

/// <summary>The sailing duck that a child watches while a request is under way.</summary>
internal static class WaitOverlay
{
    /// <summary>
    /// The far wave moves one length and the near wave two (240) per loop, so both end on a whole
    /// wave and the loop joins without a jump.
    /// </summary>
    private const float WaveLength = 120;

    public static void Build(Node layer)
    {
        var panel = layer.AddBlocker("WorkingScreen").Hidden();
        var view = panel.AddLayer("View").Node;
        view.Add<UiGroup>();
        view.Add<PatientFade>();

        AddPicture(view, "Sky", 0, -200);
        AddPicture(view, "FarWave", 0, -170);
        // Sail, duck and hull are children of the boat, so its sway and bob carry them together.
        // The duck is added between the two pictures to sit inside.
        var boat = view.AddBox("Boat").At(0, -170).Node;
        AddPicture(boat, "Sail", 50, 20);
        boat.AddMascot("Duck", Mascot.Duck, 380, forever: "Wave").At(-130, 170);
        AddPicture(boat, "Hull", 0, 0);
        AddPicture(view, "NearWave", 0, -236);
        AddPicture(view, "Shoal", 0, -420);
        view.Plays(
            new MotionClip("Sailing", 2.4f)
                .Looping()
                .Sway("Boat", 3)
                .Bob("Boat", 14)
                .Bob("Shoal", 10)
                .Lagging(0.4)
                .MoveX("FarWave", 0, -WaveLength)
                .Eased(Ease.Linear)
                .MoveX("NearWave", 0, -WaveLength * 2)
                .Eased(Ease.Linear)
        );

        var card = view.AddCard("Card", 860, 150).At(0, -430);
        card.AddSpinner(size: 96).Anchored(Alignment.Left, 96, 6);
        layer.Add(() => new BrindleWorkingScreen { msgText = card.AddHeading("Message", "", 640, 56).At(40, 6) });
    }

    // The picture is placed by its pivot in the drawing.
    private static void AddPicture(Node parent, string name, float x, float y)
    {
        var sprite = ShellResources.Pictures[name].Sprite;
        var rect = parent.AddImage(name, sprite).Rect;
        rect.Pivot = sprite.Pivot;
        rect.AnchoredPosition = new(x, y);
    }
}
