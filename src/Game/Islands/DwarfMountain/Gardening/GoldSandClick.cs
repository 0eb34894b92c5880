/*
 * Answers a tap with a sparkle and a random clink, but only where the landing point below the tap
 * has a ground sub-layer.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Gold sand, which sparkles and clinks where it is tapped.</summary>
public class GoldSandClick : InteractableObject
{
    private const float EffectSeconds = 2;

    public SoundType[] m_GoldClickSounds = [];

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        var ground = GravityManager.Instance.GetInitialLandingPoint(
            mousePosition,
            GroundLayers.GroundMask,
            leviathan: false
        );
        if (ground.Collider?.Get<GroundSubLayer>() is not { } sand)
        {
            return;
        }
        // Falls back on the sand itself if it has no hub or the hub offers no layer. Only the
        // layer's Z is used; the sparkle keeps the tap's X and Y.
        var layer = sand.GetHub()?.GetPossibleDownTownLayers(sand).FirstOrDefault() ?? sand;
        ParticleManager.CreateEffect(
            ParticleType.MNT_Gold_Hit,
            mousePosition.WithZ(layer.Node.Position.Z),
            EffectSeconds
        );
        Node.PlaySound(m_GoldClickSounds[Rng.Range(0, m_GoldClickSounds.Length)]);
    }
}
