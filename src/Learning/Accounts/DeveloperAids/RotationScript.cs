namespace Marrowvale.Learning.Accounts;

/// <summary>Asks for one screen orientation when its scene starts.</summary>
public sealed class RotationScript : Component
{
    public bool isPortrait;

    public override void OnFirstFrame() => Device.WantsPortrait = isPortrait;
}
