namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The tower answers for what is plugged into a socket, but not for the empty sky above one.</summary>
internal sealed class PluggedTouch : Component
{
    public PhysicsBody Body = null!;
    public SnapperHolder Socket = null!;

    public override void OnFrame() => Body.EnableBy(Socket.GetAnySnappedSnapper() is not null, nameof(PluggedTouch));
}
