/*
 * Builds the lowest floor from two drawings, the quay and the giants' garden that continues it.
 * AddTo sets out the quay itself and leaves the garden to three helpers, for the table, the bath
 * and the stage. The helpers first give a prop its seat, bath or rack and then put somebody or
 * something there, by paths such as "LeftChair/Spot". Those paths must match the names in the
 * drawings.
 */
using Marrowvale.Content.Bathing;
using Marrowvale.Content.Islands.Castle;
using static Marrowvale.Content.Building.EverydayWords;

namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The lowest floor: a fishing quay, the giants' table and bath, and the band's stage.</summary>
internal static class GiantsHarbour
{
    public static void AddTo(Island island)
    {
        var quay = island.AddLanding("Quay", Soundscape.Harbour);
        quay.Prop("Beacon").LightsUp(startsOn: true);
        quay.Prop("Gull").Answers(Hop().Turn("Wing", 0, 60, 0, 60, 0), CallOnTouch.Gull);
        quay.Prop("FishBarrel").Gives(Food.Herring, Food.Salmon).Settles();
        quay.Keg(at: "KegSpot");
        // The mug shares the keg's spot and is only shifted from it, so it moves along if the spot
        // is redrawn.
        quay.Put(Vessels.Mug, at: "KegSpot").Shifted(0.2f, -1.3f);

        quay.Put(People.Rocky, at: "RockySpot");

        var garden = quay.Continue("GiantsGarden");
        garden.Put(People.Jack, at: "JackSpot");
        LayTable(garden);
        RunBath(garden);
        SetStage(garden);
    }

    /// <summary>
    /// The giantess comes after the chairs because she starts out held by the left one. The right
    /// one stays free.
    /// </summary>
    private static void LayTable(Floor garden)
    {
        garden.Prop("LeftChair").Seats(CharacterAnimations.Chair).Jolts(PickSounds.Wood);
        garden.Prop("RightChair").Seats(CharacterAnimations.Chair).Jolts(PickSounds.Wood);
        // The cloth's height starts and ends at 1, so it comes to rest as drawn.
        garden
            .Prop("Table")
            .Answers(new MotionClip("Flap", 0.9f).ScaleY("Cloth", 1, 1.45, 0.8, 1.15, 0.95, 1), PickSounds.Clothes)
            .LetsScroll();
        garden.Put(People.Giantess, at: "LeftChair/Spot").Held();
        garden
            .Prop("Pantry")
            .Gives(
                HarbourToys.GiantDrumstick,
                HarbourToys.GiantStrawberry,
                HarbourToys.GiantSandwich,
                HarbourToys.GiantCake
            )
            .Settles();
        garden
            .Prop("Beanstalk")
            .Grows("Pod", Food.Peas)
            .DropsOnTouch()
            .SoundsOnTouch(PickSounds.Hay)
            .LetsScroll()
            .Stirs(new MotionClip("Sway", 1).Wobble("", 4));
    }

    /// <summary>
    /// The tub must take bathers before the giant is put in, since he starts on the seat under
    /// "Bath". It is also told to fit giants, and the duck has a spot of its own.
    /// </summary>
    private static void RunBath(Floor garden)
    {
        var tub = garden.Prop("Bathtub").Floats(widest: 1.8f).Bathes("Bath", fitsGiants: true);
        tub.Add(() => new EmotionHub { m_Emotion = ExpressionType.Smile });
        tub["Suds"].Bubbles().Stream(3).Within(2.2, 0.1);
        tub.Jolts(CastleSounds.WaterSplash).LetsScroll();
        garden.Put(People.Giant, at: "Bathtub/Bath/Seat").Held();
        garden.Put(HarbourToys.GiantDuck, at: "Bathtub/Spot2").Held();
        // The wheel turns between 0 and -135 degrees, with one squeak for opening and another for
        // closing. The last step tunes the emitter that is already on "Flow"; if there were none,
        // it would fail on null.
        garden
            .Prop("Shower")
            .Runs(Drinks.Water)
            .Toggles(
                new MotionClip("Turn", 0.5f).Turn("Wheel", 0, -135),
                CastleSounds.Floor3.HandleSqueakOpen,
                CastleSounds.Floor3.HandleSqueakClose
            )
            .With(shower =>
                shower["Flow"].Get<ParticleEmitter>()!.Stream(40).Within(0.55, 0).Living(0.85).Sized((0.2, 0.3))
            );
    }

    /// <summary>
    /// The band's tune is split between the speakers, bass on the left and drums on the right.
    /// </summary>
    private static void SetStage(Floor garden)
    {
        garden.Prop("Lights").LightsUp(startsOn: true);
        AddSpeaker(garden.Prop("LeftSpeaker"), RockBand.LoopBass);
        AddSpeaker(garden.Prop("RightSpeaker"), RockBand.LoopDrums);
        HangGuitar(garden, "LeftRack", BandToys.StarGuitar);
        garden.Put(BandToys.Keyboard, at: "InstrumentSpot2").Shifted(-0.2f);
        garden.Put(BandToys.Bongos, at: "InstrumentSpot3").Shifted(0.1f);
        HangGuitar(garden, "RightRack", BandToys.BassGuitar);
    }

    /// <summary>The guitars hang on the wall, above whoever plays on the stage or stands before it.</summary>
    private static void HangGuitar(Floor garden, string rack, Func<Toy> guitar)
    {
        // Each rack accepts both guitars, so they can trade places whichever one hangs there at
        // first. The rack is made a holder before its guitar is put on it.
        garden.Prop(rack).Holds(BandToys.StarGuitar, BandToys.BassGuitar);
        garden.Put(guitar, at: $"{rack}/Spot").Held();
    }

    /// <summary>
    /// The speaker's loop and its notes both go with being held, while a touch makes it hop.
    /// </summary>
    private static void AddSpeaker(Prop speaker, SoundType tune) =>
        speaker.SoundsWhileHeld(tune).EmitsWhileHeld(speaker["Notes"].Music()).Answers(Hop(), DropSounds.Ball);
}
