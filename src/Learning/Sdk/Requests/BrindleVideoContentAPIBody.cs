namespace Marrowvale.Learning.Sdk;

/// <summary>Asks for a player's videos.</summary>
public sealed class BrindleVideoContentAPIBody
{
    public int pid;
}
