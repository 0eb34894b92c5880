namespace Marrowvale.Game.Foundation;

/// <summary>Switches its object off some seconds after its first frame.</summary>
public class DeactivateAfterDelay : Component
{
    public float m_Delay;

    public override void OnFirstFrame() => StartRoutine(DeactivateLater());

    private IEnumerator DeactivateLater()
    {
        yield return Wait.Seconds(m_Delay);
        Node.SetActive(false);
    }
}
