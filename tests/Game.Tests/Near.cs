namespace Marrowvale.Game.Tests;

/// <summary>Compares positions that were reached by arithmetic.</summary>
internal static class Near
{
    public static void Equal(Vec3 expected, Vec3 actual, float within = 0.002f) =>
        Assert.True(Vec3.Distance(expected, actual) <= within, $"Expected {expected}, but it is {actual}.");
}
