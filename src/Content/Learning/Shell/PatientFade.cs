namespace Marrowvale.Content.Learning;

/// <summary>Fades the wait overlay in only when the wait lasts, so that quick requests do not flash the screen.</summary>
public sealed class PatientFade : Component
{
    private const float PatienceSeconds = 0.2f;
    private const float FadeSeconds = 0.25f;

    private bool _hasShown;
    private int? _fade;

    public override void OnActivate()
    {
        var group = Get<UiGroup>()!;

        // The first wait follows the splash, and must hide the game that loads behind it.
        group.Alpha = _hasShown ? 0 : 1;
        _hasShown = true;
        _fade = ScreenTween.Fade(group, 1, FadeSeconds).Delayed(PatienceSeconds).InRealTime().Id;
    }

    public override void OnDeactivate() => ScreenTween.Cancel(_fade);
}
