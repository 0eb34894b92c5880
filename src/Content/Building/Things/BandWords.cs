using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Building;

/// <summary>The words for instruments, and for other things whose parts move onto a performer.</summary>
internal static class BandWords
{
    /// <summary>The music box accepts toys with this tag.</summary>
    public const string InstrumentTag = "Instrument";

    private const string Body = "Body";

    /// <summary>
    /// A person who is given the toy strikes the pose and plays the tune, with its part "Body" at a place of theirs.
    /// </summary>
    public static Toy Plays(this Toy toy, BandPart part, string place, float angle = 0) =>
        toy.Plays<InstrumentAM>(part, place, angle);

    /// <summary>A person plays the toy by a mount of any class.</summary>
    public static Toy Plays<TMount>(this Toy toy, BandPart part, string place, float angle = 0)
        where TMount : InstrumentAM, new() => toy.Instrument(part, () => new TMount()).Departs(Body, place, angle);

    /// <summary>A person plays the toy on the chest, while the right hand takes its hidden part "Stick".</summary>
    public static Toy PlaysWithStick(this Toy toy, BandPart part, float angle, float stickAngle) =>
        toy.Instrument(part, () => new InstrumentWithStickAM { m_Stick = toy["Stick"] })
            .Departs(Body, BodyPlaces.Chest, angle)
            .Departs("Stick", BodyPlaces.RightHand, stickAngle);

    /// <summary>A two-handed toy with a mount of any class.</summary>
    public static Toy Performed<TMount>(this Toy toy, Func<TMount> make)
        where TMount : BodyMount
    {
        // The parts of a toy that is taken from a performer fly back together under the finger.
        toy.Object.m_CentriseOnPick = true;
        toy.Object.m_PiskOffset = toy.Art.Bounds.Center;
        return toy.Worn(make, CharacterTriggerBody.Mark).FitsTray();
    }

    /// <summary>
    /// A part goes to a place on the performer by its pivot. The part is touched there by its marker "Grip" or, if
    /// it is the "Body", by the toy's own shape.
    /// </summary>
    public static Toy Departs(this Toy toy, string name, string place, float angle = 0, Vec2 onGiant = default)
    {
        var art = toy.Art[name];
        toy.Add(() =>
            new DepartObject
            {
                m_DepartTransform = toy[name],
                m_DestinationName = place,
                m_DepartRotation = new(0, 0, angle),
                m_DepartScale = Vec3.One,
                m_DepartPositionForGiant = onGiant,
            }
        );

        if ((name == Body ? toy.Art["Touch"] : art.Find("Grip")) is { } shape)
        {
            var at = toy[name].MarkAt("Shape", toy.NodeOf(shape).Position);
            Bodies.Shaped(at, shape, PhysicsBodyType.Click, toy);
        }
        return toy;
    }

    private static Toy Instrument<TMount>(this Toy toy, BandPart part, Func<TMount> make)
        where TMount : InstrumentAM
    {
        toy.Root.MarkAt(MusicBoxSnapperHolder.Mark, toy.Root.Position);
        return toy.Tagged(InstrumentTag)
            .Sounds(PickSounds.Wood, DropSounds.Wood)
            .Performed(() =>
            {
                var mount = make();
                (mount.m_Sound, mount.m_AnimationStateName, mount.m_Panning, mount.m_MusicType) = part;
                mount.m_Effect = ParticleType.Notes;
                return mount;
            });
    }
}

/// <summary>An instrument's tune and place in its band, and its player's pose.</summary>
internal sealed record BandPart(
    SoundType Tune,
    string Pose,
    float Pan,
    InstrumentMusicType Band = InstrumentMusicType.MedievalOrchestra
);
