using static Marrowvale.Game.Characters.ExpressionType;

namespace Marrowvale.Game.Tests.Characters;

public class FaceTests
{
    private static ClipPlayer Mouth(Node parent) =>
        new Node("Mouth", parent).CanPlay([
            .. ((string[])["Neutral", "Smile", "Laugh", "Mad", "Eat"]).Select(name =>
                new MotionClip(name, 1).Looping()
            ),
        ]);

    private static CharacterEmotions Face(Node node) =>
        node.Add(() => new CharacterEmotions { m_Animation = Mouth(node) });

    private static string Shown(ClipPlayer? mouth) => mouth!.Playbacks.Single(playback => playback.Enabled).Name;

    [Fact]
    public void A_sounded_expression_passes_and_is_not_repeated_for_ten_seconds()
    {
        using var world = new TestWorld();
        var face = Face(new Node());
        Assert.Equal(1, face.PlayExpression(Laugh));
        world.Run(5);
        Assert.Equal((0, "Neutral"), (face.PlayExpression(Laugh), Shown(face.m_Animation)));
        Assert.Equal(1, face.PlayExpression(Laugh, silent: true));
        world.Run(6);
        Assert.Equal(1, face.PlayExpression(Laugh));

        face.PlayExpression(Eat, loop: true);
        world.Run(3);
        Assert.Equal("Eat", Shown(face.m_Animation));
        Assert.Equal((1, "Mad"), (face.PlayExpression(Mad_NoSound), Shown(face.m_Animation)));
        Assert.Equal(0, face.PlayExpression(Wow));
    }

    [Fact]
    public void A_character_that_becomes_busy_drops_its_delayed_expression()
    {
        using var world = new TestWorld();
        var face = Face(new Node());
        face.Node.Add<PrimitiveCharacterBehaviourDecision>();
        face.PlayExpressionDelayed(Smile, 0.3f);
        face.Decide<EmoteDecisionType>(true);
        world.Run(0.5f);
        Assert.Equal((0, "Neutral"), (face.PlayExpression(Laugh), Shown(face.m_Animation)));
        Assert.Equal(1, face.Play(Laugh));
    }

    [Fact]
    public void A_resting_character_takes_the_mood_of_the_outermost_place()
    {
        using var island = new Sandbox(_ => Sandbox.AddToy<CharacterBehaviourModel>("Elf", elf => Face(elf)));
        Sandbox.Things.Add(() => new EmotionHub { m_Emotion = Smile });
        var corner = new Node("Corner", Sandbox.Things);
        corner.Add(() => new EmotionHub { m_Emotion = Mad });
        var elf = island.Put("Elf%1", Vec3.Zero, corner);
        Assert.Equal("Smile", Shown(elf.GetBelow<ClipPlayer>()));

        island.Carry(elf, to: new(2, 2));
        Assert.Equal("Neutral", Shown(elf.GetBelow<ClipPlayer>()));
    }

    [Fact]
    public void A_mood_comes_back_even_while_its_voice_rests()
    {
        using var world = new TestWorld();
        var face = Face(new Node());
        face.SetDefaultEmotion(Smile);
        foreach (var _ in (int[])[1, 2])
        {
            face.PlayExpression(Eat, loop: true);
            face.PlayExpressionDelayed(Default, 0.5f, loop: true, cut: false);
            world.Run(1);
            Assert.Equal("Smile", Shown(face.m_Animation));
        }
    }

    [Fact]
    public void Three_heads_eat_together_but_only_one_smiles()
    {
        using var world = new TestWorld();
        var node = new Node();
        ClipPlayer[] heads = [Mouth(node), Mouth(node), Mouth(node)];
        var face = node.Add(() =>
            new CharacterMultipleHeadEmotions { m_SecAnimations = heads, m_NeutralAnimationName = "Neutral" }
        );
        face.PlayExpression(Eat);
        Assert.Equal(["Eat", "Eat", "Eat"], heads.Select(Shown));
        face.PlayExpression(Smile);
        Assert.Equal(["Neutral", "Neutral", "Smile"], heads.Select(Shown).Order());
    }

    [Theory]
    [InlineData(typeof(CharacterEyes), "Specific2", "3")]
    [InlineData(typeof(CharacterEyes), "All", "0123")]
    [InlineData(typeof(CharacterEyes), "LockClosed Opened Auto", "1")]
    [InlineData(typeof(CharacterEyes), "LockClosed UnLockClosed", "1")]
    [InlineData(typeof(CharacterEyes), "LockClosed UnLockClosed Opened", "0")]
    [InlineData(typeof(CharacterEyesInverted), "Opened", "1")]
    [InlineData(typeof(CharacterEyesInverted), "LockClosed Opened", "0")]
    public void Held_eyes_show_their_frame_and_do_not_blink(Type kind, string states, string shown)
    {
        using var world = new TestWorld();
        var node = new Node();
        Node[] frames = [.. "0123".Select(name => new Node($"{name}", node))];
        var eyes = (CharacterEyes)node.Add(kind);
        eyes.m_Eyes = node;
        world.Run(0.1f);
        Array.ForEach(states.Split(' '), state => eyes.SetAnimationState(Enum.Parse<CharacterEyesState>(state)));
        for (var i = 0; i < 70; i++)
        {
            world.Run(0.1f);
            Assert.Equal(shown, string.Concat(frames.Where(frame => frame.IsActive).Select(frame => frame.Name)));
        }
    }

    [Fact]
    public void A_mouth_shape_beyond_the_list_shows_the_last_one()
    {
        using var world = new TestWorld();
        Mesh[] shapes = [new(), new()];
        var mouth = new Node();
        var view = mouth.Add<MeshView>();
        mouth
            .Add(() => new CharacterMouthSpriteChanger { m_DynamicDataAlternative = new() { m_MouthSVG = shapes } })
            .SetMouthSprite(5);
        Assert.Same(shapes[1], view.Mesh);
    }

    [Fact]
    public void A_voice_alternates_from_its_second_take_and_is_shorter_when_higher()
    {
        using var island = new Sandbox();
        var takes = ((double[])[1, 3])
            .Select(seconds =>
                SoundClip.FromRecipe($"Take{seconds}", Engine.Audio.Synthesis.Instruments.Hiss(500, seconds))
            )
            .ToList();
        var node = new Node();
        node.Add<CharacterBase>()
            .SetParameters(new DataCharacterBase { m_EmotionSound = [null, new() { m_Sounds = takes }] });
        var voice = node.Add<CharacterSound>();
        voice.SetPitch(2);
        Assert.Equal(
            [takes[1].Length / 2, takes[0].Length / 2, 1],
            [voice.PlaySound(Smile), voice.PlaySound(Smile), voice.PlaySound(Fire)]
        );
    }
}
