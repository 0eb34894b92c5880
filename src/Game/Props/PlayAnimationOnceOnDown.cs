namespace Marrowvale.Game.Props;

/// <summary>A thing that does its little turn at every touch.</summary>
public class PlayAnimationOnceOnDown : InteractableObject
{
    public ClipPlayer m_AnimationToPlay = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Run();
    }

    public override void OnDeactivate() => m_AnimationToPlay.Stop();

    public void Run()
    {
        m_AnimationToPlay.Stop();
        m_AnimationToPlay.Play();
    }
}
