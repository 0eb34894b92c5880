/*
 * Checks the timing of panel and button tweens by running the inherited TestWorld forward and
 * reading positions and scales between the runs. The panel's effect starts as the component is
 * added, so its node must be laid out before that.
 */
using Brindle.Tween.Utility;
using static Brindle.Tween.Utility.PanelTweenBase;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Marrowvale.Learning.Tests.Questions;

public sealed class PanelTweenTests : TestWorld
{
    [Fact]
    public void A_panel_slides_in_by_its_own_width_and_waits_its_delay_again_before_it_leaves()
    {
        var node = new Node();
        node.UiRect.Size = new(300, 100);
        node.UiRect.AnchoredPosition = new(20, 40);
        var panel = node.Add(() =>
            new TweenPanel
            {
                showEffect = ShowEffect.FromLeft,
                showOnEnable = true,
                showDelay = 1,
            }
        );
        // Out of view means one width to the left: 20 - 300 = -280.
        Assert.Equal(new Vec2(-280, 40), node.UiRect.AnchoredPosition);
        Run(1.5f);
        panel.Close();
        // Close waits the one-second delay again, so after 0.9 s the panel is still in place and
        // only the next 0.5 s takes it out.
        Run(0.9f);
        Assert.Equal(new Vec2(20, 40), node.UiRect.AnchoredPosition);
        Run(0.5f);
        Assert.Equal((new Vec2(-280, 40), true), (node.UiRect.AnchoredPosition, node.IsActive));
    }

    [Fact]
    public void Showing_again_calls_off_a_close_that_would_have_hidden_the_panel()
    {
        var panel = new Node().Add(() =>
            new TweenPanel { showEffect = ShowEffect.Scale0to1, scaleDimension = ScaleDimension.Y }
        );
        panel.CloseDisable();
        Run(0.1f);
        panel.Show();
        // Show starts over from a flat Y at once; the full second that follows would reveal a
        // disabling left over from CloseDisable.
        Assert.Equal(new Vec3(1, 0, 1), panel.Node.LocalScale);
        Run(1);
        Assert.Equal((Vec3.One, true), (panel.Node.LocalScale, panel.Node.IsActive));
    }

    [Fact]
    public void A_button_follows_its_placeholder_after_a_pause_and_keeps_its_speed()
    {
        var place = new Node();
        var button = new Node().Add(() => new TweenButton { dummy = place });
        place.Position = new(1000, 0);
        button.Follow(0);
        Run(1.7f);
        Assert.Equal(300, button.Node.Position.X, 6f);
    }
}
