/*
 * Writes a blended volume to the node's SoundSource on each update, and does nothing when there is
 * none.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Fades the object's sound.</summary>
public class TweenAudioVolume : TweenBetween<float>
{
    public static TweenAudioVolume Begin(Node go, float duration, float start, float target, OnFinished? del = null)
    {
        var tween = Between<TweenAudioVolume>(go, duration, start, target);
        // Set after Between, because Begin clears it.
        tween.onFinished = del;
        return AtOnce(tween, duration);
    }

    protected override void OnUpdate(float factor, bool isFinished) =>
        Get<SoundSource>()?.Volume = Maths.Lerp(from, to, factor);
}
