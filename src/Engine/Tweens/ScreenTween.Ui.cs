/*
 * Tweens a rectangle's size and the opacity of groups and elements through Change, with the node
 * as owner, so each starts from the value found when the delay ends.
 */
namespace Marrowvale.Engine.Tweens;

public sealed partial class ScreenTween
{
    public static ScreenTween Resize(UiRect rect, Vec2 to, float seconds) =>
        Change(rect.Node, () => (Vec3)rect.Size, size => rect.Size = size.XY, to, seconds);

    public static ScreenTween Fade(UiGroup group, float to, float seconds) =>
        Change(group.Node, () => group.Alpha, alpha => group.Alpha = alpha, to, seconds);

    public static ScreenTween Fade(UiElement element, float to, float seconds) =>
        Change(element.Node, () => element.Alpha, alpha => element.Alpha = alpha, to, seconds);
}
