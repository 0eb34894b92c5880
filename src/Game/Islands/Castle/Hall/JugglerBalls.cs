namespace Marrowvale.Game.Islands.Castle;

/// <summary>Juggling balls: a small heap at rest, a tall circle in a juggler's hands.</summary>
public class JugglerBalls : BodyMount, InvokeGameGuiInterface
{
    public const string MountedFlag = "Mounted";
    public const string PressedFlag = "Pressed";

    public StateAnimator m_Animator = null!;
    public Node m_ColliderShort = null!;
    public Node m_ColliderLong = null!;

    public override void OnActivate()
    {
        m_Animator.SetBool(MountedFlag, IsMounted());
        m_Animator.SetBool(PressedFlag, false);
    }

    public override void SetMountState(MountStates s)
    {
        var juggled = s == MountStates.On;
        m_Animator.SetBool(MountedFlag, juggled);
        m_Animator.SetBool(PressedFlag, s == MountStates.OffButDrag);
        this.EnableBodiesBelow(m_ColliderShort, !juggled);
        this.EnableBodiesBelow(m_ColliderLong, juggled);
    }

    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        if (trigger is CharacterTriggerBody body && body.CanFullAccept(this) != BodyMountResult.Accept)
        {
            SetMountState(MountStates.Off);
        }
    }

    public override void DoInteractionSilent(CharacterTrigger trigger) =>
        trigger.GetParentCharacter()?.Decide<JugglingBallsDecisionType>(true);

    public override void FinishInteraction(CharacterTrigger trigger) =>
        trigger.GetParentCharacter()?.Decide<JugglingBallsDecisionType>(false);

    public void InvokeGui() => m_Animator.Enabled = false;

    public void InvokeGame() => m_Animator.Enabled = true;
}
