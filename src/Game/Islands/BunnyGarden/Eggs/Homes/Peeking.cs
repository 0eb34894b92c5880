namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>How and how often a hidden super egg gives itself away.</summary>
internal static class Peeking
{
    private const float CryDelay = 0.3f;

    public static float Pause(bool first) => Rng.Range(first ? 2f : 20f, 30f);

    /// <returns>The seconds that it takes.</returns>
    public static float Peek(this AdvancedBehaviour_Old egg, string clip)
    {
        var seconds = egg.Get<BeeAnimator>()?.StopPlay(clip) ?? 0;
        egg.Run<CharacterEmotions>(face => face.PlayExpressionDelayed(ExpressionType.Warcry, CryDelay));
        return seconds;
    }
}
