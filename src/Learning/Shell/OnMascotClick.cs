namespace Marrowvale.Learning.Shell;

/// <summary>Lets taps beside the mascot's body pass through its picture.</summary>
public sealed class OnMascotClick : Component
{
    private const float BodyAlpha = 0.5f;

    public UiImage? image;

    public override void OnCreate() => image ??= Get<UiImage>();

    public override void OnFirstFrame() => image?.MinimumHitAlpha = BodyAlpha;
}
