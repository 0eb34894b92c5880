/*
 * Checks two routes between JSON text and objects. RecordJson maps text to the public fields of
 * declared classes, strictly through Read and more freely through ReadLenient, while UntypedJson
 * handles values that have no class behind them. The nested Thing, Toy and Account are the records
 * that go through, and their field types and defaults make the rules visible.
 */
using System.Globalization;
using System.Text.Json;

namespace Marrowvale.Engine.Tests.Json;

public class JsonTests
{
    /// <summary>
    /// Maker holds a Toy but is declared as Thing, so just its Id is written. A null string comes
    /// out as "", a null list as [], and the property NotAField is left out.
    /// </summary>
    [Fact]
    public void A_record_is_written_base_first_with_every_key_and_by_declared_classes()
    {
        var toy = new Toy
        {
            Kind = DayOfWeek.Tuesday,
            Maker = new Toy { Id = "inner" },
        };

        Assert.Equal(
            """{"Id":"","Kind":2,"Count":7,"Tags":[],"Maker":{"Id":"inner"},"At":{"x":0,"y":0,"z":0},"Tint":{"r":0,"g":0,"b":0,"a":0}}""",
            RecordJson.Write(toy)
        );
    }

    [Fact]
    public void Extreme_values_come_back_in_any_culture()
    {
        var before = CultureInfo.CurrentCulture;
        // German writes 0.1 with a decimal comma, which would spoil the JSON if numbers followed
        // the current culture.
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        var toy = new Toy
        {
            Id = "{\"a\":\"\\ Ėglė ☃\n\"}",
            Count = uint.MaxValue,
            At = new Vec3(float.MaxValue, 0.1f, float.NaN),
        };

        var back = RecordJson.Read<Toy>(RecordJson.Write(toy));

        CultureInfo.CurrentCulture = before;
        Assert.Equal((toy.Id, toy.Count), (back.Id, back.Count));
        // Tuples compare their items with Equals, for which NaN equals NaN; with == this could not
        // hold.
        Assert.Equal((float.MaxValue, 0.1f, float.NaN), (back.At.X, back.At.Y, back.At.Z));
    }

    [Fact]
    public void Unknown_keys_and_type_names_are_ignored_and_missing_keys_keep_their_defaults()
    {
        var toy = RecordJson.Read<Toy>("""{"Extra":[1],"Maker":{"$type":"Toy","Id":"m"}}""");

        Assert.Equal(7u, toy.Count);
        Assert.Null(toy.Tags);
        // IsType wants exactly Thing, so a Toy built on the word of $type would fail here.
        Assert.Equal("m", Assert.IsType<Thing>(toy.Maker).Id);
    }

    [Fact]
    public void Only_the_lenient_reader_ignores_case_and_fills_dates_and_maps()
    {
        const string Text = """{"name":"Ada","Made":"2024-02-03T04:05:06Z","Scores":{"a":1},"Any":[2,2.5]}""";

        var exact = RecordJson.Read<Account>(Text);
        var lenient = RecordJson.ReadLenient<List<Account>>($"[{Text}]").Single();

        Assert.Equal((null, default, null), (exact.Name, exact.Made, exact.Scores));
        Assert.Equal(("Ada", new DateTime(2024, 2, 3, 4, 5, 6), 1), (lenient.Name, lenient.Made, lenient.Scores!["a"]));
        // In an untyped place a whole number arrives as a long and a fraction as a double.
        Assert.Equal(new List<object?> { 2L, 2.5 }, lenient.Any);
    }

    /// <summary>
    /// ThrowsAny also accepts subclasses of JsonException, which the library's own reader throws
    /// for malformed text.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("{\"Id\":\"cut")]
    [InlineData("{\"Id\":{}}")]
    [InlineData("{\"Id\":\"\\ud800\"}")]
    [InlineData("{\"Count\":-1}")]
    [InlineData("{\"Count\":\"many\"}")]
    [InlineData("{\"Tags\":3}")]
    public void Bad_text_throws_the_one_kind_of_exception(string text) =>
        Assert.ThrowsAny<JsonException>(() => RecordJson.Read<Toy>(text));

    [Fact]
    public void Untyped_values_keep_their_order_and_kind()
    {
        const string Text = """{"z":[1,1.5,"t",true,null],"a":{"b":{}}}""";

        Assert.Equal(Text, UntypedJson.Write(UntypedJson.Read(Text)));
        Assert.Null(UntypedJson.TryRead("{oops"));
    }

    public class Thing
    {
        public string? Id;
    }

    public class Toy : Thing
    {
        public DayOfWeek Kind;
        public uint Count = 7;
        public List<string>? Tags;
        public Thing? Maker;
        public Vec3 At;
        public Rgba Tint;

        public int NotAField { get; set; }
    }

    public class Account
    {
        public string? Name;
        public DateTime Made;
        public Dictionary<string, int>? Scores;
        public object? Any;
    }
}
