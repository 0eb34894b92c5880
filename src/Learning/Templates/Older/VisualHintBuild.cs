/*
 * Drives a build from start to end and holds the readers that turn description values into
 * numbers, texts and tables. Run defines working variables, builds the objects in order, and last
 * removes the names it defined. The variables are the question's own dictionary and not a copy, so
 * a swap outlasts the build.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Templates.BrindleParser;

namespace Marrowvale.Learning.Templates;

/// <summary>One build of a visual hint: reads the description against a question's variables, and fills the panel.</summary>
internal sealed partial class VisualHintBuild(BrindleVisualHintCreator creator, UiRect panel, Question question)
{
    /// <summary>
    /// A question without variables is given an empty dictionary, so both sides share one object.
    /// </summary>
    private readonly Dictionary<string, string> _variables = question.varVals ??= [];
    private readonly List<string> _temporaryNames = [];

    private static bool IsMathsPlayer => Family.SubjectType() == Subject.SubjectType.Math;

    public void Run(JsonTable description)
    {
        if (description.TryGetValue("swap", out var swap))
        {
            var first = (string)ListOf(swap)[0]!;
            var second = (string)ListOf(swap)[1]!;
            (_variables[first], _variables[second]) = (_variables[second], _variables[first]);
        }
        Define("portrait", "1");
        Define("pheight", panel.Height.AsText());
        Define("pwidth", panel.Width.AsText());
        // Where is lazy, so each condition is tested just before its own entry is handled and can
        // depend on variables defined by earlier entries.
        foreach (var definition in TablesIn(description, "vars").Where(Applies))
        {
            Define(definition);
        }
        foreach (var item in TablesIn(description, "objects").Where(Applies))
        {
            Build(item);
            if (TablesIn(item, "setval").FirstOrDefault() is { } assignment)
            {
                SetVarValue(_variables, (string)assignment["value"]!, GetValue(assignment["set"]));
            }
        }
        // Define uses Add, which throws on a name that exists, so these names must go before
        // another build of the same question.
        _temporaryNames.ForEach(name => _variables.Remove(name));
    }

    private static IEnumerable<JsonTable> TablesIn(JsonTable table, string key) =>
        table.TryGetValue(key, out var list) ? ListOf(list).Cast<JsonTable>() : [];

    /// <summary>
    /// An entry without a condition applies; one with 0 or less is left out.
    /// </summary>
    private bool Applies(JsonTable item) => Optional(item, "condition") is null or > 0;

    private void Define(string name, string value)
    {
        _variables.Add(name, value);
        _temporaryNames.Add(name);
    }

    private void Define(JsonTable definition)
    {
        var name = (string)definition["name"]!;
        if (definition["value"] is string text)
        {
            // A text with a quotation mark anywhere loses its first character.
            Define(name, text.Contains('"') ? text[1..] : text);
            return;
        }
        var value = (int)GetValue(definition["value"]);
        if (!definition.TryGetValue("array", out var divisors))
        {
            Define(name, value.AsText());
            return;
        }
        // Each divisor takes its share and passes on the remainder. For name "n", value 275 and
        // "100,10,1", this defines n100 = 2, n10 = 7 and n1 = 5. A divisor of 0 defines 0 and
        // leaves the value as it is.
        foreach (var divisor in divisors.AsText().Split(',').Select(piece => piece.ToWholeNumber()))
        {
            (var quotient, value) = divisor == 0 ? (0, value) : Math.DivRem(value, divisor);
            Define(name + divisor.AsText(), quotient.AsText());
        }
    }

    private float GetValue(object? value) => GetValueWithIndex(value, 0);

    private float GetValueWithIndex(object? value, int index) =>
        value is string
            ? throw new FormatException($"'{value}' is not a number.")
            : GetFloatValue(value, question, index);

    /// <summary>
    /// Null means that the key is absent, and comparisons such as "&gt; 0" are then false. A key
    /// that holds a string throws.
    /// </summary>
    private float? Optional(JsonTable item, string key, int index = 0) =>
        item.TryGetValue(key, out var value) ? GetValueWithIndex(value, index) : null;

    private string GetText(object? value) => value as string ?? GetValue(value).AsText();

    private string GetStringValue(object? value) =>
        value switch
        {
            string text => text,
            JsonTable table => GetStringFromHashtable(table, question, 0),
            _ => "",
        };

    private string StringAt(JsonTable item, string key) => GetStringValue(item.GetValueOrDefault(key));
}
