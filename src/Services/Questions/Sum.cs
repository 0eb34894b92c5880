namespace Marrowvale.Services.Questions;

/// <summary>Makes one more sum of some kind and size.</summary>
internal delegate Sum SumSource(Author author);

/// <summary>Something with a number for an answer: "7 + 5", "3/4 of 12", or just five apples.</summary>
/// <param name="Terms">Its numbers, picture groups and signs, from left to right.</param>
internal sealed record Sum(decimal Answer, params string[] Terms)
{
    /// <summary>What a child gets by a typical mistake, such as a forgotten carry.</summary>
    public decimal[] Slips { get; init; } = [];

    /// <summary>The distance between the answer and its nearest wrong neighbours.</summary>
    public decimal Step { get; init; } = 1;

    public string Text => string.Join(' ', Terms).Replace("( ", "(").Replace(" )", ")");

    public bool IsPictured => Sprites.AreIn(Text);

    /// <summary>A single number or group, with nothing to work out.</summary>
    public bool IsPlain => Terms.Length == 1;

    /// <summary>With a gap for the answer, unless it holds its gap already or is only there to be counted.</summary>
    public string Question => IsPlain || Terms.Contains("?") ? Text : $"{Text} = ?";

    /// <summary>The same for the same sum in other pictures.</summary>
    public string Figures =>
        string.Join(' ', Terms.Select(term => Sprites.AreIn(term) ? Invariant($"{Sprites.CountIn(term)}") : term));

    public bool IsBelievable(decimal value) => value >= (IsPictured ? 1 : 0);
}
