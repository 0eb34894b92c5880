/*
 * Evaluates the small expression language of older visual hints and completes question texts.
 * GetFloatValue and GetFloatFromHashtable call each other until an expression is down to numbers
 * and variables, so operands may be nested tables. Variables are read from the question's varVals,
 * where they are kept as text, and SetVarValue can change them between evaluations.
 * ParseQuestionText works apart from the arithmetic: it replaces variables first, then a lone
 * shape name, then the names of entities.
 */
using System.Globalization;
using Marrowvale.Learning.Sdk;
using Entities = System.Collections.Generic.List<Marrowvale.Learning.Shell.BrindleSettings.QuestionEntity>;

namespace Marrowvale.Learning.Templates;

/// <summary>Works out the numbers of an older question's visual hint, and fills the placeholders of its text.</summary>
/// <remarks>An expression is a number, the name of a variable, or a table of an operator and its operands.</remarks>
public static class BrindleParser
{
    private const int PlaceholdersOfAKind = 4;

    /// <summary>Each but the sum starts again from its own first operand, so the last one present holds.</summary>
    private static readonly (string Key, Func<IEnumerable<float>, float> Apply)[] Arithmetic =
    [
        ("+", operands => operands.Aggregate(0f, (a, b) => a + b)),
        ("-", operands => operands.Aggregate((a, b) => a - b)),
        ("*", operands => operands.Aggregate((a, b) => a * b)),
        ("/", operands => operands.Aggregate((a, b) => a / b)),
    ];

    /// <summary>The first that is present and gives a result holds.</summary>
    private static readonly (string Key, Func<List<object?>, Func<object?, float>, float?> Apply)[] Functions =
    [
        ("ABS", OfFirst(MathF.Abs)),
        ("SQR", OfFirst(MathF.Sqrt)),
        ("COS", OfFirst(MathF.Cos)),
        ("SIN", OfFirst(MathF.Sin)),
        ("MAX", (operands, value) => operands.Select(value).Append(0).Max()),
        ("MIN", (operands, value) => operands.Select(value).Append(float.MaxValue).Min()),
        ("%", (operands, value) => value(operands[0]) % value(operands[1])),
        (">", Comparing((a, b) => a > b)),
        ("=", Comparing((a, b) => a == b)),
        ("ROUND", (operands, value) => MathF.Round(value(operands[0]), MidpointRounding.ToEven)),
    ];

    /// <param name="table">The expression.</param>
    /// <param name="question">Whose variables it may read.</param>
    /// <param name="index">Which of several repeated objects is being built.</param>
    public static float GetFloatFromHashtable(JsonTable table, Question question, int index)
    {
        // Looked at before all other keys, so operators beside it are ignored. The named object
        // must be on the stage and carry a UiGrid.
        if (table.TryGetValue("cellheight", out var gridName))
        {
            return Stage.Find((string)gridName!)!.Get<UiGrid>()!.CellSize.Y;
        }
        // The value must be a string here, as a number would fail the cast; plain numbers are
        // written as operands without a table.
        if (table.TryGetValue("val", out var name))
        {
            return ValueNamed((string)name!, question, index);
        }

        float Value(object? operand) => GetFloatValue(operand, question, index);
        var result = 0f;
        // Goes by the order of the Arithmetic rows, not of the table's keys. {"-": [9, 2, 3]}
        // gives 9 - 2 - 3 = 4; with "*": [4, 5] beside it, the result is 20. An empty list gives 0
        // for "+" and throws for the others.
        foreach (var (key, apply) in Arithmetic.Where(row => table.ContainsKey(row.Key)))
        {
            result = apply(ListOf(table[key]).Select(Value));
        }
        // A function's result replaces the arithmetic one, even when it is 0. The query is lazy,
        // so rows after the first result are not evaluated. MAX includes 0, so [-3, -1] gives 0;
        // MIN of no operands gives float.MaxValue; ROUND takes halves to the even number, 2.5 to 2
        // and 3.5 to 4; COS and SIN take radians.
        return Functions
                .Where(row => table.ContainsKey(row.Key))
                .Select(row => row.Apply(ListOf(table[row.Key]), Value))
                .FirstOrDefault(outcome => outcome is not null)
            ?? result;
    }

    /// <summary>
    /// A bare name goes straight to GetVarValue, without the special cases of ValueNamed. For the
    /// index of a repeated object, an operand must therefore be {"val": "index"}, not "index".
    /// Null, booleans and lists end in the FormatException.
    /// </summary>
    public static float GetFloatValue(object? expression, Question question, int index) =>
        expression switch
        {
            long or int or double or float => Convert.ToSingle(expression, CultureInfo.InvariantCulture),
            string name => GetVarValue(question.varVals, name),
            JsonTable table => GetFloatFromHashtable(table, question, index),
            _ => throw new FormatException($"'{expression.AsText()}' is not an expression."),
        };

    /// <summary>A name that is no variable may be one of the hint grid's measures; anything else is 0.</summary>
    public static float GetVarValue(Dictionary<string, string>? vars, string name) =>
        vars?.GetValueOrDefault(name) is { } text
            ? float.Parse(text, CultureInfo.InvariantCulture)
            : BrindleVisualHintHelper.GetValueWithKeyword(name);

    /// <summary>Changes a variable, but never adds one.</summary>
    public static void SetVarValue(Dictionary<string, string>? vars, string name, float value)
    {
        // The number goes back as text, which GetVarValue later parses with the invariant culture,
        // so a fraction needs a point.
        if (vars?.ContainsKey(name) == true)
        {
            vars[name] = value.AsText();
        }
    }

    public static string GetStringVarValue(Dictionary<string, string>? vars, string name) =>
        vars?.GetValueOrDefault(name) ?? "";

    public static string GetStringFromHashtable(JsonTable table, Question question, int index)
    {
        var name = table.GetValueOrDefault("val").AsText();
        // A name of digits only is a literal number and has no text value. An empty name also ends
        // here, because All holds when there are no characters.
        return name.All(char.IsAsciiDigit) ? "" : GetStringVarValue(question.varVals, name);
    }

    /// <summary>
    /// Operands must come as a list, even a single one; another type fails the cast.
    /// </summary>
    internal static List<object?> ListOf(object? value) => (List<object?>)value!;

    private static float ValueNamed(string name, Question question, int index)
    {
        // The word is reserved: a variable called "index" is never read through "val".
        if (name == "index")
        {
            return index;
        }
        var value = GetVarValue(question.varVals, name);
        var hint = question.VHName?.ToLowerInvariant() ?? "";
        var isProductWidth = name.Contains("xwidth") && (hint.Contains("multiplication") || hint.Contains("division"));
        // Any digit 9 in the value counts, not just the last: 9 becomes 10, 19 becomes 20 and 95
        // becomes 96, while 18 stays.
        return isProductWidth && value.AsText().Contains('9') ? value + 1 : value;
    }

    /// <summary>
    /// Null for an empty list means "no result", so the search moves on to the next function or
    /// falls back to the arithmetic.
    /// </summary>
    private static Func<List<object?>, Func<object?, float>, float?> OfFirst(Func<float, float> function) =>
        (operands, value) => operands.Count > 0 ? function(value(operands[0])) : null;

    /// <summary>
    /// Chooses between two expressions. For "&gt;" with values [5, 3], "true": 1 and "false": 0,
    /// the test 5 &gt; 3 holds and the result is 1. "=" compares floats exactly, without tolerance.
    /// </summary>
    private static Func<List<object?>, Func<object?, float>, float?> Comparing(Func<float, float, bool> compare) =>
        (operands, value) =>
        {
            var comparison = (JsonTable)operands[0]!;
            var values = ListOf(comparison["values"]);
            // The first value is always the left side. With ">" and [2, 1, 5], "||" holds because
            // 2 > 1, and "&&" does not because 2 > 5 fails.
            bool Holds(object? other) => compare(value(values[0]), value(other));
            // Without a type, two values are required. "&&" checks the count because All would
            // hold for an empty rest, while "||" with a single value is simply false. An unknown
            // type gives no result.
            bool? outcome = comparison.GetValueOrDefault("type") switch
            {
                null => Holds(values[1]),
                "||" => values.Skip(1).Any(Holds),
                "&&" when values.Count >= 2 => values.Skip(1).All(Holds),
                _ => null,
            };
            // Only the chosen branch is evaluated, so the other may hold an expression that would
            // fail.
            return outcome is { } holds ? value(comparison[holds ? "true" : "false"]) : null;
        };

    private static bool IsEnglishDevice => DetectDeviceLanguage.instance.GetDeviceCurrLanguage().Contains("English");

    /// <summary>Fills in variables and names. After an error, the text is returned as far as it had come.</summary>
    public static string ParseQuestionText(
        Component? caller,
        string text,
        Question question,
        BrindleSettings? settings,
        Entities? questionEntityCharacters = null,
        Entities? questionEntityCharactersHeight = null,
        Entities? questionEntityPowerUps = null,
        Entities? questionEntityObstacles = null,
        Entities? questionEntityObstaclesHeight = null,
        Entities? questionEntityLocation = null
    )
    {
        // The text is passed on by reference, so the return below still sees the replacements made
        // before a failure.
        try
        {
            FillVariables(ref text, question);
            if (IsShapeName(text, question))
            {
                text = Translated(text);
            }
            FillNames(ref text, "Character", NoneIfEmpty(questionEntityCharacters));
            FillNames(ref text, "Character", NoneIfEmpty(questionEntityCharactersHeight));
            FillNames(ref text, "Powerup", questionEntityPowerUps);
            FillNames(ref text, "Obstacle", NoneIfEmpty(questionEntityObstacles));
            FillNames(ref text, "Obstacle", NoneIfEmpty(questionEntityObstaclesHeight));
            FillNames(ref text, "Location", questionEntityLocation);
        }
        catch (Exception failure)
        {
            LogFailure(failure);
        }
        // The capital comes last, so that a sentence beginning with a filled-in name or variable
        // gets one, too. Null and empty texts have no first letter to change.
        return string.IsNullOrEmpty(text) ? text : char.ToUpperInvariant(text[0]) + text[1..];
    }

    internal static void LogFailure(Exception failure) =>
        EngineLog.Error($"{failure.Message}. stacktrace: {failure.StackTrace}");

    /// <summary>A shape's name in the device's language.</summary>
    internal static string Translated(string shape) =>
        Stage.Find<BrindleLocalisation>()?.ChangeGeometryQuestionText(shape) ?? shape;

    /// <summary>
    /// Lets the second list of a kind step in: with no characters in the first, the placeholders
    /// remain for the one that follows.
    /// </summary>
    private static Entities? NoneIfEmpty(Entities? entities) => entities is [] ? null : entities;

    private static void FillVariables(ref string text, Question question)
    {
        foreach (var (name, value) in question.varVals ?? [])
        {
            // The brackets belong to the placeholder: with a variable N of 4, "(N) apples" becomes
            // "4 apples", and a bare N stays.
            text = text.Replace($"({name})", value);
            if (name is "T" or "S" && value != "" && question.tag?.Contains("picture") == true && !IsEnglishDevice)
            {
                text = text.Replace(value, Translated(value));
            }
        }
    }

    /// <summary>
    /// The whole text must be an option; a sentence that merely mentions a shape is not translated
    /// here.
    /// </summary>
    private static bool IsShapeName(string text, Question question) =>
        question.options?.Contains(text) == true
        && text.AsNumber() is null
        && PlayerInterface.GetInstance.GetPlayerSubtopic()?.questionStyle == QuestionStyle.QuestionStyleType.Picture
        && !IsEnglishDevice;

    private static void FillNames(ref string text, string kind, Entities? entities)
    {
        // Only numbers 1 to 4 are tried, so "(Character5)" would stay in the text as it is.
        for (var i = 0; entities is not null && i < PlaceholdersOfAKind; i++)
        {
            var placeholder = $"({kind}{i + 1})";
            if (text.Contains(placeholder))
            {
                text = text.Replace(placeholder, entities[i].Name);
            }
        }
    }
}
