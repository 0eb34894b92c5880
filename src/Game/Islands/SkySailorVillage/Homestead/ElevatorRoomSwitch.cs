namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The lever that opens a room; what is inside can be touched only while it stands open.</summary>
public class ElevatorRoomSwitch : Simple2StateObjectWithActionDown
{
    private const float RumbleDelay = 0.2f;

    public OptiTwoStateAnimation m_Animation1 = null!;
    public OptiTwoStateAnimation m_Animation2 = null!;
    public HideCandidates m_Candidates = null!;

    public override void Init()
    {
        base.Init();
        m_Animation2.SetAnimationEndMethod(AnimationFinished);
    }

    // A change of floor ends the animation without a word, which would leave the room out of reach.
    public override void OnActivate()
    {
        base.OnActivate();
        if (m_Candidates.GetHideState() == HideState.NoPhysics)
        {
            AnimationFinished(m_On);
        }
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.PlaySound(MountainSounds.Lever);
    }

    public override void SetOn(bool on, bool silent)
    {
        m_On = on;
        m_Animation1.Play(on, silent);
        m_Animation2.Play(on, silent);
        if (silent)
        {
            AnimationFinished(on);
            return;
        }

        m_Candidates.SetState(HideState.NoPhysics);
        Node.PlaySound(RovidavSounds.HoleOpen, RumbleDelay);
    }

    public void AnimationFinished(bool on) => m_Candidates.SetState(on ? HideState.Normal : HideState.NoVisual);
}
