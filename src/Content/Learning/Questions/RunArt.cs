using Brindle.Tween.Utility;
using Marrowvale.Content.Widgets;
using static Brindle.Tween.Utility.PanelTweenBase;

namespace Marrowvale.Content.Learning;

/// <summary>The drawings of a question run, and the ways in which its screens bring them in.</summary>
internal static class RunArt
{
    public static Sprite Of(string drawing, string part) => Art.Sheet("Learning/Questions/" + drawing)[part].Sprite;

    public static Sprite Scenery(string part) => Of("Scenery", part);

    public static Sprite Prop(string part) => Of("Props", part);

    /// <summary>Makes a node play an effect whenever it is shown, and the reverse when it is closed.</summary>
    public static T Enters<T>(this Node node, ShowEffect effect, float seconds, Ease ease, float delay = 0)
        where T : PanelTweenBase, new()
    {
        if (effect == ShowEffect.Alpha)
        {
            node.GetOrAdd<UiGroup>();
        }
        return node.Add(() =>
            new T
            {
                showEffect = effect,
                showOnEnable = true,
                showTime = seconds,
                showDelay = delay,
                enableTweenType = ease,
                disableTweenType = Ease.InQuad,
            }
        );
    }

    public static T Pops<T>(this Node node, float delay = 0)
        where T : PanelTweenBase, new() => node.Enters<T>(ShowEffect.Scale0to1, 0.45f, Ease.OutBack, delay);

    /// <summary>A place for particles, whose sizes are in hundreds of canvas units.</summary>
    public static Node AddEffectSpot(this Entity parent, string name, float x, float y, float scale = 1) =>
        parent.AddBox(name).At(x, y).Node.Set(spot => spot.LocalScale = Vec3.One * 100 * scale);
}
