namespace Marrowvale.Game.Props;

/// <summary>A flier whose wings show only while its swarm is up.</summary>
public class RandomZigZagEntityWithAnimation : RandomZigZagEntity
{
    public Node m_AnimationTransform = null!;

    public void EnableAnimation(bool on) => m_AnimationTransform.SetActive(on);
}
