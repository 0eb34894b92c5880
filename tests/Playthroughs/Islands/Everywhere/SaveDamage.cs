/*
 * Harms about a fifth of a save's records at random while the document stays valid JSON. Apply
 * notes the path of each thing, then passes its record and its states through HarmSometimes, which
 * swaps one value by way of Harm and remembers the owner. Unharmed draws on both notes, so it
 * tells something only after Apply has run.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Marrowvale.Playthroughs.Islands.Everywhere;

/// <summary>Puts bad values into a save's documents, inside the parts' own records too.</summary>
internal sealed partial class SaveDamage(Random chance)
{
    private const double HarmedShare = 0.2;

    private static readonly string[] Numbers = ["-1", "0", "99", "100000", "1e30", "null"];
    private static readonly string[] Names =
    [
        "",
        "Unknown",
        .. typeof(PlacementStates).GetFields().Select(field => (string)field.GetValue(null)!),
    ];

    private readonly Dictionary<string, string> _places = [];
    private readonly HashSet<string> _harmed = [];

    /// <summary>The things whose records are whole, as are those of whatever they hang on.</summary>
    public IEnumerable<string> Unharmed => _places.Keys.Where(IsUnharmed);

    public string Apply(string document)
    {
        var save = JsonNode.Parse(document)!;
        // A copy of the list is walked because ReplaceWith changes the array itself. Id and path
        // are read first, as the harm may hit either.
        foreach (var thing in save["DynamicObjects"]!.AsArray().ToList())
        {
            var id = (string)thing!["Id"]!;
            _places[id] = (string)thing["Path"]!;
            HarmSometimes(thing, id);
        }
        foreach (var thing in save["ObjectsStates"]!.AsArray())
        {
            foreach (var state in thing!["States"]!.AsArray().ToList())
            {
                HarmSometimes(state!, (string)thing["Id"]!);
            }
        }
        return save.ToJsonString();
    }

    [GeneratedRegex(
        """
            "(?:[^"\\]|\\.)*":?|-?\d[\d.eE+-]*|true|false
            """
    )]
    private static partial Regex KeysAndValues();

    /// <summary>
    /// A path such as "(12)Spot" hangs on thing 12, so that one must be whole too, and so on
    /// upwards.
    /// </summary>
    private bool IsUnharmed(string id) =>
        !_harmed.Contains(id)
        && (!_places.TryGetValue(id, out var place) || !place.StartsWith('(') || IsUnharmed(place[1..].Split(')')[0]));

    private void HarmSometimes(JsonNode record, string owner)
    {
        if (chance.NextDouble() < HarmedShare)
        {
            record.ReplaceWith(JsonNode.Parse(Harm(record.ToJsonString())));
            _harmed.Add(owner);
        }
    }

    private string Harm(string record)
    {
        var values = KeysAndValues().Matches(record).Where(match => !match.Value.EndsWith(':')).ToList();
        if (values.Count == 0)
        {
            return record;
        }
        var hit = values[chance.Next(values.Count)];
        // Text that holds an object is harmed within and quoted again. Otherwise the kind is kept
        // four times in five: a number gets one of Numbers, a string one of Names. The fifth time
        // they are crossed.
        var bad =
            hit.Value.StartsWith("\"{", StringComparison.Ordinal)
                ? JsonSerializer.Serialize(Harm(JsonSerializer.Deserialize<string>(hit.Value)!))
            : chance.Next(5) == 0 == hit.Value.StartsWith('"') ? Numbers[chance.Next(Numbers.Length)]
            : JsonSerializer.Serialize(Names[chance.Next(Names.Length)]);
        return record[..hit.Index] + bad + record[(hit.Index + hit.Length)..];
    }
}
