namespace Marrowvale.Learning.Sdk;

/// <summary>Asks for the maths hub's topics.</summary>
public sealed class BrindleNumberNookAPIBody
{
    public string? language;
    public int grade;
    public string? subject;
}
