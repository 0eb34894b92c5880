/*
 * Builds the playable instruments from the "Hall/Instruments" drawing. Each recipe starts with
 * Drawn and then calls Plays, or PlaysWithStick for those that need a bow or beater, with a
 * BandPart of tune, pose and stereo pan. Tunes with bare names, such as Liutna1, come from the
 * static using of the Floor2 sounds.
 */
using Marrowvale.Game.Islands.Castle;
using static Marrowvale.Game.Scene.CastleSounds.Floor2;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The instruments of the castle's minstrels and of the harbour's rock band.</summary>
[ToyBox]
internal static class BandToys
{
    /// <summary>
    /// This tilt is shared by the lute, the cittern and both guitars, which hang at the chest and
    /// use the same playing pose.
    /// </summary>
    private const float Slung = -71;
    /// <summary>
    /// The xylophone and the wooden bells pass this as their stick's angle, whereas the viol gives
    /// its own, 98.
    /// </summary>
    private const float AlongForearm = 45;

    public static Toy Lute() =>
        Drawn("Lute").Plays(new(Liutna1, Poses.PlayLute, -0.3f), BodyPlaces.Chest, Slung).LiesDown();

    /// <summary>
    /// It differs from the lute in tune and pan: 0.3 against -0.3 puts the two on opposite sides
    /// when they play together.
    /// </summary>
    public static Toy Cittern() =>
        Drawn("Cittern").Plays(new(Liutna2, Poses.PlayLute, 0.3f), BodyPlaces.Chest, Slung).LiesDown();

    public static Toy Viol() =>
        Drawn("Viol").PlaysWithStick(new(Viola, Poses.PlayViol, 0.2f), -42, stickAngle: 98).LiesDown();

    public static Toy Recorder() => Drawn("Recorder").Plays(new(Fleita, Poses.PlayFlute, 0), BodyPlaces.Mouth);

    /// <summary>
    /// The bagpipes, tambourine and keyboard set their own handling sounds after Plays. The other
    /// recipes leave those as Plays or PlaysWithStick made them.
    /// </summary>
    public static Toy Bagpipes() =>
        Drawn("Bagpipes")
            .Plays(new(Dudmaisis, Poses.PlayFlute, -0.2f), BodyPlaces.Chest)
            .Sounds(PickSounds.Clothes, DropSounds.Clothes);

    public static Toy Tambourine() =>
        Drawn("Tambourine")
            .Plays(new(Tamburinas, CharacterAnimations.Tambourine, 0.4f), BodyPlaces.RightHand)
            .Sounds(PickSounds.Shaker, DropSounds.Shaker);

    public static Toy Xylophone() =>
        Drawn("Xylophone").PlaysWithStick(new(Ksilofonas, Poses.PlayDrum, -0.4f), 0, AlongForearm);

    public static Toy WoodenBells() =>
        Drawn("WoodenBells").PlaysWithStick(new(Skrabalas, Poses.PlayDrum, 0.1f), 0, AlongForearm);

    /// <summary>
    /// This one names its own mount type, SheepFife, and its own music type, so it isn't grouped
    /// with the rock band's parts.
    /// </summary>
    public static Toy ShepherdsFife() =>
        Drawn("ShepherdsFife")
            .Plays<SheepFife>(
                new(CastleSounds.Floor1.PiemensDudele, Poses.PlayFlute, 0, InstrumentMusicType.SingleFlute),
                BodyPlaces.Mouth
            )
            .LiesDown();

    public static Toy StarGuitar() =>
        Drawn("StarGuitar").Plays(Rock(RockBand.LoopGuitar2, Poses.PlayLute, 0.2f), BodyPlaces.Chest, Slung).LiesDown();

    public static Toy BassGuitar() =>
        Drawn("BassGuitar").Plays(Rock(RockBand.LoopBass, Poses.PlayLute, -0.1f), BodyPlaces.Chest, Slung).LiesDown();

    public static Toy Bongos() =>
        Drawn("Bongos").Plays(Rock(RockBand.LoopBongos, Poses.PlayDrum, -0.3f), BodyPlaces.Chest);

    public static Toy Keyboard() =>
        Drawn("Keyboard")
            .Plays(Rock(RockBand.LoopKeys, Poses.PlayDrum, 0.3f), BodyPlaces.Chest)
            .Sounds(PickSounds.Plastic, DropSounds.Plastic);

    private static Toy Drawn(string name) => new(Oakhollow.Sheet("Hall/Instruments")[name]);

    /// <summary>
    /// It marks a part as RockBand music, so the four band instruments can't differ in that by
    /// mistake.
    /// </summary>
    private static BandPart Rock(SoundType tune, string pose, float pan) =>
        new(tune, pose, pan, InstrumentMusicType.RockBand);
}
