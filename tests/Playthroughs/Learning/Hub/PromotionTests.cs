/*
 * Checks how other games are promoted, both in the list of games and in the advertisement panel.
 * The tests write the promotion's settings straight into the stored learning settings, then call
 * the promotion or tap its buttons. Addresses are recorded by the session, which shows that none
 * opens until the gate is passed.
 */
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Playing.LearningPlaytest;

namespace Marrowvale.Playthroughs.Learning.Hub;

public sealed class PromotionTests
{
    private static BrindleCrossPromotion Promotion => BrindleCrossPromotion.Instance;

    [Fact]
    public void A_listed_game_opens_the_same_address_each_time_the_gate_is_passed()
    {
        using var play = SignedIn();
        play.OpenOtherGames();
        var game = Stage.FindAll<BrindleCrossPromotionElement>()[0];
        for (var tap = 0; tap < 2; tap++)
        {
            play.TapUi(game.Node);
            // At this point the count equals the number of gates passed so far, 0 and then 1, so
            // the tap alone has opened nothing.
            Assert.Equal(tap, play.OpenedAddresses.Count);
            play.PassGate();
        }

        Assert.Equal([game.Link + "marrowvale", game.Link + "marrowvale"], play.OpenedAddresses);
    }

    [Fact]
    public void The_advertisement_waits_its_sessions_and_keeps_to_the_days_limit()
    {
        using var play = SignedIn();
        var settings = StoredSettings.Learning;
        settings.SetInt(SdkKeys.CrossPromotionActive, 1);
        settings.SetInt(SdkKeys.CrossPromotionDisplayLimit, 2);
        settings.SetInt(SdkKeys.CrossPromotionSessionInterval, 3);
        play.SupplyAdvertisement();
        // With an interval of 3, the third call shows the panel, the next three do not, and the
        // seventh does. That reaches the limit of 2, so the remaining six stay empty.
        Assert.Equal("..x...x......", Sessions(13));
        play.Now += TimeSpan.FromDays(1);
        // A new day lifts the limit, but three calls still have to pass first.
        Assert.Equal("...x", Sessions(4));

        string Sessions(int count) =>
            string.Concat(
                Enumerable
                    .Range(0, count)
                    .Select(_ =>
                    {
                        Promotion.ShowCrossPromotionPanel();
                        play.Run(0.5f);
                        if (!play.ShowsUi("DownloadButton"))
                        {
                            return '.';
                        }

                        // Closed at once, or the panel would still be up and be counted again in
                        // the next session.
                        play.Click("Panel/CloseButton");
                        return 'x';
                    })
            );
    }

    [Theory]
    [InlineData("https://example.org/game", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("mailto:someone@example.org", false)]
    public void The_advertisement_opens_only_a_web_address_and_gives_the_game_back(string link, bool opens)
    {
        using var play = SignedIn();
        StoredSettings.Learning.SetText(SdkKeys.CrossPromotionLink, link);
        play.PressPlay();
        Device.Locale = "sv-SE";
        play.SupplyAdvertisement();
        Promotion.TestCrossPromotion();
        play.Run(1);
        Assert.True(BrindleUI.uienabled);

        // The button is found by its Swedish label, which is why the locale is set before the
        // advertisement is supplied.
        play.Click("Ladda Ner");
        play.PassGate();
        // The gate is passed for all three links, so an empty list means that the link itself was
        // refused.
        Assert.Equal(opens ? [link] : [], play.OpenedAddresses);
        play.Click("Panel/CloseButton");
        Assert.False(BrindleUI.uienabled);
    }
}
