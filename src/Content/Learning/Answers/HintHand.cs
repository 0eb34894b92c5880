using Brindle.Utility;
using Marrowvale.Content.Widgets;

namespace Marrowvale.Content.Learning;

/// <summary>The gloved hand that shows a hesitating child where to touch.</summary>
internal static class HintHand
{
    /// <summary>Adds a hand, faded out at first. Its node is at the tip of the finger.</summary>
    public static BrindleHoverHandHandler AddHintHand(this Entity parent, string name = "HintHand")
    {
        var holder = parent.AddBox(name).Node;
        var hand = holder.AddBox("Hand").Node;
        hand.Add(() => new UiGroup { Alpha = 0 });
        hand.AddImage("Glove", Art.Sheet("Learning/Answers/HintHand")["Glove"].Sprite).At(50, -100).Untouchable();
        return holder.Add(() => new BrindleHoverHandHandler { HandOB = hand });
    }
}
