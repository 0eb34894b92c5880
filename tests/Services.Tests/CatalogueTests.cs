/*
 * Checks what the services publish: the addresses in their answers, the films, sounds and drawings
 * behind them, the lists of texts and the parental gate. Some tests send requests to a TestServer,
 * while others read Assets, Speech and TextFile directly. Most go by whatever the lists and
 * answers contain, so a new text, clip or drawing is covered without a change here. A new route
 * that names addresses has to be added to the list in its test by hand.
 */
using System.IO.Compression;
using System.Text;
using System.Text.RegularExpressions;
using Marrowvale.Services.Data;
using Marrowvale.Services.Wording;
using SkiaSharp;
using static Marrowvale.Services.Tests.Support.TestServer;

namespace Marrowvale.Services.Tests;

public sealed class CatalogueTests : IDisposable
{
    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    /// <summary>
    /// Case does not matter and the region after "_" or "-" is dropped, so "ES-es" gives "es". The
    /// language part has to match as a whole: "est" begins with "es" but falls back to English, as
    /// do an empty locale and a path.
    /// </summary>
    [Theory]
    [InlineData("es_MX", "es")]
    [InlineData("ES-es", "es")]
    [InlineData("en_GB", "en")]
    [InlineData("est", "en")]
    [InlineData("../x", "en")]
    [InlineData("", "en")]
    public void A_locale_becomes_a_language_we_speak(string locale, string code) =>
        Assert.Equal(code, Language.Of(locale).Code);

    [Theory]
    [InlineData("en")]
    [InlineData("es")]
    public async Task Every_address_that_an_answer_names_can_be_fetched_without_a_token(string language)
    {
        var family = await _server.NewFamily();
        string[] routes =
        [
            $"GET {Product}/v1/config",
            $"GET {Product}/v1/game/json",
            $"GET {Product}/v1/interest",
            $"GET {Product}/v1/subject",
            $"GET {Users}/language",
            $"GET {Product}/v1/recommendation/game",
            $"POST {Product}/v1/videos",
            $"POST {Product}/v1/asset/bundle",
            $"POST {Product}/v2/question",
            "POST /apis/v1.9/production/games",
            "POST /MoreAppsV2",
        ];
        foreach (var route in routes)
        {
            // All routes get the same body and token, whether or not they need them, and the
            // language goes in the query.
            var answer = await _server.Send($"{route}?l={language}", new { player_id = family.Player }, family.Token);
            // An address ends at the next quotation mark, because it stands inside a JSON string.
            var addresses = Regex
                .Matches(answer.Text, "http://[^\"]+")
                .Select(match => match.Value)
                .Distinct()
                .ToList();
            // A route without any address fails, since the loop below would otherwise check
            // nothing and pass.
            Assert.True(addresses.Count > 0, route);
            foreach (var address in addresses)
            {
                var download = await _server.Send($"GET {address}");
                // The address is compared along with the status only so that a failure shows which
                // one it was.
                Assert.Equal((address, 200), (address, download.Status));
                if (address.EndsWith(".png"))
                {
                    using var picture = SKBitmap.Decode(download.Bytes);
                    // The middle pixel has to be fully opaque, so a picture that was drawn empty
                    // does not pass.
                    Assert.Equal(255, picture.GetPixel(picture.Width / 2, picture.Height / 2).Alpha);
                }
            }
        }
    }

    [Fact]
    public async Task Each_film_has_all_its_chunks_and_the_bundle_its_voices()
    {
        var family = await _server.NewFamily();
        foreach (var language in Language.All)
        {
            var list = await _server.Json(
                $"POST {Product}/v1/videos?l={language.Code}",
                new { pid = family.Player },
                family.Token
            );
            foreach (var video in list["video"]!.AsArray())
            {
                for (var chunk = 0; chunk < (int)video!["NoOfVideoChunks"]!; chunk++)
                {
                    // The listed address must end in a one-digit chunk number and ".mp4", which
                    // are the five characters cut off here. "film0.mp4" becomes "film", and then
                    // "film0.mp4", "film1.mp4" and so on.
                    var file = await _server.Send($"GET {((string)video["VideoURL"]!)[..^5]}{chunk}.mp4");
                    // An MP4 file begins with the four-byte size of its first box, followed by the
                    // box type "ftyp".
                    Assert.Equal("ftyp", Encoding.ASCII.GetString(file.Bytes, 4, 4));
                }
            }
        }
        var bundle = await _server.Json($"POST {Product}/v1/asset/bundle", new { locale = "es" });
        // The bundle is a plain zip archive. It holds the voices of both languages even though
        // only "es" was asked for.
        using var archive = new ZipArchive(new MemoryStream((await _server.Send($"GET {bundle["FileURL"]}")).Bytes));
        Assert.Equal(
            ["sounds/get_a_grownup_en.ogg", "sounds/get_a_grownup_es.ogg"],
            archive.Entries.Select(entry => entry.FullName)
        );
    }

    [Fact]
    public void Every_spoken_line_is_recorded_and_the_media_stay_small()
    {
        Assert.All(
            Speech.Clips,
            line => Assert.True(Assets.Has($"{line.Name}.ogg"), $"{line.Name}: run ./workbench media")
        );
        // The pattern is a character class and matches "{" or "<": a recorded line can hold
        // neither a placeholder nor a tag.
        Assert.All(Speech.Clips, line => Assert.DoesNotMatch("[{<]", line.Words));
        var bytes = new[] { ".ogg", ".mp4", ".bundle" }
            .SelectMany(Assets.EndingIn)
            .Sum(name => Assets.Bytes(name).Length);
        // The lower bound catches an empty selection of files, which would otherwise count as
        // small.
        Assert.InRange(bytes, 1, 5_000_000);
    }

    [Fact]
    public void Every_thing_that_a_drawing_or_a_traced_character_uses_is_drawn()
    {
        // Names come from two sources: the fragment after "things.svg#" in drawings and the
        // tracing page, and the part after "=" in the Tracing texts. A filled Tracing value
        // without "=" makes the test throw.
        var used = Assets
            .EndingIn(".svg")
            .Append("tracing.html")
            .SelectMany(file =>
                Regex.Matches(Assets.Text(file), "things.svg#([\\w-]+)").Select(match => match.Groups[1].Value)
            )
            .Concat(
                TextFile
                    .Service.Where(line => line.Section == "Tracing")
                    .SelectMany(line => line.Values)
                    .Where(value => value.Length > 0)
                    .Select(value => value.Split('=')[1])
            );
        var things = Assets.Text("things.svg");

        // The quotation marks belong to the search, so a name is not found as the beginning of a
        // longer one.
        Assert.All(used.Distinct(), name => Assert.True(things.Contains($"id=\"{name}\""), name));
    }

    [Fact]
    public void No_text_is_listed_twice_and_translations_keep_their_placeholders()
    {
        TextLine[] lines = [.. TextFile.Screens, .. TextFile.Service, .. TextFile.Questions];

        // The three lists are checked as one, so a key may not appear in two of them either.
        Assert.Distinct(lines.Select(line => line.Key));
        Assert.All(lines, line => Assert.InRange(line.Values.Length, 1, Language.All.Length));
        Assert.All(
            lines,
            line => Assert.Equal(Placeholders(line.In(Language.English)), Placeholders(line.In(Language.Spanish)))
        );

        // Sorting lets a translation put its placeholders in another order, but each must occur
        // equally often. "(email)" counts as a placeholder too.
        static IEnumerable<string> Placeholders(string text) =>
            Regex.Matches(text, @"\{\w+\}|\(email\)").Select(match => match.Value).Order();
    }

    [Fact]
    public async Task Switches_and_numbers_travel_as_such_and_each_carousel_pairs_its_pictures_with_texts()
    {
        // Sections are looked up by "Type SubType". ToDictionary throws if two sections share
        // both.
        var sections = (await _server.Json($"GET {Product}/v1/game/json?l=es"))
            .AsArray()
            .ToDictionary(
                section => $"{section!["Type"]} {section["SubType"]}",
                section => section!["Data"]!.AsArray().Select(entry => entry!["Value"]!).ToList()
            );

        // The casts are part of the check: a JSON string such as "true" cannot be cast to bool and
        // throws.
        Assert.True((bool)sections["Onboarding Trial"][0]);
        Assert.True((int)sections["Generic Rating"][0] > 0);
        Assert.EndsWith("solution_es.ogg", (string?)sections["VoiceOver Solution"][0]);
        Assert.Contains(
            Path.Combine(_server.Folder, "Services", "outbox.txt"),
            string.Concat(sections["Onboarding Purchase"])
        );
        foreach (
            var carousel in new[] { sections["Onboarding GetStartedText"], sections["Onboarding SignUpEmailText"] }
        )
        {
            // Half of the entries have to be pictures, so a carousel of six needs three. Their
            // order is not checked.
            Assert.Equal(carousel.Count, 2 * carousel.Count(value => ((string)value!).EndsWith(".png")));
        }
    }

    [Fact]
    public async Task The_gate_names_the_left_trees_height_first_and_only_in_words()
    {
        string[] tens = ["forty", "fifty", "sixty", "seventy", "eighty", "ninety"];
        var gate = await _server.Json($"GET {Product}/v1/parental/gateway");
        // Dividing by ten and taking off four gives the index: 40 to 49 lead to "forty" at 0, and
        // 90 to 99 to "ninety" at 5.
        var left = tens[(int)gate["Y"]! / 10 - 4];
        var right = tens[(int)gate["X"]! / 10 - 4];

        Assert.NotEqual(left, right);
        // \D leaves no room for a digit anywhere. Y belongs to the left tree and X to the right
        // one, and the text must name them in that order.
        Assert.Matches($@"^\D*left\D*{left}\D*right\D*{right}\D*$", (string?)gate["text"]);
    }

    [Fact]
    public async Task The_studios_answer_is_ascii_and_carries_a_text_for_each_description()
    {
        var answer = await _server.Send("POST /MoreAppsV2", "text=%7B%7D");
        // The table is JSON in UTF-16, wrapped in Base64, so its texts can hold any letter while
        // the answer stays ASCII.
        var table = JsonNode.Parse(
            Encoding.Unicode.GetString(Convert.FromBase64String((string)answer.Json["Languages"]!))
        )!;
        var keys = answer.Json["AppList"]!
            .AsArray()
            .Select(app => (string?)app!["DescriptionKey"])
            .Prepend((string?)answer.Json["MainBannerAppDescriptionKey"]);

        Assert.True(Ascii.IsValid(answer.Bytes));
        // The rows must follow the same order as the descriptions: the banner's key first, then
        // one for each app in the list.
        Assert.Equal(keys, table["Languages"]!.AsArray().Select(row => (string?)row!["Key"]));
    }
}
