/*
 * Builds the parents' screen as a hidden layer of the home panel, and divides its parts between
 * BrindleNumbernook and BrindleHomeGameScreen. Add lays out the top row with the player's plate
 * and the account, then calls for the row of actions, the statistics and the help page. The help
 * page comes last and so lies over the others. Presses go to methods of the two components, or to
 * objects that are looked up at the moment of the press.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Hub;
using static Marrowvale.Content.Learning.HubArt;

namespace Marrowvale.Content.Learning;

/// <summary>The screen behind the gate: the player's statistics, a row of things to do, and the help page.</summary>
internal static class ParentsScreen
{
    public static void Add(BrindleNumbernook hub, BrindleHomeGameScreen home)
    {
        var screen = hub.ParentScreen = home.homeGameScreen.AddLayer("ParentScreen").Hidden().Node;
        screen.AddBackdrop(Backdrop.Study);
        // One press runs both handlers: home and hub each have their own part in leaving this
        // screen.
        screen.AddBackButton().OnClick(home.BackFromParentScreen).OnClick(hub.LeaveParentScreen);

        var (plate, avatar) = screen.AddPlayerPlate(600);
        var name = plate.AddLine("Name", Words.As<NameLabel>(""), 124, 100, 52).Bolded();
        hub.avatarImage = avatar;
        hub.playerName5 = name;
        plate.AddIcon("Edit", Icon.Pencil, 52, Palette.Wood).Anchored(Alignment.Right, -62, 6);
        plate.AsButton().OnClick(hub.OpenUpdatePlayerPageFromStatistics);

        var account = screen.AddImage("Account", WidgetArt.Pill(Tone.Cream), 1130, 124).Pin(Alignment.TopRight, 36, 44);
        // The right margin of 490 keeps the text clear of the sign-out button, which is 480 wide,
        // and leaves 1130 - 50 - 490 = 590 for the text. Rich text is off, so the account's text
        // is shown as written.
        home.loggedInText = account.AddLine("SignedIn", "", 50, 490, 36).Set(label => label.RichText = false);
        account
            .AddPillButton("SignOut", Text("SignOut"), Tone.Red, 480, Icon.Exit)
            .Pin(Alignment.Right)
            .OnClick(home.SignOutBtnClick);

        AddActions(screen, hub, home);
        StatisticsPanel.Add(screen, hub);
        AddHelp(screen, hub);
    }

    private static void AddActions(Node screen, BrindleNumbernook hub, BrindleHomeGameScreen home)
    {
        // Seven tiles of 272, six gaps of 18 and the padding of 34 at both ends come to 2080, so
        // the row scrolls wherever the screen is narrower. Home keeps the list in parentScroll.
        var row = home.parentScroll = screen.AddScrollList("Actions", Ui.Width, 290, horizontal: true, spacing: 18);
        row.Pin(Alignment.Bottom, 0, -44).Content.Get<UiStack>()!.Padding = new(34, 0, 34, 0);
        (string Name, Icon Icon, Tone Tone, Action Press)[] actions =
        [
            ("ChangeTopics", Icon.School, Tone.Green, home.ShowNumbernookScreen),
            ("ChangePlayer", Icon.People, Tone.Teal, hub.ChangePlayer),
            ("AddPlayer", Icon.Plus, Tone.Orange, () => BrindlePickPlayer.Instance.NewPlayer()),
            ("Password", Icon.Key, Tone.Violet, () => Stage.Find<PasswordChecker>()!.EnableChangePasswordScreen()),
            ("Help", Icon.Help, Tone.Blue, hub.HelpOpen),
            ("Privacy", Icon.Shield, Tone.Wood, hub.PrivacyOpen),
            ("DeleteData", Icon.Trash, Tone.Red, () => HomeGameScreen.instance.RevokeAccessPopUp()),
        ];
        // The name is both the tile's node name and its text key, so "Help" shows "Parents_Help".
        // The lambdas among the actions look up their instance only when pressed, so it need not
        // exist while the screen is built.
        foreach (var (name, icon, tone, press) in actions)
        {
            var tile = row.Content.AddTile(name, Tone.Cream, 272, 196);
            tile.AddBadge("Badge", icon, tone, 112).At(0, 34).Untouchable();
            tile.AddLabel("Text", Text(name), 252, 56, 38).Bolded().At(0, -50);
            tile.AsButton().OnClick(press);
        }
    }

    /// <summary>
    /// The four answers go to fields of the hub, while the questions are known to it only by the
    /// node that a press passes on.
    /// </summary>
    private static void AddHelp(Node screen, BrindleNumbernook hub)
    {
        var dialog = screen.AddDialog("HelpPage", Text("Help"), 1560, 1000);
        hub._helpPanel = dialog.Node.Hidden();
        dialog.Close.OnClick(hub.HelpClose);
        dialog.Card.AddMascot("Owl", Mascot.Owl, 330).At(-590, -270);
        var list = dialog.Card.AddScrollList("Questions", 1230, 860, spacing: 16).At(140, -36);
        list.Content.Get<UiStack>()!.Alignment = Alignment.Top;
        hub._helpText = AddQuestion("Help", Icon.Bulb);
        hub._dataText = AddQuestion("Data", Icon.Shield);
        hub._bugText = AddQuestion("Bug", Icon.Warning);
        hub._moreBrindleText = AddQuestion("MoreBrindle", Icon.Games);

        // Adds a question and, right after it, its hidden answer, so that the answer opens below
        // its question. The word "Bug" needs the texts "Parents_BugQuestion" and
        // "Parents_BugAnswer". The answer is returned for the hub to keep, and is fitted to its
        // text, so the height of 200 is only a start.
        UiLabel AddQuestion(string word, Icon icon)
        {
            var item = list.Content.AddTile(word + "Question", Tone.Blue, 1100, 132);
            item.AddIcon("Icon", icon, 72, Rgba.White).Anchored(Alignment.Left, 76, 6);
            item.AddLine("Text", Text(word + "Question"), 140, 130).Bolded().Tinted(Rgba.White);
            item.AddIcon("Arrow", Icon.Next, 64, Rgba.White).Anchored(Alignment.Right, -74, 6);
            item.AsButton().OnClick(() => hub.PressedFAQListItem(item.Node));
            return list
                .Content.AddLabel(word + "Answer", Text(word + "Answer"), 1100, 200, 40)
                .Aligned(Alignment.TopLeft)
                .Fitted()
                .Hidden();
        }
    }
}
