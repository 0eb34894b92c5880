/*
 * Blends the material's alpha between two values, with a finish callback that also disposes of the
 * tween.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Glides the alpha of the object's own material, then removes itself.</summary>
public class TweenSpriteFill : TweenBetween<float>
{
    public static TweenSpriteFill Begin(Node go, float duration, float from, float to, OnFinished? finished)
    {
        var tween = Between<TweenSpriteFill>(go, duration, from, to);
        // The caller's callback runs first, while the tween still exists, and Destroy follows.
        tween.onFinished = () =>
        {
            finished?.Invoke();
            tween.Destroy();
        };
        return AtOnce(tween, duration);
    }

    protected override void OnUpdate(float factor, bool isFinished) =>
        Get<Drawable>()?.OwnMaterial.Set(MaterialKeys.Alpha, Mix(from, to, factor));
}
