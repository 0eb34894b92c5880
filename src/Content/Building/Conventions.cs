using System.Globalization;

namespace Marrowvale.Content.Building;

/// <summary>Small helps that all builders share.</summary>
internal static class Conventions
{
    /// <summary>An attribute such as "data-zoom" as a number.</summary>
    public static float? Number(this ArtPart part, string attribute) =>
        float.TryParse(part.Attribute(attribute), CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>The name, numbered if a child has it already: saves find nodes by name.</summary>
    public static string FreeName(this Node parent, string name)
    {
        var free = name;
        for (var number = 2; parent.Find(free) != null; number++)
        {
            free = $"{name}{number}";
        }
        return free;
    }

    /// <summary>A new child at a point of the world.</summary>
    public static Node MarkAt(this Node parent, string name, Vec3 point) =>
        new(parent.FreeName(name), parent) { Position = point };
}
