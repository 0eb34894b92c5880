using Marrowvale.Learning.Hub;

namespace Brindle.Animation;

// Markers and records that nothing reads.

/// <summary>What once drove a mascot's drawings. The animator does that now, and these calls change nothing.</summary>
public sealed class MascotAnimationController : Component
{
    public void SetAnimation(bool loop, float timeScale) { }

    public void animatioComplete() { }

    public void SetCharecterState(MascotAnimation type) { }

    public IEnumerator GiobackToIdeal()
    {
        yield return Wait.Seconds(0.1f);
    }
}
