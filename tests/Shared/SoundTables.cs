/*
 * Gathers by reflection the public static fields of the listed classes and of the public classes
 * nested directly in them, so a new field is found by itself but a new table must be listed.
 */
using System.Reflection;
using Marrowvale.Game.Scene;

namespace Marrowvale.Tests;

/// <summary>Every name that the game's tables of sounds hold.</summary>
internal static class SoundTables
{
    private static readonly Type[] Tables =
    [
        typeof(CastleSounds),
        typeof(DropSounds),
        typeof(ForestSounds),
        typeof(GardensSounds),
        typeof(MapSounds),
        typeof(MountainSounds),
        typeof(PickSounds),
        typeof(RockBand),
        typeof(RovidavSounds),
        typeof(VikingSounds),
        typeof(XmasMarketSounds),
    ];

    public static IEnumerable<FieldInfo> Fields =>
        Tables
            .SelectMany(table => table.GetNestedTypes().Prepend(table))
            .SelectMany(table => table.GetFields(BindingFlags.Public | BindingFlags.Static));

    /// <summary>
    /// A static field has no owner, hence the null; a value that is not a string makes the cast
    /// throw.
    /// </summary>
    public static string NameIn(FieldInfo field) => (string)field.GetValue(null)!;
}
