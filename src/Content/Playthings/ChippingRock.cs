namespace Marrowvale.Content.Playthings;

/// <summary>A rock that rings, shudders and throws chips at every blow of a pick.</summary>
internal sealed class ChippingRock : UniversalToolHitTarget
{
    private static readonly string[] Rings =
    [
        CastleSounds.Floor1.Kirtiklis1,
        CastleSounds.Floor1.Kirtiklis2,
        CastleSounds.Floor1.Kirtiklis3,
    ];

    public ClipPlayer Shudder = null!;

    public override void Hit(Vec3 position)
    {
        Shudder.Play();
        Node.PlaySound(Rng.Pick(Rings));
        ParticleManager.CreateEffect(ParticleType.MTN_RockShardsTry, position + Vec3.Back, destroy: 2);
    }
}
