/*
 * Builds the screen on which questions are asked and registers it as a catalog template.
 * `AddStage` makes the shared parts, namely sounds, backdrop, answer area, mascot with its speech
 * bubble, quit button and intro and outro screens, and returns them as a `RunStage`. `Build` adds
 * the older hints and the driver component for real runs, while the samples scene puts a different
 * handler on the same stage. The mascot panel and the quit button start hidden, so whoever plays
 * the questions has to show them.
 */
using Brindle.IntroOutro;
using Brindle.MathsTemplate;
using Brindle.Tween.Utility;
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Templates;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Marrowvale.Content.Learning;

/// <summary>The screen of a question run: the bluebird asks from its bough, and the answer panel fills the rest.</summary>
internal static class QuestionPanel
{
    /// <summary>The area that an answer panel's root is stretched over.</summary>
    public const float AnswerWidth = 1900,
        AnswerHeight = 820;

    /// <summary>
    /// The answer area reaches from -560 to 260. The question bubble starts at 324, so there are 64
    /// units between them; a taller area or a higher centre uses up that space.
    /// </summary>
    private const float AnswerY = -150;

    /// <summary>
    /// Registers the screen's builder under its catalog name, along with the pictures and the
    /// samples scene. Nothing is placed on screen by this call.
    /// </summary>
    public static void Install()
    {
        Catalog.AddTemplate(LearningPanels.QuestionsMath, Build);
        QuestionPictures.Install();
        QuestionSamplesScene.Install();
    }

    /// <summary>Adds the screen on which the driver and the trial handler both play their questions.</summary>
    public static RunStage AddStage(string name)
    {
        var root = Ui.Canvas(name, LearningOrder.Questions).Node;
        AddSounds(root);
        var panel = root.AddLayer("QuestionPanel").Node;
        // Added first to lie behind everything else on the panel. The answers, the mascot's panel
        // and the quit button follow in that order, each in front of the one before.
        panel.AddImage("Backdrop", RunArt.Scenery("Bough")).Stretched();
        var answers = panel.AddBox("Answers", AnswerWidth, AnswerHeight).At(0, AnswerY).Node;
        var mascot = AddUpperPanel(panel).Hidden();
        var close = panel.AddCloseButton("Quit").Hidden();
        return new(root, panel, answers, mascot, close, RunScreens.AddManager(root));
    }

    /// <summary>
    /// Puts the driver on the stage's root, not on the panel, which starts hidden. `questionPanel`
    /// and `questionPanelObj` are the same node. The shop buttons are made from `CoinTier.All` in
    /// its order, so runs of 5, 15 and 30 questions carry the rewards of the small, medium and
    /// large tiers.
    /// </summary>
    private static Node Build()
    {
        var stage = AddStage("QuestionsMath");
        stage.Panel.Hidden().Enters<TweenPanel>(PanelTweenBase.ShowEffect.Alpha, 0.2f, Ease.Linear);
        AddOlderHints(stage);
        return stage
            .Root.Add(() =>
                new MathsTemplateMasterClass
                {
                    questionPanel = stage.Panel,
                    questionPanelObj = stage.Panel,
                    m_parentCanvas = stage.Answers,
                    upperPanel = stage.Mascot,
                    closeButton = stage.Close,
                    introOutroManager = stage.Screens,
                    brindleShopButtons =
                    [
                        .. CoinTier.All.Select(tier => new BrindleShopDataClass
                        {
                            totalQuestions = tier.Questions,
                            rewardValue = tier.Coins,
                        }),
                    ],
                }
            )
            .Node;
    }

    private static void AddSounds(Node root)
    {
        var node = new Node("Sounds", root);
        // The lambda also adds the two sound sources to the same node, so the manager has both
        // when it is attached.
        node.Add(() =>
            new MathsTemplateSoundManager
            {
                m_audioSource = node.Add<SoundSource>(),
                m_audioSource2 = node.Add<SoundSource>(),
                correctOptionSound = LearningSounds.CorrectOption,
                wrongOptionSound = LearningSounds.WrongOption,
                correctMascotSound = LearningSounds.CorrectMascot,
                wrongMascotSound = LearningSounds.WrongMascot,
                pokeMascotSound = LearningSounds.PokeMascot,
                impatientMascotSound = LearningSounds.ImpatientMascot,
                questionCounterSound = LearningSounds.QuestionCounter,
                introScreenSound = LearningSounds.IntroScreen,
                outroScreenSound = LearningSounds.OutroScreen,
            }
        );
    }

    /// <summary>
    /// Creates the component first and fills its fields as the parts are made. The caller hides the
    /// whole panel through the returned component.
    /// </summary>
    private static MascotUpperPanelScript AddUpperPanel(Node panel)
    {
        var upper = panel.AddLayer("UpperPanel").Node.Add<MascotUpperPanelScript>();

        upper.mascotAnimator = upper.AddMascot("Mascot", Mascot.Bluebird, 260).At(-810, 440);
        upper.mascotButton = upper.mascotAnimator.Node.Add<UiButton>();
        // The mascot's pop is delayed by 0.3, while the bubble's is given no delay.
        upper.mascotButton.Node.Pops<TweenPanel>(delay: 0.3f);

        // The pivot is on the left, the side with the tail and the mascot, so that scaling the
        // bubble keeps that edge in place.
        var bubble = upper.AddBubble("Bubble", 1420, 216).At(110, 432).Pivoted(Alignment.Left);
        bubble.Node["Tail"].Anchored(Alignment.Left, -14, 0).Turned(-90);
        bubble.Node.Pops<TweenPanel>();
        upper.questionBubble = bubble.Node;
        // The right inset of 176 keeps the text clear of the listen button, whose far edge is 100
        // + 66 = 166 from the bubble's side.
        upper.questionText = bubble.AddCaption("", 84, name: "Question").Stretched(48, 28, 176, 16);
        upper.soundButton = bubble
            .AddRoundButton("Listen", Icon.Speaker, Tone.Teal, 132)
            .Anchored(Alignment.Right, -100, 4)
            .OnClick(upper.QuestionScreen_audio_btn_clk);

        // Added last, so it lies over the mascot and bubble; being untouchable, it does not take
        // their clicks.
        var rosette = upper.AddImage("Counter", RunArt.Prop("Rosette"), 546, 624).At(0, -60).Untouchable();
        upper.questionCounter = rosette.Node;
        upper.counterText = rosette.AddHeading("Number", "1", 280, 210).At(0, 56);
        return upper;
    }

    private static void AddOlderHints(RunStage stage)
    {
        // This box has the same size and place as the answer area. Taking over the answers'
        // sibling index pushes them one place on, so the hints lie behind the answers.
        stage
            .Panel.AddBox("QuestionVisualPanel", AnswerWidth, AnswerHeight)
            .At(0, AnswerY)
            .Set(box => box.Node.SiblingIndex = stage.Answers.SiblingIndex)
            .AddLayer("VisualHintTarget")
            .AddLayer("VisualHintPanel");
        stage.Root.Add<BrindleVisualHintCreator>(VisualHintTemplates.GiveTo);
    }
}

/// <summary>The parts of a question screen that whoever plays the questions needs.</summary>
internal sealed record RunStage(
    Node Root,
    Node Panel,
    Node Answers,
    MascotUpperPanelScript Mascot,
    UiButton Close,
    BrindleIntroOutroManager Screens
);
