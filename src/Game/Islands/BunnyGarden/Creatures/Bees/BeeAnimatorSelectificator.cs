namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Stills a flier's wings while it is in the tray.</summary>
public class BeeAnimatorSelectificator : SelificatorBase
{
    public const string StillClip = "IdleStatic";

    public string m_AnimationGui = StillClip;

    private bool m_InGui;

    public override void SetGui()
    {
        SetGuiUniversal();
        Run<BeeAnimator>(animator => animator.Play(m_AnimationGui));
        m_InGui = true;
    }

    public override void SetGame()
    {
        SetGameUniversal();
        if (m_InGui)
        {
            // No state of a bee in the air asks for a clip, so it would fly on with still wings.
            Run<BeeAnimator>(animator => animator.Play(animator.m_InitialAnimation));
        }
        m_InGui = false;
    }
}
