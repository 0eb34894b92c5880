/*
 * Runs SQL over a single connection, which is opened on first use and guarded by one lock. Run,
 * Row and Number all go through Rows, which turns the interpolated values into parameters and
 * reads the whole result before it lets go of the lock. InTransaction holds the same lock around
 * several such calls. Opening checks the file and applies the schema, and a damaged file is moved
 * away and replaced by a new one.
 */
using Microsoft.Data.Sqlite;

namespace Marrowvale.Services.Data;

/// <summary>The SQLite file, opened on first use; values in an interpolated statement always travel as parameters.</summary>
internal sealed class Database(string path) : IDisposable
{
    /// <summary>
    /// These are SQLite's own result codes, and only these two lead to a fresh file. Others, such
    /// as a locked file, reach the caller and leave the data in place.
    /// </summary>
    private const int Corrupt = 11;
    private const int NotADatabase = 26;

    /// <summary>
    /// The same thread may enter it again, which InTransaction relies on, because its work calls
    /// Rows.
    /// </summary>
    private readonly Lock _gate = new();
    private SqliteConnection? _connection;
    private bool _disposed;

    private SqliteConnection Connection
    {
        get
        {
            ObjectDisposedException.ThrowIf(_disposed, this);
            return _connection ??= OpenOrStartAfresh();
        }
    }

    /// <summary>
    /// If the work throws, the transaction is disposed without a commit and its changes are rolled
    /// back. Calls must not be nested, since the connection allows one transaction at a time.
    /// </summary>
    public T InTransaction<T>(Func<T> work)
    {
        lock (_gate)
        {
            using var transaction = Connection.BeginTransaction();
            var result = work();
            transaction.Commit();
            return result;
        }
    }

    public void Run(FormattableString statement) => Rows(statement, _ => 0);

    /// <summary>
    /// Reads all the rows before taking the first, so a large query should limit itself. Without a
    /// row the result is the default of T: null for a class, 0 for an int.
    /// </summary>
    public T? Row<T>(FormattableString query, Func<SqliteDataReader, T> read) => Rows(query, read).FirstOrDefault();

    /// <summary>The first column of the first row; 0 when there is no row.</summary>
    public int Number(FormattableString query) => Row(query, row => row.GetInt32(0));

    public List<T> Rows<T>(FormattableString query, Func<SqliteDataReader, T> read)
    {
        lock (_gate)
        {
            using var command = Connection.CreateCommand();
            var names = new object[query.ArgumentCount];
            for (var i = 0; i < names.Length; i++)
            {
                var name = Invariant($"@p{i}");
                names[i] = name;
                command.Parameters.AddWithValue(name, ToStored(query.GetArgument(i)));
            }
            command.CommandText = string.Format(CultureInfo.InvariantCulture, query.Format, names);

            using var reader = command.ExecuteReader();
            var rows = new List<T>();
            while (reader.Read())
            {
                rows.Add(read(reader));
            }
            return rows;
        }
    }

    public void Dispose()
    {
        lock (_gate)
        {
            // Stops the Connection property from opening the file again after disposal.
            _disposed = true;
            _connection?.Dispose();
        }
    }

    /// <summary>
    /// Times are stored as whole Unix seconds, so fractions are lost, and null becomes a database
    /// NULL.
    /// </summary>
    private static object ToStored(object? value) =>
        value is DateTimeOffset moment ? moment.ToUnixTimeSeconds() : value ?? DBNull.Value;

    /// <summary>A damaged file is set aside: the game cannot start without the services.</summary>
    private SqliteConnection OpenOrStartAfresh()
    {
        try
        {
            return Open();
        }
        catch (SqliteException damaged) when (damaged.SqliteErrorCode is Corrupt or NotADatabase)
        {
            // Open has already disposed its connection, and without pooling that releases the
            // file, so it can be moved. If the second attempt fails too, the error goes to the
            // caller.
            SetAside();
            return Open();
        }
    }

    /// <summary>With its journal, which would otherwise be played into the new file.</summary>
    private void SetAside()
    {
        foreach (var ending in new[] { "", "-wal", "-shm" })
        {
            // Only the latest damaged copy is kept. Old companions are deleted even when there is
            // no new one, so that they never end up beside the wrong database.
            File.Delete($"{path}.damaged{ending}");
            if (File.Exists(path + ending))
            {
                File.Move(path + ending, $"{path}.damaged{ending}");
            }
        }
    }

    private SqliteConnection Open()
    {
        var settings = new SqliteConnectionStringBuilder
        {
            DataSource = path,
            Pooling = false,
            ForeignKeys = true,
        };
        var connection = new SqliteConnection(settings.ConnectionString);
        try
        {
            connection.Open();
            using var command = connection.CreateCommand();
            // Damage behind the first page shows only when that page is read, which may be in any later request.
            command.CommandText = "PRAGMA integrity_check(1)";
            // A sound file answers "ok"; other text describes the fault and is thrown as
            // corruption, so that OpenOrStartAfresh treats it like a file that SQLite refuses.
            if ((string)command.ExecuteScalar()! is not "ok" and var fault)
            {
                throw new SqliteException(fault, Corrupt);
            }
            // Runs at each opening, on filled files too, so the schema has to tolerate tables that
            // already exist.
            command.CommandText = Assets.Text("schema.sql");
            command.ExecuteNonQuery();
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }
}
