namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>Lets a body above a socket be touched only while something is plugged in there.</summary>
internal sealed class PluggedTouch : Component
{
    public PhysicsBody Body = null!;
    public SnapperHolder Socket = null!;

    public override void OnFrame() => Body.EnableBy(Socket.GetAnySnappedSnapper() is not null, nameof(PluggedTouch));
}
