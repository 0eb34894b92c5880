/*
 * Sets up the learning layer's starting scene. Install prepares the setup controller and the
 * resources, then registers Build with the stage under the scene's name. Build makes a root
 * canvas, puts the controller, services, analytics and sounds on nodes below it, and then adds the
 * sorted layers for terms, waiting and messages. The splash, the error console and two event
 * listeners are built outside that root. Components find their partners mainly through references
 * set here, so the controller is made before the message boxes that call it.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Questions;

namespace Marrowvale.Content.Learning;

/// <summary>The first scene: the splash, and the learning layer's services, which stay for the whole run.</summary>
public static class ShellScene
{
    public const string Name = "Learning";

    /// <summary>
    /// Resources are registered before the scene, so that they are in the catalog by the time Build
    /// runs.
    /// </summary>
    internal static void Install()
    {
        BrindleSetupController.OnRuntimeMethodLoad();
        ShellResources.Install();
        Stage.Register(Name, Build, BrindleSetupController.FirstScene);
    }

    private static void Build()
    {
        var canvas = Ui.Canvas("Brindle", LearningOrder.MainMenu);
        var root = canvas.Node;
        root.Add<UiEventSystem>();
        root.AddLayer("MenuPanels");

        var controller = AddController(canvas);
        AddServices(root);
        AddAnalytics(root);
        AddSounds(root);
        TermsPanel.Build(root.AddSortedLayer("Terms", LearningOrder.Terms));
        WaitOverlay.Build(root.AddSortedLayer("WorkingScreenCanvas", LearningOrder.Overlay));
        MessageBoxes.Build(root.AddSortedLayer("Messages", LearningOrder.Messages), controller);

        Splash.Build();
        ErrorConsole.Build();
        new Node("GamePlayDeepLink").Add<GamePlayDeepLink>();
        new Node("AppleInAppEvents").Add<BrindleAppleInAppEvents>();
    }

    private static BrindleSetupController AddController(UiCanvas canvas)
    {
        var node = new Node("SetupController", canvas.Node);
        // The four panel templates are loaded while the scene is being built, so they must be in
        // the catalog before that. The canvas group goes on the root canvas and not on this node,
        // and thus covers the whole shell canvas.
        return node.Add(() =>
            new BrindleSetupController
            {
                IsPortraitMode = false,
                canvas = canvas,
                canvasGroup = canvas.Node.Add<UiGroup>(),
                BrindleOnboardingTemplate = Catalog.Load<Template>(LearningPanels.Onboarding),
                BrindleRegistrationTemplate = Catalog.Load<Template>(LearningPanels.Registration),
                BrindleMainMenuTemplate = Catalog.Load<Template>(LearningPanels.MainMenu),
                BrindleQuestionsMathTemplate = Catalog.Load<Template>(LearningPanels.QuestionsMath),
                attributionManager = new Node("Attribution", node).Add<BrindleAttributionManager>(),
                androidRateMeTemplate = new("AndroidRateMe", () => new Node().Add<BrindleAndroidReviewManager>().Node),
            }
        );
    }

    private static void AddServices(Node root)
    {
        var node = new Node("Services", root);
        node.Add<BrindleUI>();
        node.Add<SdkGameManager>();
        node.Add<DetectDeviceLanguage>();
        node.Add<LocalisationHandler>();
        node.Add<BrindleLocalisation>();
        node.Add<BrindleDownloadHandler>();
        node.Add<BrindleSDKVerifyVersion>();
        node.Add<BrindleWebEngageController>();
        node.Add<BrindleFirebase>();
        // The gate is passed as a template, so the parental control holds the means to make the
        // panel and not a finished one.
        node.Add(() => new BrindleParentalControl { parentPanelGO = new("Gate", GatePanel.Build) });
        node.Add<BrindleRewardSystemMath>();
        node.Add<InitializeGamingServices>();
    }

    private static void AddAnalytics(Node root)
    {
        var node = new Node("Analytics", root);
        // Each analytics service has a node of its own, and the handler gets the nodes, not the
        // components. A further service needs an entry in this list.
        node.Add(() =>
            new AnalyticsHandler
            {
                analyticsObj =
                [
                    new Node("WebEngage", node).Add<WebEngageAnalytics>().Node,
                    new Node("Firebase", node).Add<FirebaseAnalytics>().Node,
                ],
            }
        );
    }

    private static void AddSounds(Node root)
    {
        var node = new Node("AudioManager", root);
        LearningSounds.AddEffectsTo(node);
        // The constructor attaches the node to its parent, so the result can be dropped; only the
        // named child is wanted.
        _ = new Node("VoiceOver", node);
        new Node("VideoAudio", node).Add<SoundSource>();
        // The common source sits on the AudioManager node itself, while single clips get nodes of
        // their own from the template.
        node.Add(() =>
            new BrindleAudioManager
            {
                commonSource = node.Add<SoundSource>(),
                BrindleAudioClip = new("BrindleAudioClip", () => new Node().Add<SoundSource>().Node),
            }
        );
    }

    /// <summary>
    /// A nested canvas would normally sort with its root, which is at 100. Overriding that lets the
    /// given order decide, so Messages at 400 covers the wait overlay at 300 whatever the order of
    /// the calls in Build.
    /// </summary>
    private static Node AddSortedLayer(this Node root, string name, int order) =>
        root.AddLayer(name).Node.Add(() => new UiCanvas { OverridesSorting = true, SortingOrder = order }).Node;
}
