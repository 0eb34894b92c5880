namespace Marrowvale.Game.Scene;

/// <summary>Remembers who wants each GUI element hidden. An element shows while nobody does.</summary>
public class GuiElementsManager : AdvancedBehaviour_Old
{
    public static GuiElementsManager Instance = null!;

    private readonly Dictionary<string, HashSet<string>> m_Permissions = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>With <paramref name="permit"/> true the owner hides the key; with false it stops doing so.</summary>
    public void SetElementStatus(string key, string owner, bool permit)
    {
        if (permit)
        {
            m_Permissions.TryAdd(key, []);
            m_Permissions[key].Add(owner);
        }
        else
        {
            m_Permissions.GetValueOrDefault(key)?.Remove(owner);
        }

        Refresh();
    }

    public bool GetVisualState(string key) => m_Permissions.GetValueOrDefault(key) is not { Count: > 0 };

    public void Refresh()
    {
        foreach (var element in Stage.FindAll<GuiElementBase>())
        {
            element.Refresh();
        }
    }
}

/// <summary>A piece of the GUI that is told whenever any element is hidden or released.</summary>
public class GuiElementBase : AdvancedBehaviour_Old
{
    public virtual void Refresh() { }
}

/// <summary>A GUI element that shows while nobody hides its key or its group's.</summary>
public class GuiFilterElementBase : GuiElementBase
{
    public string m_Key = "";
    public string m_GroupKey = "";

    public override void OnFirstFrame() => Refresh();

    public override void Refresh()
    {
        if (GuiElementsManager.Instance.OrNull() is { } manager)
        {
            SetVisible(manager.GetVisualState(m_Key) && (m_GroupKey == "" || manager.GetVisualState(m_GroupKey)));
        }
    }

    public virtual void SetVisible(bool visible) { }

    /// <summary>The slide that the moving docks share, ready to go.</summary>
    protected static TweenAdaptive Slide(Node node, Vec3 to, float time) =>
        TweenAdaptive.Begin(node).DelayFrames(2).LocalPosition(to, time * 0.05f).SmoothOut(0.03f).SmoothIn(6);
}

/// <summary>A collider that is on only while its key is visible.</summary>
public class GuiColliderBasedDock : GuiFilterElementBase
{
    public Collider? m_Collider;

    public override void SetVisible(bool visible) => m_Collider.OrNull()?.Enabled = visible;
}

/// <summary>An image that takes touches only while its key is visible.</summary>
public class GuiImageBasedDock : GuiFilterElementBase
{
    public UiImage? m_PhysicsImage;

    public override void SetVisible(bool visible) => m_PhysicsImage.OrNull()?.TakesTouches = visible;
}

/// <summary>A screen button that slides away while hidden, and takes touches only once it is back.</summary>
public class GuiImageBasedTweenDock : GuiImageBasedDock
{
    public Node? m_Transform;
    public Vec3 m_Hidden;
    public Vec3 m_Visible;
    public float m_Time;

    public override void OnFirstFrame()
    {
        m_Transform.OrNull()?.LocalPosition = m_Hidden;
        Refresh();
    }

    public override void SetVisible(bool visible)
    {
        if (m_Transform == null)
        {
            return;
        }

        if (!visible)
        {
            base.SetVisible(false);
        }

        Slide(m_Transform, visible ? m_Visible : m_Hidden, m_Time).FinishMethod(() => base.SetVisible(visible)).Go();
    }
}

/// <summary>The keys of the GUI elements that several owners hide.</summary>
public static class GuiKeys
{
    /// <summary>An island's buttons.</summary>
    public const string Dock = "Dock";
    public const string MoreAppsIcon = "MoreAppsIcon";
    public const string MapHome = "MapHome";
    public const string MapReload = "MapReload";
    public const string MapZoom = "MapZoom";
    public const string StickerBack = "StickerBack";
    public const string XMassGifts = "XMassGifts";
}

/// <summary>Buttons in the world that slide away while hidden, and can be touched only once they are back.</summary>
public class GuiPhysicsBasedTweenDock : GuiFilterElementBase
{
    private const float ShowDelay = 0.6f;

    public PhysicsBody[] m_Body = [];
    public Node? m_Transform;
    public Vec3 m_Hidden;
    public Vec3 m_Visible;
    public float m_Time;

    public override void OnFirstFrame()
    {
        m_Transform.OrNull()?.LocalPosition = m_Hidden;
        Refresh();
    }

    public override void SetVisible(bool visible)
    {
        if (m_Transform == null)
        {
            return;
        }

        if (!visible)
        {
            EnableBodies(false);
        }

        Slide(m_Transform, visible ? m_Visible : m_Hidden, m_Time)
            .Delay(visible ? ShowDelay : 0)
            .DontUseAdaptivity()
            .FinishMethod(() =>
            {
                EnableBodies(visible);
                OnFinish(visible);
            })
            .Go();
    }

    public virtual void OnFinish(bool visible) { }

    private void EnableBodies(bool enabled)
    {
        foreach (var body in m_Body)
        {
            body.EnableBy(enabled, this.HashKey());
        }
    }
}
