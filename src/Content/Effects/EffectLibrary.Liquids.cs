/*
 * Builds the looks of water, lava, foam, paint and dirt, and of the splashes that take the width
 * of what fell in. Plunge makes a splash with a ripple, Landing fits that splash to a width, and
 * both return the node so that Embers can add heat and smoke on top. FitsWidth attaches the
 * component that does the fitting, and LowCloud gives the flat cloud that several width effects
 * use. These helpers read the emitter on the node, so the one that creates it must run first.
 */
using static Marrowvale.Content.Effects.Hues;

namespace Marrowvale.Content.Effects;

internal static partial class EffectLibrary
{
    private static Dictionary<ParticleType, Action<Node>> Liquids =>
        new()
        {
            [ParticleType.WaterSplashEffect] = fx => Plunge(fx, Water),
            [ParticleType.FRS_WaterSplashForSnap] = fx =>
            {
                // Speeds of 2 to 3.4 against Falling(11) lift the drops 0.18 to 0.53 units at
                // most, about half the height of a plain Splash.
                fx.Splash(Water, 12).Upwards((2, 3.4), 80);
                fx.Then("Bubbles").Bubbles().Stream(10, 0.5);
            },
            [ParticleType.MNT_LavaSplashEffect] = fx => Embers(Plunge(fx, Orange)),
            [ParticleType.WaterFlowEffect] = fx => fx.Pour(),
            // A drip lives 0.3 s for each unit that it has to fall.
            [ParticleType.WetParticle] = fx =>
                fx.Drops().Stream(6).Towards(-90, 2.4).Falling(4).Within(0.3, 0.05).Sized((0.11, 0.17)),
            [ParticleType.GUIWaterEffect] = fx =>
                fx.Splash(Water, 10).Upwards((1.6, 3), 110).Sized((0.22, 0.32)).Carried(),
            [ParticleType.FoamParticles] = fx => fx.Bubbles().Stream(12).Within(0.5, 0.6),
            [ParticleType.FoamParticlesAdditive] = fx =>
                fx.Bubbles().Stream(12).Within(0.5, 0.6).Glowing().Coloured(Water, Pink, Violet),
            [ParticleType.GARD_AcrylicsHit] = fx =>
            {
                fx.Emits(Bits.Splat).Burst(1).Living(0.45).Sized(1.1).Spinning(0).Coloured(Pink);
                fx.Then("Drops").Splash(Pink, 12).Outwards((2, 4)).Within(0.15).Living((0.35, 0.55));
            },

            // These splashes are as wide as whatever fell in.
            [ParticleType.FRS_WaterSplashEffectWidth] = fx => Landing(fx, Water),
            [ParticleType.DRG_WaterSplash2_Width] = fx => Landing(fx, Teal),
            [ParticleType.FRS_LavaSplashEffectWidth] = fx => Embers(Landing(fx, Orange)),
            [ParticleType.FRS_DirtPoolSplashEffectWidth] = fx => Landing(fx, Soil),
            [ParticleType.FRS_DirtSplashEffectWidth] = fx =>
            {
                FitsWidth(fx.Debris(14, [Bits.Crumb], Sand).Sized((0.08, 0.16)).Within(0.4, 0).Falling(8));
                // Sized runs before FitsWidth is called, and keepsLook stops the width from taking
                // over these sizes.
                FitsWidth(LowCloud(fx.Then("Dust"), Dust).Sized((0.4, 0.6)), keepsLook: true);
            },
            [ParticleType.MNT_Gold_Hit_Width] = fx =>
            {
                FitsWidth(fx.Debris(14, [Bits.Coin], Gold).Within(0.4, 0).Falling(8).Fluttering());
                // The glitter does not go through FitsWidth, so it covers the same area whatever
                // the width.
                fx.Then("Glitter").Sparkles().Stream(20, 0.4).At(0, 0.3).Within(0.7, 0.5);
            },
            [ParticleType.DRG_CloudSplashEffect1_Width] = fx => FitsWidth(LowCloud(fx, Rgba.White), keepsLook: true),
            [ParticleType.DRG_CloudSplashEffect2_Width] = fx =>
                FitsWidth(LowCloud(fx, Rgba.Hex("#ffe0ee")), keepsLook: true),
            [ParticleType.DRG_CloudSplashEffect3_Width] = fx =>
                FitsWidth(LowCloud(fx, Rgba.Hex("#ddd8ff")), keepsLook: true),
        };

    private static Node Plunge(Node fx, Rgba colour)
    {
        fx.Splash(colour);
        fx.Then("Ripple").Flash(Bits.Ripple, 2, colour, 0.6).Burst(1, at: 0.2);
        return fx;
    }

    /// <summary>
    /// Expects an empty node, because Plunge puts the splash on it and Get then fetches that same
    /// emitter.
    /// </summary>
    private static Node Landing(Node fx, Rgba colour)
    {
        Plunge(fx, colour);
        FitsWidth(fx.Get<ParticleEmitter>()!.Falling(8));
        // Runs after Plunge so that the ripple is there to be found. Smoke that Embers adds later
        // comes after this loop and gets no ParticleWidthWithColor.
        foreach (var emitter in fx.GetAllBelow<ParticleEmitter>())
        {
            emitter.Node.Add(() => new ParticleWidthWithColor { m_Particles = emitter });
        }
        return fx;
    }

    /// <summary>
    /// Needs a node that already has an emitter, as from Plunge or Landing; on an empty one Get
    /// would return null and Turning would throw.
    /// </summary>
    private static void Embers(Node fx)
    {
        fx.Get<ParticleEmitter>()!.Turning(Rgba.White, Rgba.White, Red);
        fx.Then("Smoke")
            .Steam()
            .Stream(10, 0.4)
            .At(0, 0.6)
            .Within(0.5, 0.3)
            .Living((0.8, 1.2))
            .Coloured(Dust.WithAlpha(0.6f));
    }

    /// <summary>
    /// Upwards with a spread of 170 degrees replaces the full ring of Poof, so the cloud spreads
    /// sideways and hardly any of it goes below the surface.
    /// </summary>
    private static ParticleEmitter LowCloud(Node fx, Rgba colour) =>
        fx.Poof(colour, 0.8).Within(0.5, 0.1).Upwards((1, 2.2), 170);

    private static void FitsWidth(ParticleEmitter emitter, bool keepsLook = false) =>
        emitter.Node.Add<ParticleWidthByObjectBottom>(fit =>
        {
            fit.m_Particles = emitter;
            // With keepsLook the emitter's own size and speed stay in force. Otherwise the curve
            // below scales the particle over its life: 0.6 at birth, 1.5 at 15%, 1.3 at 70% and
            // 0.4 at the end.
            if (keepsLook)
            {
                fit.m_ControllSize = false;
                fit.m_ControllSpeed = false;
                fit.m_EmissionMultiplicator = 5;
            }
            else
            {
                // The sizes that a width gives are on the small side for outlined pictures.
                emitter.SizeOverLife = Curve.Eased((0, 0.6f), (0.15f, 1.5f), (0.7f, 1.3f), (1, 0.4f));
            }
        });
}
