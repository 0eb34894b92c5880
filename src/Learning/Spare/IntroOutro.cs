using Marrowvale.Learning.Hub;

namespace Brindle.IntroOutro;

// Pages, rows and panels whose task another has.

/// <summary>The star-banner intro for a wide screen, where the mascot has room to cheer each banner.</summary>
public sealed class IntroScreenLandscape : StarBannerIntro
{
    public static IntroScreenLandscape instance = null!;

    public override void OnCreate() => Claim(ref instance);

    protected override void BannerShown() => Mascots.instance.SetCharecterState(MascotAnimation.well_done);
}

/// <summary>The star-banner intro for a tall screen.</summary>
public sealed class IntroScreenPortrait : StarBannerIntro
{
    public static IntroScreenPortrait instance = null!;

    public override void OnCreate() => Claim(ref instance);
}
