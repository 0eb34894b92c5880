namespace Marrowvale.Game.Tests;

/// <summary>Lets a test start this assembly as a small process of its own, in order to kill it.</summary>
internal static class Program
{
    public const string SaveForever = "save-forever";

    private static void Main(string[] arguments)
    {
        if (arguments is [SaveForever, var folder])
        {
            Runtime.StoreFaultTests.SaveForever(folder);
        }
    }
}
