namespace Marrowvale.Game.Foundation;

/// <summary>Removes its object a while after it first appears.</summary>
public class DestroyAfterDelay : Component
{
    public float m_Delay = 1;

    public override void OnFirstFrame() =>
        StartRoutine(AdvancedBehaviour_Old.Delayed(() => SceneObjectHelper.SafeDestroyObject(Node), m_Delay));
}
