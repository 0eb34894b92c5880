/*
 * Checks the pop-up, the waiting overlay, the error reports and the reporting of missing texts in
 * a signed-in play. Taps go through the real screen nodes, and a short Play.Run after a message
 * opens lets it become tappable. The pop-up and the overlay are single shared instances, so the
 * tests also check what one use leaves behind for the next.
 */
using Brindle.Core;
using static Marrowvale.Playing.LearningPlaytest;

namespace Marrowvale.Playthroughs.Learning.Shell;

public sealed class MessageTests : IDisposable
{
    private readonly LearningPlaytest _play = SignedIn();

    private static BrindleWorkingScreen Overlay => BrindleWorkingScreen.Instance;
    private static BrindlePopUp PopUp => BrindlePopUp.instance;

    public void Dispose() => _play.Dispose();

    [Fact]
    public void The_pop_up_acts_then_closes_and_forgets_its_earlier_buttons()
    {
        List<string> pressed = [];
        PopUp.ShowPopUp("Head", "Body", "One", () => pressed.Add("old"), "Two", null, "Three", null);
        _play.Run(0.5f);
        Assert.True(_play.CanTapUi("One") && _play.CanTapUi("Three"));

        // Reuses the pop-up while the first is still open. The old first action and the third
        // button must both be gone, and the text key must appear as Yes.
        PopUp.ShowPopUp(
            "Head",
            "Body",
            "Generic_Generic_KEY_YES",
            () => pressed.Add($"new {_play.ShowsMessage}"),
            "Two",
            null
        );
        PopUp.HandleVoiceOverBtn(true);
        _play.Step();
        Assert.False(_play.ShowsUi("Three"));
        _play.TapUi("Panel/Card/VoiceOver");
        Assert.Contains("PopUp_Sound_Btn_Clicked", _play.Events);

        _play.TapUi("Yes");
        // True means that the message was still up while the action ran, so the pop-up closes
        // after acting and not before.
        Assert.Equal(["new True"], pressed);
        Assert.False(_play.ShowsMessage || PopUp.voiceOverGO.IsActiveSelf);
    }

    /// <summary>
    /// The question mark and equals sign are escaped in the mail address, so the text cannot add
    /// mail headers such as bcc. The file path contains http but does not begin as a web address,
    /// so nothing is opened.
    /// </summary>
    [Theory]
    [InlineData("https://example.org/terms", "https://example.org/terms")]
    [InlineData("help?bcc=spy@example.org", "mailto:help%3Fbcc%3Dspy@example.org")]
    [InlineData("file:///tmp/http", null)]
    public void A_link_opens_only_a_page_or_a_plain_mail(string target, string? opened)
    {
        PopUp.ShowPopUp("Head", $"<a href={target}>Read all about it</a>", "OK", null);
        _play.Run(0.5f);
        _play.TapUi(PopUp.contentKeyText.Node);
        Assert.Equal(opened, _play.OpenedAddresses.SingleOrDefault());
    }

    [Fact]
    public void The_overlay_turns_its_lines_and_stays_while_frozen()
    {
        // Hold freezes the overlay, so the request to hide it on the next line must have no
        // effect.
        Overlay.Hold();
        Overlay.ToggleWorkingScreen(false);
        List<string> lines = [];
        // Samples the text at 0.5, 1.5, 2.5 and 3.5 seconds. It changes each second and is back at
        // the first line after three.
        for (var i = 0; i < 4; i++)
        {
            _play.Run(0.5f);
            lines.Add(Overlay.msgText.Text);
            _play.Run(0.5f);
        }

        Assert.Equal(["One moment…", "Nearly there…", "Here it comes…", "One moment…"], lines);
        Assert.True(_play.OverlayIsUp);
        // A message takes down even a frozen overlay, which would otherwise cover its buttons.
        PopUp.ShowPopUp("Head", "Body", "OK", null);
        _play.Step();
        Assert.False(_play.OverlayIsUp);
    }

    [Fact]
    public void Of_another_threads_requests_the_last_is_applied_in_the_next_frame()
    {
        var runs = 0;
        Overlay.Hold();
        Overlay.ThreadAction = () => runs++;
        var worker = new Thread(() =>
        {
            Overlay.ToggleWorkingScreen(true);
            Overlay.ToggleWorkingScreen(false);
        });
        worker.Start();
        // The worker has finished, yet the overlay is unchanged, because its requests wait for the
        // next frame. There the last one wins, and the action runs once although two frames pass.
        worker.Join();
        Assert.True(_play.OverlayIsUp);
        _play.Step(2);
        Assert.Equal((false, 1), (_play.OverlayIsUp, runs));
    }

    [Fact]
    public void Reports_come_one_at_a_time_without_duplicates_and_leave_the_canvases_as_they_were()
    {
        var order = LearningPlaytest.Shell.canvas.SortingOrder;
        BrindleErrorHandler.OnDownloadSubtopicsInfo(" Network Error");
        // Differs from the report before it only in case and a leading space, so it counts as a
        // duplicate. Of the four reports three remain, and the counter shows 2 while the first is
        // on screen.
        BrindleErrorHandler.OnDownloadSubtopicsInfo("network error");
        BrindleErrorHandler.OnDownloadSubtopicsInfo(new string('a', 300));
        BrindleError.ThrowBrindleError("Broken", new string('d', 2500), null);

        _play.Run(0.5f);
        Assert.Equal("2", _play.FindUi("ErrorCountText").Get<UiLabel>()!.Text);
        Next();
        // The long text of 300 letters gets a scrolling view, and without details there is no
        // button for more.
        Assert.True(_play.ShowsUi("ScrollText") && !_play.ShowsUi("MoreInfoButton"));
        Next();
        Assert.DoesNotContain("Broken", _play.ShownTexts());
        _play.TapUi("MoreInfoButton");
        // Details are cut to 2000 of their 2500 letters, and the cut is marked.
        Assert.Equal(new string('d', 2000) + " (truncated)", _play.FindUi("ErrorDetailsText").Get<UiLabel>()!.Text);
        _play.TapUi("CopyButton");
        Assert.StartsWith("Message:\nBroken\n\nDetails:\nddd", Clipboard.Text);
        _play.TapUi("ErrorDetailScreen/CloseButton");
        Assert.False(_play.ShowsMessage);
        // Showing reports may change the canvas order, so it must be back at its first value once
        // the last is closed.
        Assert.Equal(order, LearningPlaytest.Shell.canvas.SortingOrder);

        void Next()
        {
            _play.TapUi("Layout/CloseButton");
            _play.Run(0.5f);
        }
    }

    [Fact]
    public void A_language_file_that_lacks_keys_reports_each_and_keeps_the_rest()
    {
        List<string> missing = [];
        BrindleError.BrindleErrorEvent += error => missing.Add(error.ErrorDetails);
        var words = BrindleLocalisation.Instance;
        // Of the eight known keys the file has only jackpot, which leaves seven to report. The
        // unknown key extra is not added, so the count stays at eight.
        words.LocaliseDictionary(new() { ["jackpot"] = "el gordo", ["extra"] = "x" }, words.RewardTexts);
        Assert.Equal((7, 8), (missing.Count, words.RewardTexts.Count));
        Assert.Equal(("el gordo", "30 coins"), (words.RewardTexts["jackpot"], words.RewardTexts["goldsmall"]));
    }
}
