/*
 * Builds the gate that a grown-up passes by setting two sliders. The root holds the shade and the
 * lock utility, and the card holds BrindleParentalLock, whose fields are filled with the labels,
 * trees and sliders made here. When a slider moves, AddTree's handlers write the number on the
 * sign and pass the slider to the gate's method for that tree.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Sdk;
using static Brindle.Tween.Utility.PanelTweenBase;
using static Marrowvale.Content.Learning.AccountParts;

namespace Marrowvale.Content.Learning;

/// <summary>The grown-ups gate: an orchard with two trees, each grown by the slider beside it.</summary>
internal static class GatePanel
{
    private const float GroundY = -340;
    private const float TreeHeight = 560;

    public static Node Build()
    {
        var root = Ui.Canvas("Gate", LearningOrder.Gate).Node;
        root.AddShade();
        var card = root.AddCard("Card", 1700, 1020).At(0, -24);
        root.Add(() => new BrindleParentalLockUtility { ChildObject = card.Node });
        card.Node.Add<UiGroup>();
        card.Node.Add(() =>
            new TweenPanel
            {
                showEffect = ShowEffect.Scale0to1,
                showOnEnable = true,
                enableTweenType = Ease.OutBack,
                enableWithAlpha = true,
                disableWithAlpha = true,
                closeTime = 0.2f,
            }
        );

        var gate = card.Node.Add<BrindleParentalLock>();
        card.AddImage("Orchard", Pictures["Orchard"].Sprite).At(0, -96);
        card.AddRibbon("Title", Key("Account_Gate_Title"), 1000).Anchored(Alignment.Top, 0, -16);
        gate.lockedText = card.AddLabel("Instruction", "", 1500, 140, 48).At(0, 345);
        // This text stands exactly where the instruction does, so the two would overlap if both
        // were shown.
        gate.builtInText = card.AddLabel("BuiltIn", Key("Account_Gate_BuiltIn"), 1500, 140, 48).At(0, 345).Node;
        (gate.tree1, gate._slider1) = AddTree(card, "AppleTree", -1, Tone.Red, gate.OnTree1ValueChange);
        (gate.tree2, gate._slider2) = AddTree(card, "PearTree", 1, Tone.Orange, gate.OnTree2ValueChange);
        gate.closeButton = card.AddRoundButton("Close", Icon.Close, Tone.Red, 136)
            .Anchored(Alignment.TopRight, -30, -30)
            .OnClick(() => gate.OnClickClose(true));

        // The blocker is added after the rest of the card, so that it lies over the sliders and
        // the close button once it is shown. The negative margin carries it 200 beyond the card's
        // edges, and the badge, being its child, appears along with it.
        gate.TouchBlocker = card.AddBlocker().Stretched(-200).Hidden().Node;
        gate.TouchBlocker.AddBadge("Passed", Icon.Unlock, Tone.Green, 240).At(0, -60).PoppingIn();
        return root;
    }

    /// <summary>
    /// The side mirrors the layout. With -1 the tree stands at -290, its sign at -530 and its
    /// slider at -700, and with 1 they stand at the same distances on the right.
    /// </summary>
    private static (Node, UiSlider) AddTree(UiImage card, string name, int side, Tone tone, Action<UiSlider> changed)
    {
        var tree = card.AddBox(name).At(side * 290, GroundY);
        // The box has its origin on the ground line. The picture's centre is 560 / 2 - 20 = 260
        // above it, which leaves the foot 20 below the line, so scaling the box makes the tree
        // grow upwards from the ground.
        tree.AddImage("Art", Pictures[name].Sprite, 480, TreeHeight).At(0, TreeHeight / 2 - 20).Untouchable();

        var sign = card.AddImage($"{name}Sign", Pictures["Sign"].Sprite).At(side * 530, GroundY - 6);
        var reading = sign.AddLabel("Height", "", 140, 84, 60).Bolded().At(0, 28);

        var slider = card.AddSlider($"{name}Slider", 690, 0, 100, tone, vertical: true).At(side * 700, -90);
        // Whole steps keep the number on the sign equal to the value that the gate receives.
        slider.WholeNumbers = true;
        slider.Changed.Bind(height => reading.Text = height.AsText());
        slider.Changed.Bind(_ => changed(slider));
        return (tree.Node, slider);
    }
}
