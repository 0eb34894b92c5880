using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.DwarfMountain;
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Game.Tests.Characters;

public sealed class TrayLookTests : IDisposable
{
    private readonly Sandbox _island = new();
    private readonly Node _thing;

    public TrayLookTests() => _thing = _island.Put("Doll%1", Vec3.Zero);

    public void Dispose() => _island.Dispose();

    [Fact]
    public void Creatures_flowers_and_wings_stop_and_go_on_with_their_own_clips()
    {
        var body = Player("Body");
        var flower = Player("Flower");
        var wings = Player("Wings");
        var animator = _thing.Add(() =>
            new PrimitiveCharacterAnimator { m_Animation = body, m_NormalAnimation = "Second" }
        );
        _thing.Add(() => new AnimationAnimatorBasedSelectificator { m_Animation = body, m_Animator = animator });
        _thing.Add(() => new MagicFlowerSelectificator { m_Animation = flower, m_AnimationName = "Second" });
        _thing.Add<CharacterAltAnimationsSelectificator>().AddAnimation(wings);
        _island.Step();

        InTray(true);
        Assert.All([body, flower, wings], player => Assert.False(player.IsAnyPlaying));

        InTray(false);
        animator.SetMainAnimation("Unknown");
        Assert.Equal(
            (true, true, true),
            (body.IsPlaying("Second"), flower.IsPlaying("Second"), wings.IsPlaying("First"))
        );
    }

    [Fact]
    public void Sparks_stay_paused_when_the_tray_opens_again_and_flies_keep_away()
    {
        var sparks = new Node("Sparks", _thing).Add(() => new ParticleEmitter { Rate = 60 });
        var flies = new Node("Flies", _thing);
        _thing.Add(() => new ParticlesSelectificator { m_Systems = [sparks] });
        _thing.Add(() => new MaceFlySelctificator { m_Flies = flies });

        InTray(true);
        _thing.SetActive(false);
        _thing.SetActive(true);
        _island.Step();
        var shown = sparks.Live.Length;
        _island.Run(0.3f);
        Assert.Equal((shown, false), (sparks.Live.Length, flies.IsActive));

        InTray(false);
        Assert.Equal((true, true), (sparks.Live.Length > shown, flies.IsActive));
    }

    [Fact]
    public void A_tail_hangs_still_a_chest_shuts_and_a_snake_goes_in()
    {
        var tail = new Node("Tail", _thing).Add(() => new DynamicVerletSystem { m_Gravity = Vec3.Down * 0.01f });
        var tip = new Node("Tip", tail.Node).Add<VerletAtom>();
        var lid = Player("Lid");
        var chest = _thing.Add(() =>
            new ChestState
            {
                m_ObjectsSH = new("Inside", _thing),
                m_Animator = lid.Node.Add(() => new OptiTwoStateAnimation { m_Animation = lid }),
            }
        );
        var pot = new Node("Snake", _thing).Follows(
            new StateGraph().State(new MotionClip("In")).While("Out", new MotionClip("Up"))
        );
        var snake = _thing.Add(() =>
            new SnakeGO
            {
                m_Animator = pot,
                m_Snake = pot.Node,
                m_SnakeEye1 = pot.Node,
                m_SnakeEye2 = pot.Node,
            }
        );
        _thing.Add<DynamicVerletSystemSelectificator>();
        _thing.Add<ChestSelectificator>();
        _thing.Add<SnakePotSelectificator>();
        _island.Step();
        snake.MoveOut(new Node("Fife"));

        InTray(true);
        var hanging = tip.Node.LocalPosition;
        _island.Run(0.3f);
        Assert.Equal((hanging, false, false), (tip.Node.LocalPosition, chest.IsOpen(), pot.GetBool("Out")));

        InTray(false);
        Assert.NotEqual(hanging, tip.Node.LocalPosition);
    }

    [Fact]
    public void A_lamp_takes_only_diamonds_shines_in_their_colour_and_is_dark_in_the_tray()
    {
        new Node().Add(() => new MultiDiamondMeshExporter { m_ColorsBlue = [Rgba.Black, Rgba.Grey] });
        var glow = new Node("Glow", _thing);
        var light = glow.Add(() => new SpriteAlphaFlickering { m_Sprite = glow.Add<SpriteView>() });
        var lamp = _thing.Add(() => new LampSH { m_LightFlickering = light, m_SnapTransforms = [new("Spot", _thing)] });
        _thing.Add<LampSelectificator>();
        var gem = _island.Put("Ball%1", Vec3.Zero).Add<Snapper>();
        Assert.False(lamp.CanSnap(gem));

        gem.Node.Add(() => new Diamond { m_DiamondColor = Diamond.DiamondColors.Blue });
        lamp.FastSnap(gem);
        Assert.Equal((Rgba.Grey, 1), (lamp.m_Color, light.m_FTarget));
        InTray(true);
        Assert.Equal(0, light.m_FTarget);
        InTray(false);
        Assert.Equal(1, light.m_FTarget);
        lamp.ReleaseForced();
        Assert.Equal((Rgba.Grey, 0), (lamp.m_Color, light.m_FTarget));
    }

    [Fact]
    public void A_drill_strikes_only_ground_and_falls_silent_in_the_tray()
    {
        var tip = new Node("Tip", _thing).Add(() => new ParticleEmitter { Rate = 0 });
        var clips = _thing.CanPlay(new MotionClip("GroundDrill_Idle"), new MotionClip("GroundDrill_Process"));
        var drill = _thing.Add(() =>
            new GroundDrill
            {
                m_Animation = clips,
                m_Particles = tip,
                m_DrillCSH = _thing.Add<SnapperHolder>(),
            }
        );
        _thing.Add<GroundDrillSelectificator>();
        _island.Step();

        drill.ActionDown(Vec3.Zero, 0);
        drill.AnimationKeyFrame("");
        tip.Node.Position = new(0, Sandbox.GroundTop - 1);
        drill.AnimationKeyFrame("");
        Assert.Equal(10, tip.Live.Length);
        _island.Run(0.5f);
        Assert.True(_island.Sounds.IsAudible(MountainSounds.Floor1.AsphaltDrill));

        InTray(true);
        _island.Run(1);
        Assert.False(_island.Sounds.IsAudible(MountainSounds.Floor1.AsphaltDrill));
    }

    private ClipPlayer Player(string part) =>
        new Node(part, _thing).Plays(new MotionClip("First", 1).Looping(), new MotionClip("Second", 1).Looping());

    private void InTray(bool inTray)
    {
        _thing
            .Get<BehaviourModelBase>()!
            .CreatePlacementModel(inTray ? PlacementStates.Selector : PlacementStates.IdleGround);
        _island.Run(0.5f);
    }
}
