/*
 * Builds the looks of garden effects: cut grass, shaken leaves, plants that appear or are
 * destroyed, a camera flash and a bursting balloon. The table gives a recipe for each type, and
 * EffectLibrary runs it on a new root node when the template is built. Recipes with leaves or
 * petals start from Drifting, which returns its emitter so that they can chain their own changes
 * after its defaults.
 */
using static Marrowvale.Content.Effects.Hues;

namespace Marrowvale.Content.Effects;

internal static partial class EffectLibrary
{
    private static Dictionary<ParticleType, Action<Node>> Garden =>
        new()
        {
            [ParticleType.MNT_Lawn_Moving] = fx =>
                fx.Debris(6, [Bits.Blade], Foliage)
                    .Stream(30)
                    .Within(0.4, 0.1)
                    .Upwards((2, 3.6), 100)
                    .Sized((0.24, 0.38)),
            [ParticleType.MNT_Lawn_Rake] = fx =>
                fx.Debris(10, [Bits.Blade, Bits.Leaf], Green, Lime, Gold)
                    .Within(0.5, 0.1)
                    .Upwards((1.5, 2.8), 100)
                    .Falling(6)
                    .Sized((0.24, 0.36)),
            [ParticleType.GARD_FruitAppear] = fx =>
            {
                // Drifting ends with the Foliage greens, so petals need this later Coloured to
                // come out pink and cream.
                Drifting(fx, Bits.Petal, 8).Coloured(Pink, Cream);
                fx.Then("Stars").Stars(7, 0.7, Lemon, Gold).Sized((0.16, 0.32));
            },
            [ParticleType.GARD_GrowableAppear] = fx =>
            {
                fx.Debris(8, [Bits.Crumb], Soil).Upwards((1.5, 3), 110).Living((0.4, 0.55)).Sized((0.1, 0.2));
                // Upwards replaces the Outwards of Drifting, so these leaves leave in a fan of 80
                // degrees and not all round.
                Drifting(fx.Then("Leaves"), Bits.Leaf, 7).Upwards((2.5, 4.5), 80);
                fx.Then("Glitter").Sparkles().Stream(18, 0.5).At(0, 0.5).Upwards((0.6, 1.2));
            },
            [ParticleType.GARD_LeafShake] = fx =>
                Drifting(fx, Bits.Leaf, 10)
                    .Stream(14, 0.5)
                    .Within(1.5, 0.6)
                    .Outwards((0.3, 1.2))
                    .Falling(4)
                    .Living((1.7, 2.4))
                    .Sized((0.3, 0.44))
                    .Swaying(0.22),
            [ParticleType.GARD_PlantDestruct] = fx =>
            {
                fx.Poof(Rgba.Hex("#e4f5c8"), 0.9);
                Drifting(fx.Then("Leaves"), Bits.Leaf, 16).Outwards((2.5, 5.5));
            },
            [ParticleType.GARD_CameraFlash] = fx =>
            {
                // The glow comes first and so lies at the back; Then sets the rays and after them
                // the glint a little nearer to the viewer.
                fx.Flash(Bits.Glow, 3.6, Rgba.White, 0.4);
                fx.Then("Rays").Flash(Bits.Rays, 3, Lemon, 0.4);
                fx.Then("Glint").Flash(Bits.Sparkle, 1.6, Rgba.White, 0.3);
            },
            [ParticleType.GARD_BalloonExplode] = fx =>
            {
                // Outwards takes the place of the upward throw in Debris, but its Falling(12)
                // stays, so the scraps fly to all sides and then drop fast.
                fx.Debris(8, [Bits.Scrap], Red).Outwards((3, 5)).Slowing(2).Sized((0.24, 0.42));
                fx.Then("Ring").Flash(Bits.Ring, 2.2, Cream, 0.25);
                fx.Then("Confetti").Confetti(14, Party).Outwards((2, 5));
            },
        };

    /// <summary>
    /// Needs a node without an emitter of its own, hence the fx.Then("Leaves") where the root is
    /// already taken.
    /// </summary>
    private static ParticleEmitter Drifting(Node fx, Sprite picture, int count) =>
        fx.Emits(picture)
            .Burst(count)
            .Within(0.2)
            .Outwards((1.5, 3))
            .Slowing()
            .Falling(2.5)
            .Living((1, 1.4))
            .Sized((0.22, 0.36))
            .Swaying(0.08)
            .Spinning(140)
            .Solid()
            .Coloured(Foliage);
}
