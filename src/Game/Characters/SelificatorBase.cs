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
