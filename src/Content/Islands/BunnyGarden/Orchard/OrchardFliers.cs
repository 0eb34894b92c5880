/*
 * Builds the orchard's birds and insects through layers of helpers. Each public method picks a
 * helper, such as Songbird, Master, Chick or Waddler, which adds what that family needs and passes
 * the drawing's name, the clips and the behaviour type down to Animal. Flier wires up the nodes
 * needed in flight, and WithBeak adds the mouth and the call. The behaviour component must exist
 * before its fields are set, so those settings come after Animal has made the toy.
 */
using System.Runtime.CompilerServices;
using Marrowvale.Engine.Audio.Synthesis;
using Marrowvale.Game.Islands.BunnyGarden;
using static Marrowvale.Content.Islands.BunnyGarden.GardenToys;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;
using static Marrowvale.Game.Scene.VikingsChickenType;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The birds and insects that live in the orchard.</summary>
[ToyBox]
internal static class OrchardFliers
{
    /// <summary>
    /// Seconds of one wing beat, slow for the grown birds made by Master and quick for songbirds
    /// and chicks.
    /// </summary>
    private const float SlowBeat = 0.6f;
    private const float QuickBeat = 0.34f;

    // Fliers are shown well in front of what they fly to. A chick is not, or it would hide its mother's face.
    private const float ChickBehind = BeeZigZagPointPlacementModel.InFront - 0.1f;

    private static ArtSheet Sheet => GardenIsland.Sheet("Orchard/Fliers");

    public static Toy OrchardBee() =>
        Flier<BeeBehaviourModel>(nameof(OrchardBee), FlierClips.Bee)
            .With(it => it.Add(() => new CharacterEyes { m_Eyes = it["Eyes"] }))
            .With(it => it.Add<BeeAnimatorSelectificator>())
            .FitsTray();

    public static Toy OrchardButterfly()
    {
        var butterfly = Flier<ButterflyBehaviourModel>(nameof(OrchardButterfly), FlierClips.Butterfly);
        // The order counts, since the meadow sets its colours by index: 0 goes to Fore, 1 to Hind
        // and 2 to Dots.
        foreach (var part in (string[])["Fore", "Hind", "Dots"])
        {
            butterfly.Add(() =>
                new SimpleMultiSpriteColoring { m_SpritesToColor = [butterfly[part].Get<SpriteView>()!] }
            );
        }
        return butterfly;
    }

    public static Toy Bluetit() =>
        Songbird(Whistle([2300, 2700], 0.08).Times(2, 0.14).Then(Whistle([1900, 1700], 0.05).Times(5, 0.07)));

    public static Toy Robin() => Songbird(Whistle([1700, 2400, 1900, 2600, 1800], 0.45).Flutter(14, 0.6));

    public static Toy MotherOwl() => Master<OwlBehaviourModel>(Owl, Flute([390, 420, 360], 0.3).Times(2, 0.42));

    /// <summary>
    /// The type is written in full because Pheasant alone would mean this method, not the imported
    /// enum value.
    /// </summary>
    public static Toy Pheasant() =>
        Master<PheasantBehaviourModel>(
                VikingsChickenType.Pheasant,
                Vowels([420, 560, 400], "oa", 0.16, 0.8).Flutter(40, 0.7).Times(2, 0.22)
            )
            .Touchable()
            .Touchable("Plume");

    public static Toy Macaw() =>
        Master<PorrotBehaviourModel>(Parrot, Vowels([520, 760, 600], "eao", 0.4, 0.7).Flutter(30, 0.6));

    public static Toy Owlet() => Chick<OwlChildBehaviourModel>(Owl, Flute([760, 840, 720], 0.14).Times(2, 0.2));

    public static Toy PheasantChick() => Chick<PheasantChildBehaviourModel>(VikingsChickenType.Pheasant, Peep(1900));

    public static Toy MacawChick() => Chick<PorrotChildBehaviourModel>(Parrot, Peep(1500));

    public static Toy MotherDuck() =>
        Waddler<VikingsChickenBehaaviourModel>(
                nameof(MotherDuck),
                Vowels([300, 340, 250], "wae", 0.17, 0.8).Flutter(50, 0.6).Times(2, 0.24)
            )
            .With(it => it.Get<VikingsChickenBehaaviourModel>().m_Type = Duck);

    public static Toy PondDuckling()
    {
        var duckling = Waddler<DuckSlaveBehaviourModel>(nameof(PondDuckling), Peep(1300));
        duckling.Get<DuckSlaveBehaviourModel>().m_Type = Duck;
        // The duckling's states ask a chick's own animator for their clips.
        duckling.Add(() => new VikingsChickenChildAnimator { m_Animation = duckling.Get<BeeAnimator>().m_Animation });
        // Destroyed only after the new animator has taken over its m_Animation, which could not be
        // read the other way round.
        duckling.Get<BeeAnimator>().DestroyNow();
        return duckling;
    }

    /// <summary>
    /// The chirp rises and then falls part of the way back: Peep(1900) whistles 1900, 2470 and
    /// 2090, three times over.
    /// </summary>
    private static Recipe Peep(double pitch) => Whistle([pitch, pitch * 1.3, pitch * 1.1], 0.09).Times(3, 0.15);

    /// <summary>
    /// CallerMemberName fills in the calling method's name, so Robin looks up the drawing called
    /// Robin. Renaming such a method changes which drawing it asks for.
    /// </summary>
    private static Toy Songbird(Recipe call, [CallerMemberName] string name = "") =>
        Bird<NesterBirdBehaviourModel>(name, FlierClips.Bird(QuickBeat, facesUs: false), "SmallBirdEater", call)
            .With(it => it.Add<NesterSlave>());

    /// <summary>
    /// Only the owl faces us, so its far wing swings between -105 and -25, while that of the others
    /// swings between 130 and 55.
    /// </summary>
    private static Toy Master<T>(VikingsChickenType type, Recipe call, [CallerMemberName] string name = "")
        where T : ComplexBirdBehaviourModel =>
        Bird<T>(name, FlierClips.Bird(SlowBeat, facesUs: type == Owl), EaterOf(type), call)
            .With(it => it.Get<T>().m_Type = type);

    private static Toy Chick<T>(VikingsChickenType type, Recipe call, [CallerMemberName] string name = "")
        where T : ComplexBirdSlaveBehaviourModel =>
        Bird<T>(name, FlierClips.Bird(QuickBeat, facesUs: type == Owl, ChickBehind), EaterOf(type), call)
            .With(it => it.Get<T>().m_Type = type);

    private static string EaterOf(VikingsChickenType type) => type == Parrot ? "ParrotEater" : "SmallBirdEater";

    private static Toy Bird<T>(string name, MotionClip[] clips, string eater, Recipe call)
        where T : LeviathanInertionBehaviourModel => Flier<T>(name, clips).WithBeak(eater, call);

    private static Toy Waddler<T>(string name, Recipe call)
        where T : BehaviourModelBase => Animal<T>(name, FlierClips.Waddler).WithBeak("DuckEater", call);

    /// <summary>
    /// The drawing must hold nodes named Hover and Lean, which the behaviour takes as its model and
    /// rotator. Waddlers skip this, as their behaviour need not be a
    /// LeviathanInertionBehaviourModel.
    /// </summary>
    private static Toy Flier<T>(string name, MotionClip[] clips)
        where T : LeviathanInertionBehaviourModel =>
        Animal<T>(name, clips)
            .With(it => it.Get<T>().m_ModelTransform = it["Hover"])
            .With(it => it.Get<T>().m_RotatorTransform = it["Lean"]);

    private static Toy Animal<T>(string name, MotionClip[] clips)
        where T : BehaviourModelBase =>
        Toy.Of<T>(Sheet[name]).Sounds(PickSounds.Clothes, DropSounds.Clothes).Walks(clips);

    private static Toy WithBeak(this Toy bird, string eater, Recipe call)
    {
        bird["Mouth"].AddMouth(eater, drinks: false).m_EatParticle = SmallCrumbs;
        return bird.Calls(Voice.Critter, call);
    }
}
