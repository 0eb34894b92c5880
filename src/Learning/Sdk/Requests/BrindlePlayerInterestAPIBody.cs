namespace Marrowvale.Learning.Sdk.Requests;

/// <summary>Saves a player's interests.</summary>
public sealed class BrindlePlayerInterestAPIBody
{
    public int id;
    public List<int>? interests;
}
