namespace Marrowvale.Game.Characters;

/// <summary>How a potion's numbers are looked up.</summary>
internal static class MagicTables
{
    /// <summary>An index past the end wraps round; a negative one means none.</summary>
    public static T Entry<T>(this T[] table, int index, T none) =>
        index < 0 || table.Length == 0 ? none : table[index % table.Length];
}
