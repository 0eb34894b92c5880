namespace Marrowvale.Content.Learning;

/// <summary>Makes a picture come softly whenever it is shown.</summary>
public sealed class FadeIn : Component
{
    private const float Seconds = 0.25f;

    public override void OnActivate()
    {
        var picture = Get<UiImage>()!;
        picture.Alpha = 0;
        ScreenTween.Fade(picture, 1, Seconds);
    }
}
