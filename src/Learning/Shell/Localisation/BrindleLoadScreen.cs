namespace Marrowvale.Learning.Shell;

/// <summary>Holds the template of a loading bar for whoever wants one.</summary>
public sealed class BrindleLoadScreen : Component
{
    public static BrindleLoadScreen Instance = null!;

    public Template? LoadingBar;

    public override void OnCreate() => Instance = Instance.OrNull() ?? this;
}
