/*
 * Builds the glade's two fairies and a nodding flower with a face. Both fairies come from one
 * drawing through Fairy, and differ only in the colours of the sheet and the pitch of the voice.
 * FairyTag ties them to the flower in FairyGlade, whose holder lists that tag.
 */
using static Marrowvale.Content.Islands.WitchHouse.ForestWing;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The flower fairies, and a flower that is alive itself.</summary>
[ToyBox]
internal static class ForestFolk
{
    public const string FairyTag = "FlowerFairy";

    public static Toy RoseFairy() => Fairy(ToySheet, pitch: 620);

    /// <summary>
    /// Each pair names a colour in the drawing and its replacement, so the first of a pair must
    /// match the sheet exactly: pink "#ff7fb0" turns into blue "#6fa8ff".
    /// </summary>
    public static Toy BluebellFairy() =>
        Fairy(
            ToySheet.Recoloured(
                ("#ff7fb0", "#6fa8ff"),
                ("#a83a6c", "#3f4fa8"),
                ("#ffc84a", "#5a3f78"),
                ("#b9821e", "#3b2f4a"),
                ("#f7c49c", "#c98a5c"),
                ("#b9744a", "#84502f")
            ),
            pitch: 540
        );

    public static Toy GigglingFlower()
    {
        var flower = new Toy(ToySheet["GigglingFlower"]).Sounds(PickSounds.Clay, DropSounds.Clay).Snaps().OnPalm();
        FarmAnimals.AddFace<CharacterEmotions>(flower.Voiced<Toy, CharacterBase>(Voice.Critter), "FlowersEater");
        flower.Add<ObjectDragger>();
        var nod = new MotionClip("Nod", 2.6f).Looping().Sway("Stalk", 7).Sway("Head", 10).Lagging(0.15);
        // The name is read from the clip itself, so the component and the playing clip cannot
        // drift apart.
        flower.Add(() =>
            new MagicFlowerSelectificator { m_Animation = flower.Root.Plays(nod), m_AnimationName = nod.Name }
        );
        return flower;
    }

    private static Toy Fairy(ArtSheet sheet, double pitch)
    {
        var fairy = Toy.Of<LeviathandCharacterBehaviourModel>(sheet["Fairy"])
            .Tagged(FairyTag)
            .Touchable("Model/Lean/Touch")
            .Sounds(CastleSounds.MagicDust, DropSounds.Clothes)
            .Voiced<Toy, CharacterBase>(Voice.Girl with { Pitch = pitch, Pace = 1.3 })
            .Snaps();
        var flight = fairy.Get<LeviathandCharacterBehaviourModel>();
        // "Lean" lies below "Model" in the drawing, so the lean is added to whatever the model
        // does.
        flight.m_ModelTransform = fairy["Model"];
        flight.m_RotatorTransform = fairy["Lean"];
        FarmAnimals.AddFace<CharacterEmotions>(fairy, "FairyEater");
        fairy.Add<ObjectDragger>();
        fairy.Add<PrimitiveCharacterBehaviourDecision>();

        // Each wing narrows twice in a loop of 0.8 seconds and ends at the width where it began,
        // so the loop shows no jump.
        var flutter = new MotionClip("Flutter", 0.8f)
            .Looping()
            .ScaleX("LeftWing", 1, 0.55, 1, 0.55, 1)
            .ScaleX("RightWing", 1, 0.55, 1, 0.55, 1)
            .Sway("Legs", 6);
        return fairy.Moves(flutter).EmitsWhileHeld(fairy["Dust"].Sparkles().Stream(22).Within(0.3).Falling(1.5));
    }
}
