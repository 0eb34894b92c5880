namespace Marrowvale.Game.Foundation;

/// <summary>Starts the object's clip a random moment after it appears.</summary>
public class EnableAnimatorWithRandomDelay : Component
{
    private const float LongestDelay = 1.5f;

    public override void OnActivate() => StartRoutine(PlayLater());

    public override void OnDeactivate() => Get<ClipPlayer>()?.Stop();

    private IEnumerator PlayLater()
    {
        yield return Wait.Seconds(Rng.Range(0, LongestDelay));
        Get<ClipPlayer>()?.Play();
    }
}
