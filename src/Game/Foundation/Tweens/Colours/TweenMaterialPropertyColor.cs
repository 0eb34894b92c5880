/*
 * Begin pairs each property name with a start and an end colour by index, and OnUpdate blends each
 * pair by the factor and writes it to the material.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Changes several named colours of the object's own material together, between 8-bit colours.</summary>
public class TweenMaterialPropertyColor : TweenBetween<Rgba[]>
{
    public string[] m_PropertyName = [];

    public static TweenMaterialPropertyColor Begin(
        Node go,
        string[] propertyName,
        float duration,
        Rgba[] colorFrom,
        Rgba[] colorTo,
        float? delay = null
    )
    {
        var tween = Between<TweenMaterialPropertyColor>(go, duration, colorFrom, colorTo);
        tween.m_PropertyName = propertyName;
        // Without a delay argument the tween keeps the delay it already has.
        tween.delay = delay ?? tween.delay;
        return AtOnce(tween, duration);
    }

    protected override void OnUpdate(float factor, bool isFinished)
    {
        // The names set the count, so from and to each need at least that many colours.
        for (var i = 0; i < m_PropertyName.Length; i++)
        {
            var colour = Rgba.Lerp(TweenColour.InBytes(from[i]), TweenColour.InBytes(to[i]), factor);
            Get<Drawable>()?.OwnMaterial.Set(m_PropertyName[i], colour);
        }
    }
}
