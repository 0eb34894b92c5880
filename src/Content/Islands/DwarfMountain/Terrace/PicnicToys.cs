/*
 * Builds toys from the terrace's toy sheet: a picnic box with a holder for food and tableware, and
 * five clouds. Each cloud method hands Puff the name of its drawing, a sound and a function that
 * makes its weather, and Puff does all that the clouds have in common. Three of those functions go
 * through Drifting, while rain and thunder set up their own emitters.
 */
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The picnic box, and the clouds that the bubble machine blows.</summary>
[ToyBox]
internal static class PicnicToys
{
    /// <summary>
    /// Holds the methods and not their toys, so reading it builds no cloud.
    /// </summary>
    internal static Func<Toy>[] Clouds => [RainPuff, RainbowPuff, SnowPuff, ThunderPuff, WindPuff];

    private static ArtSheet Sheet => TerraceWing.ToySheet;

    /// <summary>
    /// The holder takes things by tag, for food, and by name, for the rest. The names are those
    /// that Cookware.ForCups lists with the platter added at the end.
    /// </summary>
    public static Toy PicnicBox() =>
        new Toy(Sheet["PicnicBox"])
            .Sounds(PickSounds.Hay, DropSounds.Wood)
            .With(box =>
                box.AddHolder(
                    () => new PickNickBoxSnapperHolder { m_SnapTransformName = BottomSnapperHolder.BottomMark },
                    new()
                    {
                        m_SnapTags = [FoodParameters.Tag],
                        m_SnapNames = [.. Cookware.ForCups().m_SnapNames, Toys.NameOf(Cookware.Platter)],
                    }
                )
            );

    public static Toy RainPuff() =>
        Puff("RainPuff", MountainSounds.Floor3.CloudRain, sky => sky.Drops().Stream(24).Within(0.6, 0).Living(0.7));

    public static Toy RainbowPuff() =>
        Puff(
            "RainbowPuff",
            MountainSounds.Floor3.CloudRainbow,
            sky => Drifting(sky, Bits.Heart, -90).Coloured(Hues.Party)
        );

    public static Toy SnowPuff() =>
        Puff("SnowPuff", MountainSounds.Floor3.CloudSnow, sky => Drifting(sky, Bits.Snowflake, -90));

    public static Toy ThunderPuff() =>
        Puff(
            "ThunderPuff",
            MountainSounds.Floor3.CloudThunder,
            sky => sky.Sparks().Stream(14).Within(0.4, 0).Towards(-90, (2, 4), 70)
        );

    public static Toy WindPuff() =>
        Puff("WindPuff", MountainSounds.Floor3.CloudWind, sky => Drifting(sky, Bits.Leaf, 0).Coloured(Hues.Foliage));

    /// <summary>
    /// Hearts and snowflakes pass a heading of -90 and leaves pass 0; the rest of the recipe is
    /// shared. It returns the emitter so that a caller can still colour it.
    /// </summary>
    private static ParticleEmitter Drifting(Node sky, Sprite bit, float heading) =>
        sky.Emits(bit)
            .Stream(10)
            .Within(0.6, 0.2)
            .Towards(heading, (1, 1.8), 30)
            .Living((1.2, 1.6))
            .Sized((0.22, 0.38))
            .Swaying(0.08)
            .Spinning(90);

    /// <summary>
    /// The name must be that of a drawing on the sheet, and the drawing needs the parts "Body" and
    /// "Weather".
    /// </summary>
    private static Toy Puff(string name, SoundType sound, Func<Node, ParticleEmitter> weather)
    {
        var toy = Toy.Of<CloudBehaviourModel>(Sheet[name]).Sounds(PickSounds.Clothes, DropSounds.Null);
        // Both clips start and end at a scale of 1, so they loop without a jump. Cloud finds them
        // by name, which is why it is given resting.Name and busy.Name and not strings typed
        // again.
        var resting = new MotionClip("Rest", 2.6f).Looping().Squash("Body", 1, 1.05, 1);
        var busy = new MotionClip("Work", 0.7f).Looping().Squash("Body", 1, 0.88, 1.08, 1);
        toy.Add(() =>
            new Cloud
            {
                m_Animation = toy.Root.Plays(resting, busy),
                m_AnimationIdleName = resting.Name,
                m_AnimationName = busy.Name,
                m_CrossFadeAnimation = true,
                m_CloudSound = sound,
                m_Collider = (PhysicsSingleCircle)toy.AddBodies(PhysicsBodyType.Click)[0],
            }
        );
        // The weather function runs here, once, on the cloud's own node, and the emitter it
        // returns is tied to the cloud being held.
        return toy.EmitsWhileHeld(weather(toy["Weather"]));
    }
}
