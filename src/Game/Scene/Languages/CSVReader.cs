/*
 * Walks the text once, character by character, and gathers a field until a comma or newline
 * outside quotes ends it. While the quoted flag is set, separators join the field instead, but
 * carriage returns are skipped even there.
 */
using System.Text;

namespace Marrowvale.Game.Scene;

/// <summary>Splits comma-separated text into rows of fields. A last line that nothing ends is dropped.</summary>
public static class CSVReader
{
    private const char Quote = '"';

    public static List<List<string>> ParseFromString(string file_contents)
    {
        List<List<string>> rows = [];
        List<string> row = [];
        var field = new StringBuilder();
        var quoted = false;
        for (var i = 0; i < file_contents.Length; i++)
        {
            var isLast = i == file_contents.Length - 1;
            switch (file_contents[i])
            {
                case '\r':
                    break;
                // A closing quote on the last character has no separator after it, so it ends the
                // field and the row itself. This case must precede the doubled-quote one, which
                // reads the next character.
                case Quote when quoted && isLast:
                case ',' or '\n' when !quoted:
                    EndField(endsRow: isLast || file_contents[i] == '\n');
                    break;
                case Quote when quoted && file_contents[i + 1] == Quote:
                    field.Append(file_contents[++i]);
                    break;
                case Quote:
                    quoted = !quoted;
                    break;
                case var other:
                    field.Append(other);
                    break;
            }
        }

        return rows;

        void EndField(bool endsRow)
        {
            row.Add(field.ToString());
            field.Clear();
            if (endsRow)
            {
                rows.Add(row);
                row = [];
            }
        }
    }
}
