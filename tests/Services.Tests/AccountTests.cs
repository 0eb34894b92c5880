/*
 * Exercises registration, the three ways to sign in (password, pass key and mailed code), token
 * refresh and account deletion through requests to a TestServer. xUnit builds the class anew for
 * each test, so every test starts with its own server and folder and Dispose clears it up. The
 * private helpers wrap one request each, and SignIn, SignInByCode and RequestCode are fixed to the
 * address in Email, so a test has to register that address before it uses them. Tests shift the
 * server's time with Wait and prove that something is stored with Restart.
 */
using System.Text;
using static Marrowvale.Services.Tests.Support.TestServer;

namespace Marrowvale.Services.Tests;

public sealed class AccountTests : IDisposable
{
    private const string Email = "parent@example.com";
    /// <summary>
    /// Ten characters pass the length rule that refuses "short". The secrecy test also searches the
    /// log and database for this text, so it must not be a word that could turn up there by chance.
    /// </summary>
    private const string Password = "tall-trees";

    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task An_address_registers_once_and_the_refusal_speaks_the_familys_language()
    {
        var first = await _server.Register();
        // The address differs from Email only by a leading space and capitals, so the refusal
        // shows that both are ignored in the comparison.
        var again = await _server.Send($"POST {Users}/register?language=es", new { email = " Parent@Example.com" });

        Assert.Equal(Email, (string?)first.Json["Email"]);
        Assert.Equal(400, again.Status);
        Assert.StartsWith("Ya hay una cuenta", (string?)again.Json["Message"]);
        Assert.Equal(400, (await _server.Register("no address")).Status);
    }

    [Fact]
    public async Task An_expired_token_is_refreshed_and_after_a_long_absence_the_pass_key_still_signs_in()
    {
        var credentials = (await _server.Register()).Headers;
        _server.Wait(TimeSpan.FromDays(1));
        // A token is refused once it is a full day old.
        Assert.Equal(401, await ProfileStatus(credentials["auth_token"]));

        // Both requests carry the same refresh token at the same moment. Using it must neither
        // spend it for the other request nor cancel the access token that the other has just
        // received.
        var twoAtOnce = await Task.WhenAll(
            Refresh(credentials["refresh_token"]),
            Refresh(credentials["refresh_token"])
        );
        Assert.Equal(200, await ProfileStatus(twoAtOnce[0].Token));
        Assert.Equal(200, await ProfileStatus(twoAtOnce[1].Token));

        _server.Wait(TimeSpan.FromDays(400));
        // After 400 more days the refresh token is refused too, and only the pass key, sent in
        // place of a password, gets a working token.
        Assert.Equal(401, (await Refresh(credentials["refresh_token"])).Status);
        Assert.Equal(200, await ProfileStatus((await SignIn(credentials["passkey"])).Token));
    }

    [Fact]
    public async Task Neither_an_empty_password_nor_another_familys_pass_key_opens_an_account()
    {
        await _server.Register();
        var stranger = await _server.Register("stranger@example.com");

        // No password has been set here, so an empty one must not count as a match for a missing
        // one.
        Assert.Equal(400, (await SignIn("")).Status);
        Assert.Equal(400, (await SignIn(stranger.Headers["passkey"])).Status);
    }

    [Fact]
    public async Task A_new_password_signs_in_and_ends_every_other_session()
    {
        var old = await _server.Register();
        // Signing in by code opens a second session of the same account, which gives the test one
        // session to keep and one to lose.
        var current = await SignInByCode(await RequestCode());
        // The refused change must leave the session intact, because the next request uses the same
        // token.
        Assert.Equal(400, (await SetPassword("short", current.Token)).Status);
        Assert.Equal(Email, (string?)(await SetPassword(Password, current.Token)).Json["Email"]);

        Assert.Equal(200, await ProfileStatus(current.Token));
        Assert.Equal(401, await ProfileStatus(old.Token));
        // The pass key handed out at registration ends together with its session, so it cannot
        // reopen the account after the change.
        Assert.Equal(400, (await SignIn(old.Headers["passkey"])).Status);
        Assert.Equal(200, (await SignIn(Password)).Status);
    }

    [Fact]
    public async Task Five_wrong_passwords_bar_even_the_right_one_for_a_while_restart_or_not()
    {
        await SetPassword(Password, (await _server.Register()).Token);
        // All five wrong tries are still answered 400. The bar shows from the sixth request on,
        // which gets 429 although its password is right.
        for (var i = 0; i < 5; i++)
        {
            Assert.Equal(400, (await SignIn("a guess")).Status);
        }
        // The restart comes between the failures and the right password to prove that the count is
        // not kept in memory only.
        _server.Restart();
        Assert.Equal(429, (await SignIn(Password)).Status);

        _server.Wait(TimeSpan.FromMinutes(15));
        Assert.Equal(200, (await SignIn(Password)).Status);
    }

    [Fact]
    public async Task A_code_works_once_and_not_for_long()
    {
        await _server.Register();
        var code = await RequestCode();
        Assert.Equal(200, (await SignInByCode(code)).Status);
        Assert.Equal(400, (await SignInByCode(code)).Status);

        code = await RequestCode();
        // At an age of exactly ten minutes a code is already too old.
        _server.Wait(TimeSpan.FromMinutes(10));
        Assert.Equal(400, (await SignInByCode(code)).Status);
    }

    [Fact]
    public async Task A_code_that_is_being_typed_is_not_replaced_and_one_that_is_replaced_goes_from_the_outbox()
    {
        await _server.Register();
        await _server.Register("neighbour@example.com");
        // The neighbour's letter goes into the outbox first, so that the end of the test can tell
        // whether replacing one family's letter leaves the other's alone.
        await _server.Send($"POST {Users}/login/generate_otp", new { email = "neighbour@example.com" });
        var code = await RequestCode();
        _server.Wait(TimeSpan.FromSeconds(12));

        // A code is kept for 30 seconds. Asked again after 12, the server sends no new one and
        // answers with the rest of the time, 30 - 12 = 18.
        var again = await _server.Send($"POST {Users}/login/generate_otp", new { email = Email });

        Assert.Equal(("18", code), ((string?)again.Json["OTPRequestTimeLimit"], _server.Services.Letters[^1].Code));
        // 12 + 18 seconds complete the 30, so the next request does replace the code.
        _server.Wait(TimeSpan.FromSeconds(18));
        Assert.NotEqual(code, await RequestCode());
        // Three codes were made but two letters remain: the replaced one is gone and the new one
        // stands last.
        Assert.Equal(["neighbour@example.com", Email], _server.Services.Letters.Select(letter => letter.Email));
        Assert.Equal(200, (await SignInByCode(_server.Services.Letters[^1].Code)).Status);
    }

    [Fact]
    public async Task A_full_disk_loses_no_other_familys_code_and_the_log_tells_only_where_it_failed()
    {
        await _server.Register();
        await _server.Register("neighbour@example.com");
        await RequestCode();
        var letters = _server.Services.Letters;
        var draft = Path.Combine(_server.Folder, "Services", "outbox.txt.new");
        // Writing to /dev/full fails on Linux as if the disk had no room. With the draft linked
        // there, the new outbox cannot be written, while the finished outbox beside it must stay
        // as it was.
        File.CreateSymbolicLink(draft, "/dev/full");

        var refused = await _server.Send($"POST {Users}/login/generate_otp", new { email = "neighbour@example.com" });

        Assert.Equal(500, refused.Status);
        Assert.Equal(letters, _server.Services.Letters);
        Assert.Contains(_server.Log, line => line.Contains("Outbox"));
        // The log has to name the place in the code, which the line before checks, without giving
        // away the folder on disk.
        Assert.DoesNotContain(_server.Log, line => line.Contains(_server.Folder));
    }

    [Fact]
    public async Task Asking_for_a_new_code_buys_no_more_guesses()
    {
        await _server.Register();
        await RequestCode();
        // The wrong tries count against the address and not against one code, so the correct code
        // is answered 429 after five of them.
        for (var i = 0; i < 5; i++)
        {
            Assert.Equal(400, (await SignInByCode("wrong")).Status);
        }
        Assert.Equal(429, (await SignInByCode(await RequestCode())).Status);
    }

    [Fact]
    public async Task No_secret_reaches_the_log_or_the_database_and_the_outbox_is_its_owners_alone()
    {
        var registered = await _server.Register();
        await SetPassword(Password, registered.Token);
        var code = await RequestCode();
        // One answer for each way to obtain credentials, since each hands out tokens and a pass
        // key of its own.
        Answer[] signIns = [registered, await SignIn(Password), await SignInByCode(code)];
        // Puts both secrets into an address that leads nowhere, so a log that copied unknown paths
        // or queries would be caught.
        await _server.Send($"GET /{Password}?otp={code}");
        _server.Restart();

        var folder = Path.Combine(_server.Folder, "Services");
        // The pattern takes in any side files whose names begin like the database. Latin-1 turns
        // every byte into one character, so binary content can be searched as text.
        var stored = string.Concat(
            Directory.GetFiles(folder, "services.db*").Select(file => File.ReadAllText(file, Encoding.Latin1))
        );
        var written = stored + string.Concat(_server.Log);
        // These two finds prove that the search works. Without them the check for secrets would
        // also pass on an empty database or log.
        Assert.Contains(Email, stored);
        Assert.Contains($"POST {Users}/login 200", _server.Log);
        string[] headers = ["auth_token", "refresh_token", "passkey"];
        var secrets = signIns
            .SelectMany(answer => headers.Select(name => answer.Headers[name]))
            .Append(Password)
            .Append(code);
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, written));
        // File.GetUnixFileMode throws on Windows, hence the condition.
        if (!OperatingSystem.IsWindows())
        {
            Assert.Equal(
                UnixFileMode.UserRead | UnixFileMode.UserWrite,
                File.GetUnixFileMode(Path.Combine(folder, "outbox.txt"))
            );
        }
    }

    [Fact]
    public async Task Deleting_an_account_takes_its_players_answers_and_letters_with_it()
    {
        var family = await _server.NewFamily();
        await RequestCode();
        await _server.Json($"POST {Product}/v2/solution", new { player_id = family.Player, answer = 1 }, family.Token);

        await _server.Json($"PUT {Users}/user/delete", "{}", family.Token);

        Assert.Equal(401, await ProfileStatus(family.Token));
        Assert.Empty(_server.Services.Solutions);
        Assert.Empty(_server.Services.Letters);
        // A second registration of a known address is refused, so success here means that the
        // account itself is gone.
        Assert.Equal(200, (await _server.Register()).Status);
    }

    /// <summary>
    /// Tells whether a token is accepted: 200 if it is, 401 if it has expired or its session has
    /// ended.
    /// </summary>
    private async Task<int> ProfileStatus(string token) =>
        (await _server.Send($"GET {Users}/user", token: token)).Status;

    /// <summary>
    /// The refresh token travels in a header of its own name instead of the one that Send uses by
    /// default.
    /// </summary>
    private Task<Answer> Refresh(string token) =>
        _server.Send($"GET {Users}/refresh/token", token: token, header: "refresh_token");

    /// <summary>
    /// The password field also takes a pass key, so this helper serves both ways to sign in.
    /// </summary>
    private Task<Answer> SignIn(string password) =>
        _server.Send($"POST {Users}/login", new { email = Email, password });

    private Task<Answer> SignInByCode(string otp) =>
        _server.Send($"POST {Users}/login/verify_otp", new { email = Email, otp });

    /// <summary>
    /// The old password goes out empty in every call, so the token alone says whose password
    /// changes.
    /// </summary>
    private Task<Answer> SetPassword(string newPassword, string token) =>
        _server.Send($"PUT {Users}/password/change", new { newPassword, oldPassword = "" }, token);

    /// <summary>
    /// Reads the code from the newest letter in the outbox, whoever it belongs to. Within 30
    /// seconds of an earlier request that can be the earlier code. It also checks on each call that
    /// the answer does not give the code away.
    /// </summary>
    private async Task<string> RequestCode()
    {
        var answer = await _server.Send($"POST {Users}/login/generate_otp", new { email = Email });
        var code = _server.Services.Letters[^1].Code;
        Assert.DoesNotContain(code, answer.Text);
        return code;
    }
}
