namespace Marrowvale.Services.Questions;

/// <summary>The chance in a question: the same seed gives the same questions.</summary>
internal sealed class Dice(int seed)
{
    private readonly Random _random = new(seed);

    public bool Coin() => _random.Next(2) == 0;

    /// <summary>Both ends included.</summary>
    public int Between(int lowest, int highest) => _random.Next(lowest, highest + 1);

    public T One<T>(params IReadOnlyList<T> choices) => choices[_random.Next(choices.Count)];

    public T[] Some<T>(int count, IEnumerable<T> choices) => Shuffled(choices)[..count];

    public T[] Shuffled<T>(IEnumerable<T> items)
    {
        var shuffled = items.ToArray();
        _random.Shuffle(shuffled);
        return shuffled;
    }

    /// <summary>Shuffled, but never left as it was: a row that is already solved is no question.</summary>
    public T[] Jumbled<T>(IReadOnlyList<T> items) => Until(() => Shuffled(items), order => !order.SequenceEqual(items));

    public Dice Fork() => new(_random.Next());

    /// <summary>Draws until the draw will do. A recipe that asks for the impossible fails instead of hanging.</summary>
    public static T Until<T>(Func<T> draw, Func<T, bool> willDo) => Draws(draw).First(willDo);

    public static IEnumerable<T> Draws<T>(Func<T> draw)
    {
        const int Patience = 100_000;
        for (var i = 0; i < Patience; i++)
        {
            yield return draw();
        }
        throw new InvalidOperationException("No draw met the question's needs.");
    }
}
