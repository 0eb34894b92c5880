/*
 * Sends requests to a test server to check who may use which route and what happens to bad input.
 * The route lists drive the tests: a route added to one of them is covered by the loops that walk
 * it. Status sends a sound request, so that only the token decides the answer, while the tests on
 * bodies keep the token good and spoil the body instead. The server's clock is moved by Wait, not
 * by real time.
 */
using static Marrowvale.Services.Tests.Support.TestServer;

namespace Marrowvale.Services.Tests;

public sealed class AccessTests : IDisposable
{
    private static readonly string[] PlayerRoutes =
    [
        $"PUT {Users}/player",
        $"PUT {Users}/player/subject",
        $"PUT {Users}/player/subtopic",
        $"PUT {Users}/player/interest",
        $"PUT {Users}/player/language",
        $"PUT {Users}/question/frequency",
        $"GET {Users}/player/subtopic",
        $"GET {Product}/v1/statistics",
        $"POST {Product}/v2/question",
        $"POST {Product}/v2/solution",
        $"POST {Product}/v1/toddler/solution",
        $"POST {Product}/v1/tracing/progression",
        $"POST {Product}/v1/videos/consumed",
    ];

    /// <summary>
    /// The order matters: deleting the user must stay last, because it ends the family that the
    /// loops use, and one test drops the last entry for that reason.
    /// </summary>
    private static readonly string[] TokenRoutes =
    [
        .. PlayerRoutes,
        $"GET {Users}/user",
        $"GET {Users}/player",
        $"POST {Users}/player",
        $"PUT {Users}/user/language",
        $"PUT {Users}/password/change",
        $"GET {Product}/v1/recommendation/game",
        $"POST {Product}/v1/question",
        $"POST {Product}/v1/question/progression",
        $"POST {Product}/v1/subject/description",
        $"POST {Product}/v2/subject/description",
        $"POST {Product}/v1/subject/subtopic",
        $"POST {Product}/v1/videos",
        $"PUT {Users}/user/delete",
    ];

    private static readonly string[] OpenRoutesWithBodies =
    [
        $"POST {Users}/register",
        $"POST {Users}/login",
        $"POST {Users}/login/generate_otp",
        $"POST {Users}/login/verify_otp",
        $"PUT {Users}/password/reset",
        $"POST {Users}/attribution",
        $"POST {Product}/v1/asset/bundle",
    ];

    /// <summary>
    /// The test runner makes a new instance of this class for each test, so no test sees another's
    /// families or clock.
    /// </summary>
    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task Every_family_route_refuses_a_missing_expired_or_foreign_token_and_takes_a_good_one()
    {
        using var elsewhere = new TestServer();
        // This token is well formed but was issued by another server, so it must fail on its
        // origin and not on its shape.
        var foreign = (await elsewhere.NewFamily()).Token;
        var expired = await _server.Register("old@example.com");
        _server.Wait(TimeSpan.FromHours(11));
        var family = await _server.NewFamily();
        // The first token is now 13 hours old and the family's own is 2 hours old, so the lifetime
        // has to lie between the two.
        _server.Wait(TimeSpan.FromHours(2));

        foreach (var route in TokenRoutes)
        {
            // The refresh token is tried as well, since it must not serve in place of an access
            // token.
            foreach (var token in new[] { null, "", expired.Token, foreign, expired.Headers["refresh_token"] })
            {
                Assert.Equal((route, 401), (route, await Status(route, family.Player, token)));
            }
            // The good token comes after the refused ones, so this also shows that they did no
            // harm: a refused deletion, for instance, has left the family in place.
            Assert.Equal((route, 200), (route, await Status(route, family.Player, family.Token)));
        }
    }

    [Fact]
    public async Task One_family_can_neither_read_nor_change_anothers_player()
    {
        var ours = await _server.NewFamily();
        var theirs = await _server.NewFamily("stranger@example.com");

        foreach (var route in PlayerRoutes)
        {
            // The token is valid but belongs to another family, hence 403 and not 401.
            Assert.Equal((route, 403), (route, await Status(route, ours.Player, theirs.Token)));
        }
        var listed = Assert.Single(
            (await _server.Json($"GET {Users}/player", token: ours.Token))["players"]!.AsArray()
        )!;
        // The bodies sent above carry the nickname Changed, so finding Mia proves that none of
        // them was stored.
        Assert.Equal((ours.Player, "Mia"), ((int)listed["Id"]!, (string?)listed["Nickname"]));
        Assert.Empty(_server.Services.Solutions);
    }

    [Fact]
    public async Task A_malformed_or_oversized_body_is_the_callers_fault()
    {
        var family = await _server.NewFamily();
        // Each body fails in its own way: empty, not an object, cut off, two documents in one,
        // nested too deeply, half a surrogate pair in a value or a name, a byte that is not UTF-8,
        // and sheer size.
        object[] bodies =
        [
            "",
            "null",
            "[]",
            "{\"email\":",
            "{}{}",
            new string('[', 5000),
            "{\"email\":\"\\ud800\"}",
            "{\"\\ud800\":1}",
            new byte[] { (byte)'{', (byte)'"', 0xff, (byte)'"', (byte)':', (byte)'1', (byte)'}' },
            new { email = new string('a', 40_000) },
        ];

        foreach (var route in TokenRoutes.Concat(OpenRoutesWithBodies).Where(route => !route.StartsWith("GET")))
        {
            foreach (var body in bodies)
            {
                var status = (await _server.Send(route, body, family.Token)).Status;
                Assert.True(status is 400 or 413, $"{route} answered {status} to {body}");
            }
        }
    }

    [Fact]
    public async Task No_value_in_any_field_breaks_the_server()
    {
        var family = await _server.NewFamily();
        // These are JSON texts, parsed before use. Among them, 1e999 is beyond a double and
        // 99999999999 beyond a 32-bit integer.
        string[] values =
        [
            "null",
            "true",
            "[[]]",
            "-1",
            "1e999",
            "99999999999",
            "\"'; DROP TABLE users; --\"",
            "\"{0}\\u0000\"",
        ];

        // The last route deletes the user and would take away the family needed for the rest of
        // the loop.
        foreach (var route in TokenRoutes.SkipLast(1).Where(route => !route.StartsWith("GET")))
        {
            foreach (var value in values)
            {
                // The player's id stays sound, so that the request gets past the first check.
                var body = SoundBody(family.Player);
                // The first four fields are the spellings of the player's id, so they must stay
                // first in SoundBody. The keys are copied to a list because the body is changed
                // inside the loop.
                foreach (var key in body.Select(field => field.Key).Skip(4).ToList())
                {
                    // Parsed anew for each field, because a JSON node can have only one parent.
                    body[key] = JsonNode.Parse(value);
                }
                // Success and refusal are both fine here; only an answer of 500 or above means
                // that the server broke.
                Assert.InRange((await _server.Send(route, body.ToJsonString(), family.Token)).Status, 200, 499);
            }
        }
        await _server.Json($"GET {Users}/user", token: family.Token);
    }

    [Theory]
    [InlineData("/media/..%2FServices%2Fservices.db")]
    [InlineData("/media/schema.sql")]
    [InlineData("/Services/outbox.txt")]
    public async Task Only_listed_files_are_served(string path) =>
        Assert.Equal(404, (await _server.Send($"GET {path}")).Status);

    /// <summary>
    /// One body holds the fields for all the routes, so each route must put up with fields it does
    /// not know. The id appears both as a number and as text.
    /// </summary>
    private static JsonObject SoundBody(int player) =>
        JsonNode
            .Parse(
                $$"""
                { "id": {{player}}, "player_id": "{{player}}", "playerID": "{{player}}", "PlayerID": {{player}},
                  "nickname": "Changed", "grade": 100, "subject": "math", "language": "en", "subtopic_id": "count-to-6",
                  "interests": [1], "frequency": 3, "answer": 1, "answer_time": 2.5, "sub_subject": "ABC", "character": "A",
                  "VideoID": 1, "ScreenTime": 5, "newPassword": "tall-trees", "operation": "Geometry" }
                """
            )!
            .AsObject();

    /// <summary>
    /// The player's id also goes into the query, because a GET request is sent without a body.
    /// </summary>
    private async Task<int> Status(string route, int player, string? token) =>
        (
            await _server.Send(
                $"{route}?playerId={player}",
                route.StartsWith("GET") ? null : SoundBody(player).ToJsonString(),
                token
            )
        ).Status;
}
