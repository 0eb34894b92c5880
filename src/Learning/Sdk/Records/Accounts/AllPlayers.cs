namespace Brindle.Core.Entities;

/// <summary>Every child of the account.</summary>
public sealed class AllPlayers
{
    public List<Player40>? players;
}
