namespace Marrowvale.Learning.Sdk.Requests;

/// <summary>Asks for a player's videos.</summary>
public sealed class BrindleVideoContentAPIBody
{
    public int pid;
}
