/*
 * Finds a column's position by its name on each read, so a query must return the column under
 * exactly that name.
 */
using Microsoft.Data.Sqlite;

namespace Marrowvale.Services.Data;

/// <summary>Reads a row's columns by name.</summary>
internal static class Columns
{
    public static int Number(this SqliteDataReader row, string column) => row.GetInt32(row.GetOrdinal(column));

    public static string Text(this SqliteDataReader row, string column) => row.GetString(row.GetOrdinal(column));

    /// <summary>
    /// Reverses Database.ToStored, which keeps whole seconds.
    /// </summary>
    public static DateTimeOffset Time(this SqliteDataReader row, string column) =>
        DateTimeOffset.FromUnixTimeSeconds(row.GetInt64(row.GetOrdinal(column)));
}
