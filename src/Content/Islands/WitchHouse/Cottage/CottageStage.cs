/*
 * Turns three props of the room into a small band: drums and an organ that a figure can sit at,
 * and a stand that takes hand-held toys. Furnish looks the props up by name and hands the two
 * instruments to their own methods. Both go through AddPlayer, which adds the seat with its tune
 * and looping motion and returns it, so that the caller can then fill in the flourishes and
 * whatever else is peculiar to that instrument. Flourish prepares one drum or pipe both for a
 * finger and for the seat's list.
 */
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The house's little stage, with pumpkin drums, a toadstool organ and a hand that holds the microphone.</summary>
internal static class CottageStage
{
    /// <summary>
    /// The length of one drum stroke. The drums loop over one beat (0.5) and the organ over two
    /// (1.0), so two thumps fit one puff and the motions keep step.
    /// </summary>
    private const float Beat = 0.5f;

    public static void Furnish(Floor room)
    {
        AddDrums(room.Prop("Drums"));
        AddOrgan(room.Prop("Organ"));

        var stand = room.Prop("MicStand");
        // Only the names of these toys go to the holder. The microphone has to stay among them, as
        // the stand starts out with it.
        Func<Toy>[] held = [CottageToys.MoonMicrophone, Handhelds.StarWand, Handhelds.Sunflower, Handhelds.Pinwheel];
        stand.AddHolder(
            () =>
                new MicHandSnapperHolder
                {
                    m_SnapTransformName = CharacterTriggerHand.Mark,
                    m_TransformsEnableOnSnap = [stand["Fist"]],
                    m_TransformsDisableOnRelease = [stand["Open"]],
                },
            new() { m_SnapNames = [.. held.Select(Toys.NameOf)] }
        );
        stand.Jolts(PickSounds.Toy);
        room.Put(CottageToys.MoonMicrophone, stand["Spot"]).Held();
    }

    private static void AddDrums(Prop drums)
    {
        // The squash begins and ends at 1, so the loop closes without a jump.
        var thumping = new MotionClip("Play", Beat).Looping().Squash("Kit", 1, 0.97, 1);
        var seat = AddPlayer(drums, Poses.PlayDrum, RockBand.LoopDrums, thumping, pan: -0.3f);
        seat.m_Animations =
        [
            Flourish(drums.Part("Cymbal"), new MotionClip("Crash", 1.4f).Wobble("Body", 22), RockBand.Ride1),
            Flourish(drums.Part("Tom"), Bump(), RockBand.Tam_1),
            Flourish(drums.Part("Pumpkin"), Bump(), RockBand.Kick1),
        ];
        // The names cross over: the left stick goes to the right hand and the right stick to the
        // left, with tilts of 50 and -50 that mirror each other.
        HandOver("LeftStick", BodyPlaces.RightHand, 50);
        HandOver("RightStick", BodyPlaces.LeftHand, -50);

        void HandOver(string stick, string hand, float angle) =>
            drums.Add(() =>
                new DepartObject
                {
                    m_DepartTransform = drums[stick],
                    m_DestinationName = hand,
                    m_DepartRotation = new(0, 0, angle),
                    m_DepartScale = Vec3.One,
                }
            );
    }

    private static void AddOrgan(Prop organ)
    {
        var puffing = new MotionClip("Play", 2 * Beat).Looping().MoveY("Pipes", 0, -0.06, 0);
        var seat = AddPlayer(organ, Poses.PlayKeys, RockBand.LoopKeys, puffing, pan: 0.3f);
        // The position in this list picks the pipe: index 0 goes to "Pipe1", index 2 to "Pipe3".
        // Another note therefore needs another pipe in the drawing. The case is given the same
        // notes.
        SoundType[] notes = [RockBand.Key1, RockBand.Key2, RockBand.Key3];
        seat.m_Animations = [.. notes.Select((note, i) => Flourish(organ.Part($"Pipe{i + 1}"), Bump(), note))];
        // The frog makes way while somebody sits at the organ; otherwise it croaks at a touch.
        seat.m_ObjectsToDisableOnSnap = [organ["Frog"]];
        organ.Part("Case").SoundsOnTouch(notes).Stirs(new MotionClip("Puff", 0.6f).Squash("", 1, 0.92, 1.04, 0.99, 1));
        organ
            .Part("Frog")
            .Answers(
                new MotionClip("Croak", 0.5f).Squash("", 1, 0.75, 1.2, 0.95, 1),
                SoundClip.FromRecipe("Call_OrganFrog", Vowels([210, 150], "oa", 0.18, 0.9).Times(2, 0.24))
            );
    }

    /// <summary>
    /// The stand must have the parts "Beam", "Notes" and "Spot", whichever instrument it is. Both
    /// hands count as busy during play, and the tag limits the seat to figures. The notes start
    /// switched off and are left to the holder.
    /// </summary>
    private static SceneinstrumentSnapperHolder AddPlayer(
        Prop stand,
        string pose,
        string tune,
        MotionClip clip,
        float pan
    ) =>
        stand.AddHolder(
            () =>
                new SceneinstrumentSnapperHolder
                {
                    m_SnapTransformName = Rig.SeatMark,
                    m_Emotion = ExpressionType.Smile,
                    m_LeftHandBusy = true,
                    m_RightHandBusy = true,
                    m_Sound = tune,
                    m_MusicType = InstrumentMusicType.RockBand,
                    m_Panning = pan,
                    m_CompositionAnimation = stand.Root.CanPlay(clip),
                    m_MinTime = 0.8f,
                    m_MaxTime = 2.4f,
                    m_ObjectsToEnableOnSnap = [stand["Beam"]],
                    m_SnapParticles = [stand["Notes"].Music().Off()],
                },
            new DataSnapperHolderAnimation { m_StateName = [pose], m_SnapTags = [Figure.Tag] },
            stand.All("Spot")
        );

    /// <summary>
    /// The early key at 0.2 presses the body to 0.86, then it overshoots to 1.1 and settles at 1,
    /// like something struck. Each call makes a new clip, so no two parts share one.
    /// </summary>
    private static MotionClip Bump() => new MotionClip("Bump", 0.45f).Squash("Body", 1, (0.2, 0.86), 1.1, 1);

    /// <summary>A drum or pipe that joins in by itself, and that a finger can sound too.</summary>
    private static PlayAnimationOnceOnDown Flourish(Thing part, MotionClip clip, SoundType sound) =>
        part.SoundsOnTouch(sound)
            .Add(() => new PlayAnimationOnceOnDown { m_AnimationToPlay = part.Root.CanPlay(clip) });
}
