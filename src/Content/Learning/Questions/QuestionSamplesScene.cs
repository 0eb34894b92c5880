/*
 * Provides a scene for trying out question runs by hand, and two screens that can be built on
 * their own. `Install` registers `Build`, which sets up a card of buttons wired to a
 * `BrindleExample` component and a shop panel. `Trial` plays a given batch on the same stage as
 * real runs, and `StarBanners` assembles an intro of the requested type with its mascots, banners
 * and closing panel.
 */
using Brindle.IntroOutro;
using Brindle.MathsTemplate;
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Questions;

namespace Marrowvale.Content.Learning;

/// <summary>A developer's scene with a button for each kind of run, and two screens for trying things out.</summary>
internal static class QuestionSamplesScene
{
    public const string Name = "QuestionSamples";

    /// <summary>
    /// Hands over the method without calling it, so installing does not build the scene.
    /// </summary>
    public static void Install() => Stage.Register(Name, Build);

    /// <summary>Plays a batch, in the question service's format, without a server to judge it.</summary>
    public static Node Trial(string batchJson)
    {
        // Reuses the stage of real runs with another component on its root. The batch goes in as a
        // text resource, with `m_useTextJson` set to go with it.
        var stage = QuestionPanel.AddStage("QuestionTrial");
        return stage
            .Root.Add(() =>
                new MathsTemplateQuestionHandler
                {
                    m_useTextJson = true,
                    JsonFile = new TextResource(batchJson),
                    m_parentCanvas = stage.Answers,
                    upperPanel = stage.Mascot,
                    introOutroManager = stage.Screens,
                }
            )
            .Node;
    }

    /// <summary>The other intro, on which the owl counts the questions with a star banner each.</summary>
    public static Node StarBanners<T>(int questions)
        where T : StarBannerIntro, new()
    {
        var screen = Ui.Canvas("StarBanners", LearningOrder.Questions).Node;
        screen.AddBackdrop(Backdrop.Night);
        screen.AddImage("Swing", WidgetArt.Capsule, 420, 44).Tinted(Palette.Wood).At(0, -46);
        // The component uses its own node as the mascots' position, and gets a builder for the owl
        // instead of a finished one.
        var mascots = screen.AddBox("Mascots").Node.Add<Mascots>();
        mascots.mascotPosition = mascots.Node;
        mascots.mascotAnim = new(() => Ui.Root.AddMascot("Owl", Mascot.Owl, 480).Node);
        // `Enum.GetValues` returns the moods of no particular run but the enum's members in
        // ascending order of value, so the array's order follows the enum and changes with it.
        mascots.mascotAnimator = [.. Enum.GetValues<Mascot>().Select(MascotRig.Graph)];

        // The question count is set inside the lambda, before the component is attached. The nodes
        // are assigned afterwards, as they are built.
        var intro = screen.Add(() => new T { numberOfQuestions = questions });
        intro.Mascotsholder = screen.AddBox("Perch").At(0, 200).Node;
        var arc = screen.AddBox("CountBanners").At(0, 130).Node.Add(() => new UiArc { Radius = 480, Step = 45 });
        // Five banners are made whatever `questions` is; that number goes to the intro alone,
        // through `numberOfQuestions`.
        intro.Banners = [.. Enumerable.Range(1, 5).Select(number => AddBanner(arc, number))];
        // Comes after the other parts so that its backdrop covers them once it is shown.
        intro.Question_Complete_Panel = screen.AddBackdrop(Backdrop.Meadow, "Complete").Hidden().Node;
        intro.Question_Complete_Panel_Charecterholder = intro.Question_Complete_Panel.AddBox("Holder").At(0, -100).Node;
        return screen;
    }

    /// <summary>
    /// The banner and the star on it are hidden separately, so showing the banner does not yet show
    /// its star. The number is left empty here.
    /// </summary>
    private static Node AddBanner(UiArc arc, int number)
    {
        var banner = arc.AddImage($"Banner{number}", RunArt.Prop("Banner")).Hidden();
        banner.AddImage("Star", WidgetArt.FullStar, 76, 76).At(0, 86).Hidden();
        banner.AddHeading("Number", "", 104, 72).Tinted(Rgba.White).At(0, 4);
        return banner.Node;
    }

    private static void Build()
    {
        var screen = Ui.Canvas(Name, sortingOrder: 10).Node;
        screen.AddBackdrop(Backdrop.Study);
        var example = screen.Add<BrindleExample>();
        screen.Add<BrindleExampleAudio>().audioSource = screen.Add(() =>
            new SoundSource { Clip = LearningSounds.Effect("CoinCollect") }
        );

        var card = screen.AddCard("Card", 1400, 1040);
        card.AddImage("Coin", WidgetArt.Coin, 110, 110).At(-90, 410);
        example.CoinsText = card.AddHeading("Purse", "0", 260, 92).Aligned(Alignment.Left).At(120, 412);

        // Has to exist before the buttons, since the "Shop panel" handlers below use it.
        var shop = ShopPanel.Add(screen);
        // Two columns of 600 and a gap of 28 take 1228 of the card's 1400. Nine buttons make five
        // rows, 732 high, which around -70 end at 296, below the purse.
        var buttons = card.AddGrid("Buttons", columns: 2, new(600, 124), spacing: 28).At(0, -70);
        // The label serves as both node name and text. Returning the button lets callers keep it
        // or add a second handler.
        UiButton Add(string label, Tone tone, Action action) =>
            buttons.AddPillButton(label, label, tone).OnClick(action);

        Add("Compulsory question", Tone.Green, example.AskCompulsoryQuestion);
        example.AskCurrencyGoalButton = Add("Revive questions", Tone.Green, example.AskReviveQuestion);
        Add("Shop questions", Tone.Green, example.AskShopQuestion);
        Add("Open shop", Tone.Yellow, example.OpenShop);
        // Finds the panel by its node name and activates it; the refresh is registered second, to
        // follow the activation.
        Add("Shop panel", Tone.Yellow, () => shop.Node["ShopPanel"].SetActive(true)).OnClick(shop.UpdateShop);
        Add("Reset coins", Tone.Yellow, example.ResetCoins);
        Add("Maths hub", Tone.Cream, example.BackToNumbernook);
        Add("Cross-promotion", Tone.Cream, example.TestCrossPromotion);
        // Stores the label rather than the button, so that its wording can be changed when playing
        // is toggled.
        example.TogglePlayButtonText = Add("Start Playing", Tone.Cream, example.TogglePlaying).Label;
    }
}
