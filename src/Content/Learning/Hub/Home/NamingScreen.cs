/*
 * Builds the hidden layer on which a player picks an avatar and types a name, and stores its parts
 * in the given BrindleHomeGameScreen. The avatars themselves are left to OnBoardingAvatarCreator,
 * which receives a template made by Avatar and the toggle group for the choices. The Continue
 * button hands over to home.UpdatePlayerInfo.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Hub;
using static Marrowvale.Content.Learning.HomeArt;

namespace Marrowvale.Content.Learning;

/// <summary>The screen on which a new family picks the player's avatar and types a name.</summary>
internal static class NamingScreen
{
    public static void Add(BrindleHomeGameScreen home)
    {
        var screen = home.avatarSelection = home.AddLayer("AvatarSelection").Hidden().Node;
        screen.AddImage("Backdrop", Picture("Beach")).Stretched();
        screen.AddTitle("Title", Text("WhoPlays")).At(0, 470);

        var card = screen.AddCard("Card", 1900, 760).At(0, -20).PoppingIn();
        card.AddHeading("Choose", Text("PickAvatar"), 1500, 54).At(0, 295);
        var avatars = home.avatarScroll = card.AddScrollList("Avatars", 1812, 390, horizontal: true, spacing: 24)
            .At(0, 50);
        avatars.Content.Node.Add(() =>
            new OnBoardingAvatarCreator
            {
                PlayerAvatar = new("Avatar", Avatar),
                AvatarToggleGroup = card.Node.Add<UiToggleGroup>(),
            }
        );

        // The limit comes from the request's own constant, so the field and NewPlayerBody agree on
        // the longest name.
        home.nameInputField = card.AddField("Name", Text("Name"), 900, Icon.Smile, 124)
            .At(-270, -225)
            .Set(field => field.CharacterLimit = NewPlayerBody.LongestName);
        card.AddPillButton("Continue", Text("Continue"), icon: Icon.Tick).At(470, -228).OnClick(home.UpdatePlayerInfo);
    }

    private static Node Avatar()
    {
        var toggle = Ui.Root.AddChoice("Avatar", 272, 290);
        var item = toggle.Node.Add<OnBoardingPageSpecific>();
        item.ToggleSceneobject = toggle;
        item.img = toggle.AddImage("Picture", WidgetArt.Dot, 230, 230).At(0, 6).Untouchable();
        // The picture is added after the parts that AddChoice made, so it is moved behind them to
        // keep them visible.
        item.img.Node.MakeFirstSibling();

        // The unseen label carries the avatar's index.
        item.Title = toggle.AddLabel("Title", "", 100, 60).Tinted(Rgba.Clear);
        // The new value is ignored, so the item is called when its toggle goes off as well as on.
        toggle.Changed.Bind(_ => item.GetActiveToggleAvatar());
        return toggle.Node;
    }
}
