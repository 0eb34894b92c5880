namespace Marrowvale.Game.Characters;

/// <summary>Sits beside an animator and hands the key frames of its clips to every part of the object.</summary>
public class AnimationKeyFramePass : Component
{
    public Node? m_Root;

    public void KeyFrame(string key)
    {
        m_Root = m_Root.OrNull() ?? Node;
        AdvancedBehaviour_Old.StaticRunChilds<InteractableObject>(m_Root, part => part.AnimationKeyFrame(key));
    }
}
