namespace Marrowvale.Content.Building;

/// <summary>The words for tools that rub or strike, and for what they work on.</summary>
internal static class ToolWords
{
    /// <summary>The group of a striking tool that moves to its target.</summary>
    public const string Aim = "Aim";

    private const PhysicsBodyType Contact = PhysicsBodyType.DynamicInteraction;

    /// <summary>Adds a tool of any class that is heard while it is rubbed on its targets.</summary>
    public static T AddRubbing<T>(this Toy toy, SoundType loop, PhysicsBodyType role = Contact)
        where T : LoopSoundWhileDragging, new() => toy.Body(role).Add(() => new T { m_Sound = loop });

    /// <summary>
    /// Adds a striking tool of any class. Its group "Aim", at the pivot, moves to the target; the group "Swing" in it
    /// falls to the right and strikes with the marker "Point".
    /// </summary>
    /// <param name="toy">The tool.</param>
    /// <param name="stance">Where its pivot is while it works, seen from the target's.</param>
    public static T AddStriking<T, TTarget>(this Toy toy, Vec2 stance)
        where T : UniversalHitTool<TTarget>, new()
        where TTarget : UniversalToolHitTarget =>
        toy.Body(Contact)
            .Add(() =>
                new T
                {
                    m_OffsetTransform = toy[Aim],
                    m_RotorTransform = toy["Swing"],
                    m_HitPosition = toy["Point"],
                    m_Offset = stance,
                }
            );

    /// <summary>A brush makes hair of these colours fly.</summary>
    public static T Sheds<T>(this T thing, params Rgba[] colours)
        where T : Thing => thing.Sheds(DynamicBrushType.Body, colours);

    /// <summary>A brush makes hair fly from one part of an animal, whose other parts keep theirs meanwhile.</summary>
    public static T Sheds<T>(this T thing, DynamicBrushType part, params Rgba[] colours)
        where T : Thing => thing.With(it => it.AddShedding<HorseBrushEffect>(part, colours));

    /// <summary>Adds a coat of any class, and hands over its hair.</summary>
    public static HorseHairController AddShedding<TCoat>(this Thing thing, DynamicBrushType part, params Rgba[] colours)
        where TCoat : HorseBrushEffect, new()
    {
        var hair = thing.Root.Then("Hair");
        hair.Emits(Bits.Blade, Bits.Sparkle)
            .Stream(28)
            .Within(0.25)
            .Upwards((1, 2), 140)
            .Falling(3)
            .Living((0.6, 0.9))
            .Sized((0.18, 0.3))
            .Spinning()
            .Coloured(colours)
            .Off();
        thing.Add(() => new TCoat { m_Type = part });
        if (!thing.HasBody(Contact))
        {
            thing.Body(Contact);
        }

        return hair.Add(() => new HorseHairController { m_Type = part });
    }
}
