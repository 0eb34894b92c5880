namespace Brindle.IntroOutro;

/// <summary>The star-banner intro for a tall screen.</summary>
public sealed class IntroScreenPortrait : StarBannerIntro
{
    public static IntroScreenPortrait instance = null!;

    public override void OnCreate() => Claim(ref instance);
}
