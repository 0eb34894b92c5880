/*
 * Builds the witch's brooms. Each public method chooses a starting sound, a looping sound, a
 * motion and a trail, and Broom assembles the toy from them. The name of the calling method
 * reaches Broom through CallerMemberName, where it picks the drawing and names the clips, so a
 * renamed method needs its entry in the toy sheet renamed as well. Flying and Strews hold what the
 * motions and most of the trails have in common.
 */
using System.Runtime.CompilerServices;
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Game.Scene.ForestSounds;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The witch's seven brooms, each with its own sound, motion and trail.</summary>
[ToyBox]
internal static class FlyingBrooms
{
    public static Toy TwigBroom() =>
        Broom(Brom_Simple_Start, Brom_Simple_Loop, Flying(0.7f).Sway("Extra", 20), Strews(Bits.Leaf, Hues.Foliage));

    /// <summary>
    /// Writes its own trail in place of Strews, because its puffs swell and are not made to fall or
    /// spin.
    /// </summary>
    public static Toy MotorBroom() =>
        Broom(
            Broom_Harley_Start,
            Broom_Harley_Loop,
            Flying(0.36f).Scale("Extra", 1, 1.12, 1, 1.12, 1),
            trail =>
                trail
                    .Emits(Bits.Puff)
                    .Stream(7)
                    .Outwards((0.2, 0.5))
                    .Living((0.7, 1))
                    .Sized((0.3, 0.5))
                    .Swelling()
                    .Coloured(Hues.Dust)
        );

    public static Toy RocketBroom() =>
        Broom(
            Brom_Rocket_Start,
            Brom_Rocket_Loop,
            Flying(0.4f).ScaleX("Tail", 1.1, 1.35, 1.1),
            Strews(Bits.Star, Hues.Orange, Hues.Gold, Hues.Red)
        );

    /// <summary>The broom hangs from its rotor as steadily as a helicopter.</summary>
    public static Toy RotorBroom() =>
        Broom(Brom_Heli_Start, Brom_Heli_Loop, Flying(0.36f).ScaleX("Extra", 1, -1, 1), Strews(Bits.Swirl, Hues.Ice))
            .With(it => it.Get<BromBehaviourModel>().m_FloatViaCode = false);

    public static Toy StarBroom() =>
        Broom(Brom_Magic_Start, Brom_Magic_Loop, Flying(1.2f).Spin("Extra", -1), Strews(Bits.Sparkle, Hues.Party));

    /// <summary>
    /// The height runs from 1 through zero to -0.8 and back, so the part is seen to flip over and
    /// return in each loop.
    /// </summary>
    public static Toy FeatherBroom() =>
        Broom(
            Brom_Feder_Start,
            Brom_Feder_Loop,
            Flying(0.6f).ScaleY("Extra", 1, -0.8, 1),
            Strews(Bits.Petal, Hues.Pink, Hues.Teal, Hues.Cream)
        );

    /// <summary>
    /// The bell swings out and then hangs still for the last three of the seven steps. The clip
    /// calls UseAudio by name once in each loop, and the sound for that call is set on the finished
    /// toy.
    /// </summary>
    public static Toy CandyBroom() =>
        Broom(
                Brom_XMas_Start,
                Brom_XMas_Loop,
                Flying(2.4f).Turn("Extra", 0, 30, -30, 15, 0, 0, 0, 0).Event(0.1, nameof(BromAnimController.UseAudio)),
                Strews(Bits.Snowflake, Hues.Ice, Hues.Cream)
            )
            .With(it => it.Get<BromAnimController>().m_AudioType = RovidavSounds.BellRing);

    private static MotionClip Flying(float seconds) => new MotionClip("Flying", seconds).Looping().Sway("Tail", 6);

    /// <summary>
    /// Returns a function, not an emitter, because the "Trail" node exists only once Broom has
    /// built the toy.
    /// </summary>
    private static Func<Node, ParticleEmitter> Strews(Sprite bit, params Rgba[] colours) =>
        trail =>
            trail
                .Emits(bit)
                .Stream(12)
                .Within(0.25)
                .Outwards((0.2, 0.7))
                .Falling(1)
                .Living((0.7, 1.1))
                .Sized((0.18, 0.32))
                .Spinning()
                .Coloured(colours);

    private static Toy Broom(
        SoundType start,
        SoundType loop,
        MotionClip flying,
        Func<Node, ParticleEmitter> trail,
        [CallerMemberName] string name = ""
    )
    {
        var broom = Toy.Of<BromBehaviourModel>(ForestWing.ToySheet[name])
            .Sounds(PickSounds.Hay, DropSounds.Wood)
            .Ride<BromSnapperHolder, BromMount>(CharacterAnimations.Chair, loop)
            .FitsTray();
        const string Drawn = "Model/Rotator/Broom";
        broom.Touchable(Drawn);
        Bodies.Polygon(broom[Drawn], broom.Art[Drawn].Outline, PhysicsBodyType.Click, broom);
        var flight = broom.Get<BromBehaviourModel>();
        // Reads the snapper from the flight model, so the Ride call above has to come first.
        broom.Get<BromMount>().m_SnapperHolder = flight.m_Snapper!;
        broom.Add(() =>
            new FlipObjectDragger
            {
                m_Model = broom["Broom"],
                m_Invert = true,
                m_Flip = true,
            }
        );

        // Both clip names begin with the broom's name, and the controller below gets the same name
        // as its prefix. The motion arrives under the name "Flying" and is therefore copied to a
        // new one.
        var player = broom.Root.CanPlay(
            new MotionClip(name + BromAnimController.Passive),
            flying.Copy(name + BromAnimController.Active)
        );
        flight.m_AnimController = broom.Add(() => new BromAnimController { m_Anim = player, m_AnimPrefix = name });
        flight.m_StartFlyAudioType = start;
        flight.m_FlyAudioType = loop;
        // This is the default for all brooms. RotorBroom switches it off again after Broom has
        // returned.
        flight.m_FloatViaCode = true;
        // The trail is handed over switched off, so a broom that nobody rides leaves none.
        flight.m_FlyParticles = [trail(broom["Trail"]).Off()];
        return broom;
    }
}
