namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A thing that moves for as long as a finger is on it.</summary>
public class PlayAnimationLoopOnDown : InteractableObject
{
    public ClipPlayer m_AnimationToPlay = null!;
    public string m_AnimName = "";

    public override void OnActivate()
    {
        if (!m_Pressed)
        {
            Stop();
        }
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_AnimationToPlay.Play();
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Stop();
    }

    public override void ResetState()
    {
        base.ResetState();
        Stop();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        Stop();
    }

    private void Stop()
    {
        m_AnimationToPlay.Sample(m_AnimName, 0);
        m_AnimationToPlay.Stop();
    }
}
