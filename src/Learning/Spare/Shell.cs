using System.Globalization;
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Shell;

// Makers of what the game's start and an island's first state bring.

/// <summary>Keeps the first node that carries it through scene loads, and destroys every later one.</summary>
public sealed class DontDestroy : Component
{
    public static Node? instance;

    public override void OnCreate()
    {
        Stage.Keep(Node);
        if (instance != null)
        {
            Node.Destroy();
            return;
        }

        instance = Node;
    }
}

/// <summary>Keeps the parent of the first node that carries it through scene loads, and destroys every later one.</summary>
public sealed class DontDestroyParent : Component
{
    public static Node? instance;

    public override void OnCreate()
    {
        if (instance != null)
        {
            Node.Destroy();
            return;
        }

        instance = Node;
        Stage.Keep(Node.Parent ?? Node);
    }
}

// Markers and records that nothing reads.

/// <summary>Holds the templates with which a game could give the learning screens its own look.</summary>
public sealed class BrindleCustomizationManager : Component
{
    public List<Template> CustomizationTemplates = [];
}

/// <summary>What a tile knows about its video.</summary>
public sealed class BrindleVideoDetails : Component
{
    public int Id;
    public string VideoURL = "";
    public string VideoThumbnailURL = "";
    public string VideoTitle = "";
    public int VideoLength;
}

/// <summary>Holds on to a texture that is drawn into.</summary>
public sealed class RenderTextureFix : Component
{
    public TargetTexture? texture;
}

/// <summary>Holds the template of a loading bar for whoever wants one.</summary>
public sealed class BrindleLoadScreen : Component
{
    public static BrindleLoadScreen Instance = null!;

    public Template? LoadingBar;

    public override void OnCreate() => Instance = Instance.OrNull() ?? this;
}

/// <summary>Marks the place of a push service that this edition does not use.</summary>
public sealed class CleverTapPN : Component;

/// <summary>Marks the place of a second push service that this edition does not use.</summary>
public sealed class FirebasePN : Component;

// Movements, fades and switches that motion clips make here.

/// <summary>Shows its sprites in turn, also while the game stands still.</summary>
public sealed class ImageBlinker : QuarnImage
{
    public Sprite[] images = [];
    public float blinkTime = 0.5f;

    private int count;
    private float lastBlinkTime;

    public override void OnActivate() => count = 0;

    public override void OnFrame()
    {
        if (images.Length > 0 && Clock.RealTime - lastBlinkTime > blinkTime)
        {
            lastBlinkTime = Clock.RealTime;
            Set(images[IncrementCount()]);
        }
    }

    public int IncrementCount() => count = (count + 1) % images.Length;
}

/// <summary>A panel tween that hides its panel once it has closed, and never closes by itself.</summary>
public sealed class PlaneTweener : TweenMe
{
    public override void OnActivate()
    {
        if (showOnEnable)
        {
            Show();
        }
    }

    public override void Close(Action? onClose) =>
        base.Close(() =>
        {
            Node.OrNull()?.SetActive(false);
            onClose?.Invoke();
        });
}

/// <summary>Holds a sprite, whether its node is part of a screen or of the world.</summary>
public class QuarnImage : Component
{
    private UiImage? img;
    private SpriteView? sr;

    public override void OnCreate()
    {
        img = Get<UiImage>();
        sr = Get<SpriteView>();
        if (img == null && sr == null)
        {
            EngineLog.Error(Name + " must have image or sprite");
            Enabled = false;
        }
    }

    public void Set(Sprite? sprite)
    {
        img?.Sprite = sprite;
        sr?.Sprite = sprite;
    }

    public Sprite? Get() => img != null ? img.Sprite : sr?.Sprite;
}

// Pages, rows and panels whose task another has.

/// <summary>Shows a picture that the server's texts name, once those have had time to arrive.</summary>
public sealed class ImageDownloader : Component
{
    private const float StartSeconds = 5;

    public UiImage downloadedImage = null!;
    public string type = "";
    public string subType = "";
    public string key = "";
    public int version;
    public string url = "";

    /// <summary>The number after an address's last "@"; 1 without one, 0 if no number follows.</summary>
    public static int GetVersion(string url) => url.Split('@') is [_, .., var tail] ? tail.AsWholeNumber() ?? 0 : 1;

    public override void OnFirstFrame() => CallLater(OnStart, StartSeconds);

    public void OnStart()
    {
        url = Facade.GetImageUrl(type, subType, key);
        version = GetVersion(url);
        BrindleDownloadHandler.instance.LoadImage(url, version, LoadImage);
    }

    public void LoadImage(Texture texture)
    {
        EngineLog.Error("LoadImage:: CallBack()");
        downloadedImage.Sprite = Sprite.Of(texture);
    }
}

/// <summary>An older panel that asks a frequent player's family for a review after a week away.</summary>
public sealed class BrindleReview : Component
{
    private const int MostPlaysUnasked = 14;
    private const int DaysAway = 7;

    private Node _reviewPanel = null!;

    public override void OnFirstFrame() => _reviewPanel = Node["ReviewPanel"];

    public override void OnPause(bool paused)
    {
        if (!paused)
        {
            CheckShowCondition();
        }
    }

    public void CheckShowCondition()
    {
        var today = Clock.Now.Date.ToFileTime();
        var week = Clock.Now.Date.AddDays(DaysAway).ToFileTime() - today;
        var lastPlay = long.TryParse(
            BrindlePlayerPrefs.GetStringPrefs("BrindleLastPlayLong"),
            CultureInfo.InvariantCulture,
            out var stored
        )
            ? stored
            : long.MaxValue;
        if (week < today - lastPlay && BrindlePlayerPrefs.GetIntPrefs("BrindleTimesPlayed") > MostPlaysUnasked)
        {
            _reviewPanel.SetActive(true);
        }
    }

    public void GoToReview() => OutsideLinks.OpenPage(Launch.ServicesRoot + "/pages/games");

    public void CloseReviewPanel() => _reviewPanel.SetActive(false);
}

// Parts that act only when called, and that no code or control calls.

/// <summary>Can show the game's button to the learning hub after a while.</summary>
public sealed class BrindleGamePlayBtn : Component
{
    public Node numbernookBtn = null!;

    public IEnumerator waitToEnable(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        numbernookBtn.SetActive(true);
    }
}

// Shapes drawn from nodes; the islands' drawings have theirs ready.

/// <summary>Draws a line under the one-line label on its node.</summary>
public sealed class Underline : Component
{
    private const float ShareOfLineHeight = 0.1f;

    public int underlineStart;
    public int underlineEnd;

    private UiLabel text = null!;
    private UiRect lineRectTransform = null!;

    public override void OnFirstFrame()
    {
        text = Get<UiLabel>()!;
        var lineImage = new Node("Underline", Node).Add<UiImage>();
        lineImage.Colour = text.Colour;
        lineImage.TakesTouches = false;
        lineRectTransform = lineImage.Rect;
        lineRectTransform.SetAnchors(text.Rect.Pivot, text.Rect.Pivot);
        lineRectTransform.Size = Vec2.Zero;
    }

    public override void OnFrame()
    {
        var layout = text.Layout;
        underlineStart = 0;
        underlineEnd = layout.CharacterCount;
        if (underlineEnd == 0 || layout.Lines.Count == 0)
        {
            return;
        }

        var first = layout.CaretBox(underlineStart);
        var end = layout.CaretBox(underlineEnd);
        var height = layout.Lines[0].Height;
        lineRectTransform.AnchoredPosition = new((first.Center.X + end.Center.X) / 2, first.Center.Y - height / 2);
        lineRectTransform.Size = new(MathF.Abs(first.Center.X - end.Center.X), height * ShareOfLineHeight);
    }
}

// Silencers of a sound or a mascot that is quiet by then.

/// <summary>Silences one sound of the game while the learning screens cover it.</summary>
public sealed class MuteAudio : Component
{
    /// <summary>The source was last set to play.</summary>
    public bool brindleStatus;
    public Node? m_TargetTransform;
    public SoundSource? m_Source;

    // Starting as the flag makes the first frame apply the state, whichever it is.
    public override void OnFirstFrame() => brindleStatus = BrindleUI.uienabled;

    public override void OnFrame()
    {
        var covered = BrindleUI.uienabled;
        if (covered != brindleStatus)
        {
            return;
        }

        brindleStatus = !covered;
        if (TryGet<SoundSource>(out var source))
        {
            source.Volume = covered ? 0 : 1;
            source.Muted = source.Paused = covered;
        }
    }
}

/// <summary>The same reset under the name that the home screen knows.</summary>
public sealed class ResetAnimator : ResetAnimatorHandler;

/// <summary>For a screen that covers the home screen: a second after it opens, the mascot's timer and the slides stop.</summary>
public sealed class StopResumeMascotScript : Component
{
    public override void OnActivate()
    {
        EngineLog.Info("On Enable StopResumeMascotScript");
        CallLater(StopHomeScreen, 1);
    }

    private static void StopHomeScreen() => HomeGameScreen.instance.OrNull()?.Enabled = false;
}
