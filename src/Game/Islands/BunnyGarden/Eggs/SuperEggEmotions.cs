namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The face of a super egg, which runs through its expressions in short random bursts.</summary>
public class SuperEggEmotions : CharacterEmotions
{
    private const int Swaps = 50;

    public static IReadOnlyList<ExpressionType> Expressions { get; } =
    [ExpressionType.Smile, ExpressionType.Laugh, ExpressionType.Wow, ExpressionType.Warcry, ExpressionType.Pleasure];

    /// <summary>A place in <see cref="Expressions"/>.</summary>
    public static int RandomIndex() => Rng.Range(0, 100_000) % Expressions.Count;

    public void PlayRandom(int count, float initDelay, float delay) =>
        StartRoutine(PlayMulti_Method(count, initDelay, delay));

    public void StopEmotions() => StopAllRoutines();

    public IEnumerator PlayMulti_Method(int count, float initDelay, float delay)
    {
        var order = Expressions.ToArray();
        for (var swap = 0; swap < Swaps; swap++)
        {
            var a = RandomIndex();
            var b = RandomIndex();
            (order[a], order[b]) = (order[b], order[a]);
        }
        yield return Wait.Seconds(initDelay);
        foreach (var expression in order.Take(count))
        {
            yield return Wait.Seconds(Play2(expression) + delay);
        }
    }

    /// <returns>The seconds to wait before the next expression.</returns>
    public virtual float Play2(ExpressionType type)
    {
        if (GetAnimation().OrNull() is not { } face)
        {
            return 0;
        }
        m_LastType = type;
        if (GetClipByType(type.ToString().Split('_')[0]) is not { } clip)
        {
            return 0;
        }
        var seconds = Speak(type);
        PlayAnimation(face, clip, type);
        if (type != m_DefaultType)
        {
            StartRoutine(ResetExpressionToDefaultMethod(seconds));
        }
        return seconds;
    }
}
