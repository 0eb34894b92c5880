using System.Text;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Accounts;

// Markers and records that nothing reads.

/// <summary>Marks the label of the default age. The age page fills it.</summary>
public sealed class SetDefaultSelectedAge : Component
{
    public UiLabel? m_Text;
}

// Pages, rows and panels whose task another has.

/// <summary>A mark on an interest that each tap shows or hides.</summary>
public sealed class BrindleSelectInterest : Component
{
    public void OnInterestClick() => Node.SetActive(!Node.IsActiveSelf);
}

/// <summary>A mark on a subject that each tap shows or hides.</summary>
public sealed class BrindleSelectSubject : Component
{
    public void OnSubjectClick() => Node.SetActive(!Node.IsActiveSelf);
}

/// <summary>Three dots that tell how far the row of avatars has been scrolled.</summary>
public sealed class PickAvatarScroll : AccountComponent
{
    private const float CurrentDot = 28;
    private const float OtherDot = 14;

    public UiScrollBar horizontalscroll = null!;
    public UiImage[] counters = [];
    public UiScrollView? horizontalRect;

    public override void OnFirstFrame()
    {
        if (!Controller.IsPortraitMode)
        {
            horizontalRect?.HorizontalPosition = 0;
        }
    }

    public override void OnFrame()
    {
        var current = horizontalscroll.Value switch
        {
            <= 0.35f => 0,
            <= 0.8f => 1,
            _ => 2,
        };
        foreach (var (i, dot) in counters.Index())
        {
            var (size, alpha) = i == current ? (CurrentDot, 1) : (OtherDot, PageDots.DimAlpha);
            PageDots.Show(dot, Vec2.One * size, alpha);
        }
    }
}

/// <summary>An age on a small wheel with markers of its own. Confirming shows it, and stores nothing.</summary>
public sealed class PositionFinderLandscape : AgeWheelItem
{
    public Node Selector1 = null!;
    public Node Selector2 = null!;
    public Node Selector3 = null!;
    public UiButton continueAge = null!;
    public UiLabel ageContainer = null!;

    protected override (float, float, float) FontSizes => (48, 38, 32);

    public override void OnFirstFrame() => Mount(Selector1, Selector2, Selector3, continueAge);

    public override void OnAgeClick() => ageContainer.Text = m_Text.Text;
}

// Parts of developers' test scenes, which the game does not ship.

/// <summary>Lets a button load a scene by its name.</summary>
public sealed class MenuHandler : Component
{
    public void OnClickScene(string str) => Stage.Load(str);
}

/// <summary>Sends one hand-written question request and logs the answer.</summary>
public sealed class POSTData : Component
{
    private const string Route = "/apis/productservice/v2/question?l=en_us&version=6.0";

    public string JSON = "";

    public override void OnFirstFrame() => StartRoutine(Post());

    private IEnumerator Post()
    {
        var call = new WebCall("POST", Launch.ServicesRoot + Route, Encoding.UTF8.GetBytes(JSON))
        {
            Headers = { ["Content-Type"] = "application/json" },
        };
        yield return call.Send();
        EngineLog.Info(call.IsNetworkError ? "Error While Sending: " + call.Error : "Received: " + call.Text);
    }
}

/// <summary>Turns a press and its release into two events that a screen can bind.</summary>
public sealed class PointerUpDownCallBack : Component, IPressListener
{
    public Signal m_onPointerUp = new();
    public Signal m_onPointerDown = new();

    public void OnPointerDown(PointerEvent eventData)
    {
        EngineLog.Error("Slider Down");
        m_onPointerDown.Raise();
    }

    public void OnPointerUp(PointerEvent eventData)
    {
        EngineLog.Error("Slider Up");
        m_onPointerUp.Raise();
    }
}

/// <summary>Asks for one screen orientation when its scene starts.</summary>
public sealed class RotationScript : Component
{
    public bool isPortrait;

    public override void OnFirstFrame() => Device.WantsPortrait = isPortrait;
}

/// <summary>Adds the first picture of one sprite sheet after another to a label, to look them over.</summary>
public sealed class TmpTest : Component
{
    public UiLabel Tmp = null!;
    public int From;
    public int to;

    public override void OnFirstFrame() => StartRoutine(Addtext());

    public IEnumerator Addtext()
    {
        do
        {
            yield return Wait.Seconds(1);
            Tmp.Text += $" <size=400><sprite=\"MT_SpriteSheet_0{From.AsText()}\" index=0>";
        } while (++From <= to);
    }
}

/// <summary>Lets a button load a scene by its index.</summary>
public sealed class goToScene : Component
{
    public void GoToScene(int i) => Stage.Load(i);
}

// Parts that act only when called, and that no code or control calls.

/// <summary>Lets a label of the grown-ups' screens be given the key of a server text.</summary>
public sealed class BrindleGrownUPDynamicText : Component
{
    public void UpdateText(string key) => Get<LocaliseText>()!.Text = Facade.LocalizeText(key);
}

/// <summary>A page's own texts and media in each language.</summary>
public sealed class LangTranslationOnBoarding
{
    public ScreensDataOnBoarding? en_us;
    public ScreensDataOnBoarding? en_gb;
    public ScreensDataOnBoarding? da;
    public ScreensDataOnBoarding? sv;
    public ScreensDataOnBoarding? nb;
    public ScreensDataOnBoarding? es;
}

/// <summary>A page's own texts and media in one language.</summary>
public sealed class ScreensDataOnBoarding
{
    public string? videourl;
    public string? imageurl;
    public string? headertext;
    public string[] bodytext = [];
}
