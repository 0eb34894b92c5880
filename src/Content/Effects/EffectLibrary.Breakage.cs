/*
 * Builds the looks of things that break, burst or are struck, as a table from particle type to a
 * recipe that fills an empty node. Recipes() joins this table with the others, and Entry wraps a
 * recipe in a template that runs it on a new root node. A recipe puts its first emitter on the
 * root and further ones on children made by Then. Shatter and Crystals hold the patterns that
 * several entries share.
 */
using static Marrowvale.Content.Effects.Hues;

namespace Marrowvale.Content.Effects;

internal static partial class EffectLibrary
{
    private static Sprite[] Rubble => [Bits.Rock, Bits.Chip];

    private static Dictionary<ParticleType, Action<Node>> Breakage =>
        new()
        {
            [ParticleType.RockShards] = fx => Shatter(fx, Dust, 12, Rubble, Stone),
            [ParticleType.MTN_RockShardsTry] = fx =>
                fx.Debris(5, Rubble, Stone).Upwards((1.5, 3), 120).Sized((0.17, 0.28)),
            [ParticleType.RockShardsLine] = fx =>
            {
                fx.Debris(22, Rubble, Stone)
                    .Stream(20, 0.5)
                    .Within(1.8, 0)
                    .Towards(-90, (0.2, 1.5), 60)
                    .Living((0.8, 1.1));
                // Poof lifts its cloud with Falling(-0.8); the 0.5 here overrides that, so the
                // dust sinks along with the shards.
                fx.Then("Dust").Poof(Dust, 0.9).Within(1.8, 0.05).Towards(-90, (0.6, 1.8), 120).Falling(0.5);
            },
            [ParticleType.MNT_Sculpt_Hit] = fx => Shatter(fx, Cream, 9, [Bits.Chip], Dust, Cream),
            [ParticleType.MTN_CrystalMine_Yellow] = fx => Crystals(fx, Gold),
            [ParticleType.MTN_CrystalMine_Blue] = fx => Crystals(fx, Blue),
            [ParticleType.MTN_CrystalMine_Purple] = fx => Crystals(fx, Violet),
            [ParticleType.MNT_IceSplit] = fx =>
                Shatter(fx, Rgba.White, 14, [Bits.Icicle, Bits.Chip, Bits.Snowflake], Ice, Water),
            [ParticleType.MNT_Gold_Hit] = fx =>
            {
                fx.Debris(9, [Bits.Coin], Gold).Upwards((2.8, 4.8), 80).Sized((0.24, 0.34)).Fluttering();
                fx.Then("Glitter").Sparkles().Stream(20, 0.35).At(0, 0.4);
            },
            [ParticleType.MNT_FlowerPotExplode] = fx =>
            {
                Shatter(fx, Dust, 10, [Bits.Chip, Bits.Shell], Clay);
                fx.Then("Soil").Debris(10, [Bits.Crumb], Soil).Sized((0.12, 0.2));
            },
            [ParticleType.SparksHit] = fx =>
            {
                fx.Sparks().Once(18).Upwards((3, 6), 160);
                fx.Then("Glint").Flash(Bits.Sparkle, 1.1, Lemon, 0.2);
            },
            [ParticleType.MNT_CannonSmoke] = fx =>
            {
                // Size 1.7 scales the whole poof: puffs of 1.1 to 1.7 units that leave at 2.7 to
                // 4.8.
                fx.Poof(Stone, 1.7).Living((0.9, 1.4)).Coloured(Stone, Dust);
                fx.Then("Core").Poof(Cream, 1);
                fx.Then("Sparks").Sparks().Once(10).Outwards((4, 7)).Falling(4);
            },
        };

    /// <summary>
    /// The dust goes on the root and the pieces on a child, so code that recolours the effect
    /// reaches the cloud and leaves the pieces alone.
    /// </summary>
    private static void Shatter(Node fx, Rgba dust, int count, Sprite[] pieces, params Rgba[] colours)
    {
        fx.Poof(dust, 0.55);
        fx.Then("Pieces").Debris(count, pieces, colours);
    }

    private static void Crystals(Node fx, Rgba colour)
    {
        fx.Debris(10, [Bits.Gem, Bits.Icicle], colour).Sized((0.24, 0.42));
        fx.Then("Glitter").Sparkles().Stream(24, 0.35).Within(0.7).Coloured(Cream);
    }
}
