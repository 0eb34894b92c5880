using Tumbocraft.Services.Bindings;

namespace Marrowvale.Game.WorldMap;

/// <summary>The title screen's way to the studio's other games, hidden until its picture is there.</summary>
public class MoreAppsIcon : MoreAppsIconBase
{
    public static MoreAppsIcon? m_Instance;

    public UiImage m_Sprite = null!;
    public UiImage m_Sprite2 = null!;

    public override void OnCreate()
    {
        m_Instance = this;
        SetGuiObjects(false);
    }

    public override void OnTearDown()
    {
        m_Instance = null;
        SetGuiObjects(false);
    }

    public override void OpenStore()
    {
        if (MoreApps.Instance == null)
        {
            return;
        }

        GuiSounds.Click(Node);
        Analytics.instance.LogEvent("MA_Open");
        MoreApps.Instance.OpenStore();
    }

    public override void Setup()
    {
        if (StoredPicture(IconName) is not { } icon)
        {
            return;
        }

        m_Sprite.Sprite = m_Sprite2.Sprite = icon;
        m_Sprite.SetNativeSize();
        m_Sprite2.SetNativeSize();
        SetGuiObjects(true);
    }

    public void SetGuiObjects(bool visible) =>
        GuiElementsManager.Instance.OrNull()?.SetElementStatus(GuiKeys.MoreAppsIcon, "Creator", !visible);
}

/// <summary>The title screen's icon for the studio's other games, as Base64.</summary>
public class MoreAppsIconInfo
{
    public string IconBinary = "";
}

/// <summary>Fetches and stores the icon that leads to the studio's other games.</summary>
public class MoreAppsIconBase()
    : VersionedAdverts<MoreAppsIconInfo>(
        "MoreAppsIconInfo",
        "MoreAppsIconVersion",
        "MoreAppsIconInfoVersion",
        "MoreAppsIconInfo",
        "MoreAppsICON"
    )
{
    protected const string IconName = "Icon";

    protected MoreAppsIconInfo? m_MoreAppsIconInfo;

    /// <summary>The one way to make the icon appear. The game as shipped does not call it.</summary>
    public virtual void Initialize() => StartLoading();

    public virtual void OpenStore() { }

    public override void RequestPngs(MoreAppsIconInfo record)
    {
        if (!IsEmbedded(record.IconBinary))
        {
            Stop();
            return;
        }

        m_PngRequests = [];
        SaveFileFrom64(GetPersistentPath(), record.IconBinary, IconName + Png);
    }

    protected override void Keep(MoreAppsIconInfo description) => m_MoreAppsIconInfo = description;
}

/// <summary>Room for the panel's pictures, which the panel does not need.</summary>
public class MoreAppsComponents
{
    public Texture? m_Icon;
    public Texture? m_MainBanner;
    public List<Texture> m_Banners = [];
}
