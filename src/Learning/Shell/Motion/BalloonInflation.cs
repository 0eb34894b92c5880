namespace Marrowvale.Learning.Shell;

/// <summary>Lets a thing swell and sink slowly for as long as it is shown.</summary>
public sealed class BalloonInflation : Component
{
    private const float FullSize = 1.2f;
    private const float BreathSeconds = 1;

    public override void OnActivate() => BalloonTween();

    public void BalloonTween() => StartRoutine(TweenBalloon());

    private IEnumerator TweenBalloon()
    {
        while (true)
        {
            ScreenTween.Scale(Node, Vec3.One * FullSize, BreathSeconds);
            yield return Wait.Seconds(BreathSeconds);
            ScreenTween.Scale(Node, Vec3.One, BreathSeconds);
            yield return Wait.Seconds(BreathSeconds);
        }
    }
}
