namespace Marrowvale.Playing;

/// <summary>A thing in a holder, and whether a finger takes it by the middle of what is seen of it.</summary>
/// <param name="Toy">Its id.</param>
/// <param name="Holder">The holder's path.</param>
/// <param name="At">Where the finger came down.</param>
/// <param name="IsTaken">Whether it was taken.</param>
/// <param name="Taker">What the finger took.</param>
internal sealed record HeldThing(string Toy, string Holder, Vec2 At, bool IsTaken, string Taker)
{
    public override string ToString() =>
        FormattableString.Invariant(
            $"{Toy} in {Holder} is seen at ({At.X:0.0}, {At.Y:0.0}), where {Taker} takes the finger"
        );
}
