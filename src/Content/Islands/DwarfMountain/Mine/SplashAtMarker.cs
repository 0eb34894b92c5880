namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>Wherever the finger is, what is inside splashes at its surface.</summary>
internal sealed class SplashAtMarker : FireParticlesOnClick
{
    public Node Marker = null!;

    public override void ActionDown(Vec3 mousePosition, int index) => base.ActionDown(Marker.Position, index);
}
