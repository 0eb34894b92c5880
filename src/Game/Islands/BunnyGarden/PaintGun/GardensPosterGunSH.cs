/*
 * Tints the sprays with the colour of the pot that snaps in, and throws out or destroys the pot
 * that has to make way.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The socket of a gun or a sprayer, from which a pot only comes out when another goes in.</summary>
public class GardensPosterGunSH : ExchangableSnepperHolder
{
    private const string BodyKey = "sprayer";
    private const float SprayAlpha = 0.45f;
    private const float Scatter = 2;
    private const float LowestThrow = 1.5f;

    public ParticleEmitter?[] m_SprayParticles = [];

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.Node.EnableBodies(false, BodyKey);
        snapper.Run<Acrylics>(pot =>
        {
            foreach (var spray in m_SprayParticles.OfType<ParticleEmitter>())
            {
                Misc.SetStartColor(spray, pot.GetColor().WithAlpha(SprayAlpha));
            }
        });
    }

    public override void DropObject(Snapper obj, Snapper newSnapper)
    {
        // A dry pot is destroyed and never reaches the throw below.
        if (obj.Get<Acrylics>() is { IsDry: true } empty)
        {
            empty.DestroyAcrylic();
            return;
        }
        // Undoes what SnapSilent did to these bodies, before the pot flies to a spot up to 2 units
        // to either side and up to 2 above, with a throw height of 1.5 to 2.5.
        obj.Node.EnableBodies(true, BodyKey);
        var target = obj.Node.Position + new Vec3(Rng.Range(-Scatter, Scatter), Rng.Range(0, Scatter));
        ForceState(
            obj,
            PlacementStates.Drop,
            new ObjectDropPlacementModelParams(target, Rng.Range(0f, 1f) + LowestThrow)
        );
    }

    /// <summary>
    /// False for an empty socket as well as for a dry pot, since null never matches the pattern.
    /// </summary>
    public bool CanBeSprayed() => GetAnySnappedSnapper()?.Get<Acrylics>() is { IsDry: false };
}
