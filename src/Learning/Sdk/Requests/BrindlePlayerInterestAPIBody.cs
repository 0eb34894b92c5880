namespace Marrowvale.Learning.Sdk;

/// <summary>Saves a player's interests.</summary>
public sealed class BrindlePlayerInterestAPIBody
{
    public int id;
    public List<int>? interests;
}
