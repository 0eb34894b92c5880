/*
 * Builds the screens that open and close a question run, and wires them to the components that
 * drive them. AddManager gives the manager two templates: ScreenSet for the run's screens and
 * QuitPopUp.Build for the closing question. ScreenSet lays the pond, the intro, the outro and a
 * wipe on one hidden node, in that order, so that later layers cover earlier ones. The intro holds
 * both a balloon count and a coin shop, and its buttons call the BrindleIntroOutroDisabled that
 * ScreenSet adds first. Entrances are staggered by delays that grow with each item's index or
 * place.
 */
using Brindle.IntroOutro;
using Brindle.Tween.Utility;
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Questions;
using Quarn;
using static Brindle.Tween.Utility.PanelTweenBase;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Marrowvale.Content.Learning;

/// <summary>The duck's pond, where a run is announced, coins are offered, and the end is celebrated.</summary>
internal static class RunScreens
{
    private const float HeaderY = 452;
    private const float HeaderWidth = 1280;

    /// <summary>
    /// Listed from left to right. AddBalloon takes index 1 as the middle, so a change in their
    /// number needs a change in its placing too.
    /// </summary>
    private static readonly string[] Balloons = ["RedBalloon", "YellowBalloon", "TealBalloon"];

    public static BrindleIntroOutroManager AddManager(Node root) =>
        root.AddLayer("IntroOutro")
            .Node.Add<BrindleIntroOutroManager>(manager =>
            {
                // Landscape and portrait share a single template object here, and the closing
                // popup does the same below.
                manager.landscape = manager.portrait = new(ScreenSet);
                manager.closeLandscapePopup = manager.closePortraitPopup = new(QuitPopUp.Build);
            });

    public static void AddPond(Node screen)
    {
        var sky = screen.AddImage("Sky", RunArt.Scenery("Sky")).Stretched();
        // The rays are a child of the sky and turn, so the clip keeps them inside the sky's area.
        // The pond is added afterwards, as a sibling, and therefore covers them.
        sky.Node.Add<UiClip>();
        sky.AddImage("Rays", RunArt.Scenery("Rays")).At(-500, -130).Node.Add<RotatingBackground>();
        screen.AddImage("Pond", RunArt.Scenery("Pond")).Stretched();
    }

    private static Node ScreenSet()
    {
        var set = Ui.Screen("Screens").Hidden();
        set.Enters<BrindleIntroTweener>(ShowEffect.FromBottom, 0.5f, Ease.OutCubic).closeTime = 0.45f;
        var autoHide = set.Add<BrindleIntroOutroDisabled>();
        AddPond(set);
        AddIntro(set, autoHide);
        AddOutro(set);

        // Added last so that it covers the intro and outro. The wave has showOnEnable set by
        // Enters, so showing this layer is enough to make it rise.
        autoHide.wipeScreen = set.AddLayer("Wipe").Hidden().Node;
        autoHide
            .wipeScreen.AddImage("Wave", RunArt.Scenery("Wave"))
            .Pin(Alignment.Bottom)
            .Node.Enters<TweenPanel>(ShowEffect.FromBottom, 0.65f, Ease.InOutSine);
        return set;
    }

    private static StateAnimator AddDuck(Component screen) => screen.AddMascot("Duck", Mascot.Duck, 640).At(-500, -100);

    /// <summary>
    /// Returns only the label, which the caller's script fills in; the ribbon around it pops in by
    /// itself after 0.4 seconds.
    /// </summary>
    private static UiLabel AddHeader(Component screen)
    {
        var ribbon = screen.AddRibbon("Header", "", HeaderWidth).At(0, HeaderY);
        ribbon.Node.Pops<BrindleIntroTweener>(delay: 0.4f);
        return ribbon.Label;
    }

    private static void AddIntro(Node set, BrindleIntroOutroDisabled autoHide)
    {
        var intro = set.AddLayer("Intro").Hidden().Node.Add<BrindleIntroScript>();
        intro.mascotAnimator = AddDuck(intro);
        intro.introHeaderText = AddHeader(intro);

        intro.panelIntro_Compulsory = intro.AddLayer("Count").Node;
        var badges = intro.panelIntro_Compulsory.AddBox("Balloons").At(400, -10);
        intro.containers_1 = [.. Balloons.Select((picture, index) => AddBalloon(badges, picture, index))];

        intro.panelIntro_Shop = intro.AddLayer("Shop").Node;
        // The list is made at once because the tiers are walked twice below. A lazy sequence would
        // build every card again on the second walk.
        var tiers = CoinTier.All.Select((tier, index) => AddTier(intro.panelIntro_Shop, tier, index)).ToList();
        // The blocker follows the cards, so it lies over them and catches presses once it is
        // active.
        var blocker = intro.ShopPanelTouchBlocker = intro.panelIntro_Shop.AddBlocker().Node;
        intro.containers_2 = [.. tiers.Select(tier => tier.Node)];
        // A tier starts a second after its press, in which no other may be chosen.
        tiers.ForEach(tier => tier.OnClick(autoHide.wipeScreenEnable).OnClick(() => blocker.SetActive(true)));

        // Added to the intro after the shop layer, so it lies above the blocker and can still be
        // pressed while the tiers are blocked.
        intro.CloseButton = intro.AddCloseButton("Leave").OnClick(autoHide.OnClickClose_StopAudioSource);
    }

    private static Node AddBalloon(UiRect badges, string picture, int index)
    {
        // Indexes 0, 1 and 2 give x of -290, 0 and 290, with the middle badge raised by 60.
        var badge = badges.AddBox($"Badge{index}").At((index - 1) * 290, index == 1 ? 60 : 0).Node;
        var balloon = badge.AddImage("Balloon", RunArt.Prop(picture), 351, 650).At(0, -60).Untouchable();
        balloon.AddHeading("Number", "1", 190, 150).At(0, 138);
        // The clip moves the child named "Balloon", while the pop scales the badge around it, so
        // the two do not write to the same node. Each later balloon floats more slowly, at 2.6,
        // 3.0 and 3.4 seconds, which keeps them out of step.
        badge.Plays(new MotionClip("Float", 2.6f + index * 0.4f).Looping().Bob("Balloon", 16).Sway("Balloon", 2.5));
        badge.Pops<BrindleIntroTweener>(delay: 1.6f + index * 0.55f);
        return badge;
    }

    private static UiButton AddTier(Node shop, CoinTier tier, int index)
    {
        var button = tier.AddCard(shop).At(index * (CoinTier.CardWidth + 16), -60);
        button.Node.Pops<BrindleIntroTweener>(delay: 0.6f + index * 0.3f);
        // The card from CoinTier must already hold a child named "Coins" with a UiLabel on it, as
        // the reward text is looked up by that name.
        button.Node.Add(() =>
            new BrindleShopButtonScript
            {
                shopButton = button,
                canvasGroup = button.Node.Add<UiGroup>(),
                rewardText = button.Node["Coins"].Get<UiLabel>()!,
                questionFillImage = button.AddProgressBar("Progress", CoinTier.BarWidth).At(0, -156).Fill,
                questionsLabel = button.AddLabel("Questions", "", 350, 60, 38).Bolded().At(0, -220),
            }
        );
        return button;
    }

    private static void AddOutro(Node set)
    {
        var outro = set.AddLayer("Outro").Hidden().Node.Add<BrindleOutroScript>();
        outro.mascotAnimator = AddDuck(outro);
        outro.OutroHeaderText = AddHeader(outro);

        // The place drives size, position, tilt and delay. For -1 the star is 290 wide at x 60,
        // turned by 14 and delayed by 0.8 seconds; for 0 it is 380 wide at x 400, upright, after
        // 1.1 seconds; for 1 it sits at x 740, turned by -14, after 1.4.
        foreach (var place in (int[])[-1, 0, 1])
        {
            var size = place == 0 ? 380 : 290;
            var x = 400 + place * 340;
            var y = place == 0 ? 110 : 20;
            var star = outro.AddImage($"Star{place + 2}", WidgetArt.FullStar, size, size).At(x, y).Turned(place * -14);
            star.Node.Pops<BrindleIntroTweener>(delay: 1.1f + place * 0.3f);
            star.AddEffectSpot("Sparkles", 0, 0, scale: 2.6f).Sparkles();
        }
        foreach (var x in (int[])[-760, 0, 760])
        {
            var spot = outro.AddEffectSpot("Confetti", x, -60, scale: 1.8f);
            spot.Confetti(46, Palette.Red, Palette.Orange, Palette.Yellow, Palette.Teal, Palette.Violet).Waiting();
            spot.Add<ParticlePlayScript>();
        }
    }
}
