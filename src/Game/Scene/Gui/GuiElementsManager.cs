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
