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
