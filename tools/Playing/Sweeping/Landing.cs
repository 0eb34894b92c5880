namespace Marrowvale.Playing;

/// <summary>Where a thing came to rest, and whether a child would find it there.</summary>
/// <param name="Toy">Its template.</param>
/// <param name="From">Where it was let go.</param>
/// <param name="Foot">Where it lies.</param>
/// <param name="Seen">The share of its picture that nothing fixed covers.</param>
/// <param name="IsInReach">Whether a finger can take it again.</param>
/// <param name="Cover">What is in the way, if anything is.</param>
internal sealed record Landing(string Toy, Vec2 From, Vec2 Foot, float Seen, bool IsInReach, string Cover)
{
    private const float LeastSeen = 0.25f;

    public bool IsOutOfSight => Seen < LeastSeen;

    public override string ToString() =>
        FormattableString.Invariant(
            $"{Toy} let go at ({From.X:0.0}, {From.Y:0.0}) lies at ({Foot.X:0.0}, {Foot.Y:0.0}), {Seen:0%} in sight{(IsInReach ? ", behind" : ", out of reach:")} {Cover}"
        );
}
