namespace Marrowvale.Game.Foundation;

/// <summary>Widens or narrows the area that the object's particles start in.</summary>
public class TweenParticleShapeRadius : TweenBetween<float>
{
    public static TweenParticleShapeRadius Begin(Node go, float duration, float start, float target) =>
        AtOnce(Between<TweenParticleShapeRadius>(go, duration, start, target), duration);

    protected override void OnUpdate(float factor, bool isFinished) =>
        Get<ParticleEmitter>()?.ShapeRadius = Maths.Lerp(from, to, factor);
}
