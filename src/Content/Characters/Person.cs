namespace Marrowvale.Content.Characters;

/// <summary>A member of the cast. The name is that of a head in Heads.svg, and of their template.</summary>
/// <param name="Name">Their name.</param>
/// <param name="Voice">How they babble.</param>
/// <param name="Size">1 is 2.7 units tall.</param>
internal sealed record Person(string Name, Voice Voice, float Size = 1)
{
    /// <summary>The outfit that they wear at first.</summary>
    public Outfit Outfit { get; init; }
}
