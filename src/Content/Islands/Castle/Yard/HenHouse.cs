using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The hen on her little theatre, with its curtains and its chute.</summary>
internal static class HenHouse
{
    private const string Sound = nameof(SoundsFromAnim.PlaySoundFromAnim);

    private static SoundType[] Clucks => [CastleSounds.Floor1.Hen1, CastleSounds.Floor1.Hen2, CastleSounds.Floor1.Hen3];

    public static void Hen(this Floor yard, string at)
    {
        var prop = yard.Prop(CastleYard.Props["Hen"], at)
            .Touchable()
            .Body(PhysicsBodyType.DynamicInteraction)
            .Body(PhysicsBodyType.StaticInteraction);
        prop.Root.Follows(Manners());
        var hen = prop.Add<HatchingHen>();
        hen.m_Hint = prop.AddHint<HatchHint>("HenStatic", HandGesture.Pull, at: "HintSpot");
        hen.m_AnimatorsCurtains = [AddCurtain(prop["LeftCurtain"]), AddCurtain(prop["RightCurtain"])];

        var beak = prop["Head/Mouth"];
        AddVoice(prop);
        AddVoice(beak);
        prop.Add(() =>
            new HatchEmotions
            {
                m_Animation = beak.CanPlay([
                    .. FarmAnimals.Expressions.Select(clip => clip.Name == "Wow" ? clip.Event(0, Sound, 0) : clip),
                ]),
            }
        );
        beak.AddMouth("ChickenEater", drinks: false);

        // A touch lets the child peep behind the curtains.
        var peep = new MotionClip("Peep", 1)
            .ScaleX("LeftCurtain", 1, 0.4, 0.5, 1)
            .ScaleX("RightCurtain", 1, 0.4, 0.5, 1);
        var house = prop.Part("House").SoundsOnTouch(CastleSounds.CurtainsOpen);
        house.Add(() => new ShiverOnTouch { Shiver = prop.Root.CanPlay(peep) });

        var rattle = new MotionClip("Rattle", 0.5f).MoveY("Chute", 0, 0.12, 0, 0.05, 0);
        prop.Part("Chute")
            .SoundsOnTouch(PickSounds.Wood)
            .Add(() => new ShiverOnTouch { Shiver = prop.Root.CanPlay(rattle) });

        prop["Hatcher"].Follows(Rolls());
        prop["Hatcher"].Add(() => new HenHatcher { m_Hen = hen });
    }

    private static void AddVoice(Node node) =>
        node.Add(() => new SoundsFromAnim { m_Sounds = Clucks, m_Position = node });

    private static StateAnimator AddCurtain(Node curtain) =>
        curtain.Follows(
            new StateGraph()
                .State("Shut")
                .OnTrigger(
                    "ToggleCurtains",
                    new MotionClip("Reveal", 1.7f).ScaleX("Cloth", 1, (0.2, 0.15), (0.8, 0.15), 1)
                )
        );

    private static StateGraph Manners()
    {
        var idle = new MotionClip("Idle", 3).Looping().Squash("Body", 1, 1.03, 1).Sway("Head", 4).Sway("Tail", 5);
        var startled = new MotionClip("Startled", 0.7f).MoveY("Body", 0, 0.3, 0, 0.08, 0).Flapping().Event(0, Sound, 1);
        var eager = new MotionClip("Eager", 0.5f).Looping().MoveY("Body", 0.3, 0.38, 0.3).Flapping();
        var hatch = new MotionClip("Hatch", 1.6f)
            .MoveY("Body", 0.35, (0.2, 0.35), (0.3, 0), 0)
            .Squash("Body", 1, (0.25, 1.1), (0.35, 0.8), (0.5, 1.05), (0.62, 0.75), (0.8, 1.15), 1)
            .Turn("Tail", 0, 15, -15, 15, -15, 0)
            .Event(0.35, nameof(HatchingHen.AnimateMouth))
            .Event(0.6, nameof(HatchingHen.PlayCurtainAnimation))
            .Event(0.7, nameof(HatchingHen.RollDownEgg));
        var cluck = new MotionClip("Cluck", 0.8f).Turn("Head", 0, 18, 4, 18, 0).Event(0, Sound, 2);
        return new StateGraph()
            .State(idle)
            .State(eager)
            .Link("Idle", "Eager", When.On("EggOverHen"))
            .Exit("Eager", When.Off("EggOverHen"))
            .OnTrigger("Clicked", startled)
            .OnTrigger("Hatch", hatch)
            .Layer("Voice")
            .State("Quiet")
            .OnTrigger("Cluck", cluck)
            .Layer("Eyes")
            .State("Awake")
            .State(new MotionClip("Blink", 0.18f).Show("Lids"))
            .Exit("Blink", When.Finished, fade: 0);
    }

    private static MotionClip Flapping(this MotionClip clip) => clip.Turn("Wing", 0, -55, 0, -55, 0);

    /// <summary>Each roll ends a little further out, so that a clutch does not hatch on one heap.</summary>
    private static StateGraph Rolls()
    {
        var graph = new StateGraph().State(new MotionClip("Idle"));
        for (var roll = 1; roll <= HatchingHen.RollCount; roll++)
        {
            var x = 1.7 + 0.35 * roll;
            var y = roll % 2 == 0 ? -3.95 : -3.6;
            var clip = new MotionClip($"Roll{roll}", 2.4f)
                .MoveX("", 0, (0.22, 0), (0.45, -1.65), (0.53, -1.8), (0.85, 1.6), x)
                .MoveY("", 0, (0.1, -1.65), (0.22, -1.65), (0.42, -1.85), (0.53, -2.5), (0.85, -3.3), y)
                .Turn("", 0, (0.22, 0), (0.5, 300), -720)
                .Event(0.99, nameof(HenHatcher.HatchEgg));
            graph.OnTrigger($"Move{roll}", clip, fade: 0);
        }
        return graph;
    }
}
