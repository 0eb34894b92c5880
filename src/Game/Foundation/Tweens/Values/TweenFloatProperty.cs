/*
 * Writes a blended number to one named property of the Drawable's own material, and skips the
 * write when the node has no Drawable.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Glides a named number of the object's own material.</summary>
public class TweenFloatProperty : TweenBetween<float>
{
    public string m_PropertyName = "";

    public static TweenFloatProperty Begin(
        Node go,
        string propertyName,
        float duration,
        float from,
        float to,
        float? delay = null
    )
    {
        var tween = Between<TweenFloatProperty>(go, duration, from, to);
        // The name must be in place before AtOnce, which may write the property immediately.
        tween.m_PropertyName = propertyName;
        tween.delay = delay ?? tween.delay;
        return AtOnce(tween, duration);
    }

    protected override void OnUpdate(float factor, bool isFinished) =>
        Get<Drawable>()?.OwnMaterial.Set(m_PropertyName, Maths.Lerp(from, to, factor));
}
