using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Game.Characters;

/// <summary>Switches an object between its life in the world and the still picture that it is in the tray.</summary>
public class SelificatorBase : InteractableObject
{
    public virtual void SetGui() { }

    public virtual void SetGame() { }

    /// <summary>The tray look of anything alive: awake, calm, dry and clean.</summary>
    public void SetGuiUniversal()
    {
        RunChilds<CharacterMaterializer>(statue => statue.ToSelectificator());
        Run<CharacterEyes>(eyes => eyes.SetAnimationState(CharacterEyesState.Opened));
        Run<CharacterEmotions>(emotions => emotions.PlayExpression(ExpressionType.Neutral_NoSound, silent: true));
        RunChilds<HeadRoller>(head => head.Pause(true));
        RunChilds<WetEffect>(wet => wet.SetOn(false));
        RunChilds<Putos>(patch => patch.Active(PutosSpriteType.None));
        RunChilds<BubblesEffect>(foam => foam.RefreshParticles());
        RunChilds<RandomZigZagFlyHub>(flies => flies.Enable(false, CharacterSelection.BodyKey));
        RunChilds<InvokeGameGuiInterface>(prop => prop.InvokeGui());
        RunChilds<MagicDrinkResolver>(magic => magic.SelfDestruction());
    }

    public void SetGameUniversal()
    {
        Run<CharacterEyes>(eyes => eyes.SetAnimationState(CharacterEyesState.Auto));
        RunChilds<HeadRoller>(head => head.Pause(false));
        RunChilds<RandomZigZagFlyHub>(flies => flies.Enable(true, CharacterSelection.BodyKey));
        RunChilds<InvokeGameGuiInterface>(prop => prop.InvokeGame());
    }

    protected static void SetPlaying(IEnumerable<ClipPlayer> players, bool playing)
    {
        foreach (var player in players)
        {
            player.PlaysOnActivate = playing;
            if (playing)
            {
                player.Play();
            }
            else
            {
                player.Stop();
            }
        }
    }

    /// <summary>A character keeps its pose in the middle of an act, and when something carries it.</summary>
    protected void IdleUnlessOccupied()
    {
        var isCarried = Node.Parent is { } parent && StaticGetParentObject(parent) is DynamicObject;
        if (Node.Has<BehaviourDecisionBase>() && !this.IsPerforming() && !isCarried)
        {
            SetIdle();
        }
    }

    protected void SetIdle() => Run<CharacterAnimator>(animator => animator.SetMainAnimation(CharacterAnimations.Idle));

    protected void EnableAnimators(bool enable) =>
        RunChilds<OptiCharacterAnimator>(animator => animator.EnableBySelector(enable));
}

/// <summary>A held thing that wants to hear when its holder goes into the tray and comes out again.</summary>
public interface InvokeGameGuiInterface
{
    void InvokeGui();

    void InvokeGame();
}

/// <summary>Stills a creature that a clip player moves.</summary>
public class AnimationBasedSelectificator : SelificatorBase
{
    /// <summary>When missing, every player on the root.</summary>
    public ClipPlayer? m_Animation;

    private ClipPlayer[] Players => m_Animation == null ? GetAll<ClipPlayer>() : [m_Animation];

    public override void SetGui()
    {
        SetPlaying(Players, false);
        Array.ForEach(Players, player => player.Enabled = false);
        SetGuiUniversal();
    }

    public override void SetGame()
    {
        Array.ForEach(Players, player => player.Enabled = true);
        SetPlaying(Players, true);
        SetGameUniversal();
    }
}

/// <summary>Stills a creature that a state animator moves, in its idle pose.</summary>
public class AnimatorBasedSelectificator : SelificatorBase
{
    public override void SetGui()
    {
        TakeTrayPose();
        EnableAnimators(false);
        SetGuiUniversal();
    }

    public override void SetGame()
    {
        EnableAnimators(true);
        SetGameUniversal();
    }

    protected virtual void TakeTrayPose() => SetIdle();
}

/// <summary>Stills a character, who keeps the pose of whatever act it was in.</summary>
public class CharacterSelectificator : AnimatorBasedSelectificator
{
    protected override void TakeTrayPose() => IdleUnlessOccupied();
}

/// <summary>Shows an outfit unfolded in the tray. It leaves folded, also when it only lies in a basket that is taken out.</summary>
public class ClothesSelectificator : SelificatorBase
{
    public override void SetGui()
    {
        RunChilds<Clothes>(outfit => outfit.EnablePackedObject(false));
        EnableBodies(false);
    }

    public override void SetGame()
    {
        RunChilds<Clothes>(outfit => outfit.ToggleFullObject(true));
        EnableBodies(true);
        RunChilds<Clothes>(outfit => outfit.EnablePackedObject(true));
    }

    private void EnableBodies(bool enable) => Node.EnableBodies(enable, CharacterSelection.BodyKey);
}

/// <summary>Stops a thing's ropes and chains from swinging.</summary>
public class DynamicVerletSystemSelectificator : SelificatorBase
{
    public override void SetGui() => DynamicVerletSystem.SafeRunForSystem(Node, system => system.SetActivity(false));

    public override void SetGame() => DynamicVerletSystem.SafeRunForSystem(Node, system => system.SetActivity(true));
}

/// <summary>Holds a thing's flames or sparkles still.</summary>
public class ParticlesSelectificator : SelificatorBase
{
    public List<ParticleEmitter> m_Systems = [];

    private bool m_InGui;

    public override void OnActivate()
    {
        base.OnActivate();
        if (m_InGui)
        {
            StartRoutine(PauseAgain());
        }
    }

    public override void SetGui()
    {
        m_InGui = true;
        m_Systems.ForEach(system => system.Pause());
    }

    public override void SetGame()
    {
        m_InGui = false;
        m_Systems.ForEach(system => system.Play());
    }

    public override void ResetState()
    {
        base.ResetState();
        m_InGui = false;
    }

    /// <summary>Emitters further down are activated after this component, and start by themselves.</summary>
    private IEnumerator PauseAgain()
    {
        yield return Wait.EndOfFrame;
        if (m_InGui)
        {
            SetGui();
        }
    }
}

/// <summary>Stills any creature, whether an animator, clip players or both move it.</summary>
public class UniversalCharacterSelectificator : SelificatorBase
{
    public ClipPlayer[] m_Animations = [];

    public override void SetGui()
    {
        IdleUnlessOccupied();
        EnableAnimators(false);
        SetGuiUniversal();
        SetPlaying(m_Animations, false);
    }

    public override void SetGame()
    {
        SetPlaying(m_Animations, true);
        EnableAnimators(true);
        SetGameUniversal();
    }

    public override void ResetState()
    {
        base.ResetState();
        SetPlaying(m_Animations, true);
    }
}
