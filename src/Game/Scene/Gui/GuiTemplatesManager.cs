namespace Marrowvale.Game.Scene;

/// <summary>Keeps the large screens, one for each key, only for as long as they are needed.</summary>
public class GuiTemplatesManager : AdvancedBehaviour_Old
{
    public const string Folder = "LargeDataTemplates/";
    public const string IntroKey = "Intro";
    public const string MapKey = "Map";

    public static GuiTemplatesManager Instance = null!;

    public Node m_IntroParent = null!;
    public Node m_MapParent = null!;

    private readonly Dictionary<string, Node> m_Objects = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void Load()
    {
        Set(IntroKey, "Intro_Dragons", m_IntroParent);
        Set(MapKey, "Map_Template", m_MapParent);
    }

    /// <summary>The new object, or null if the key holds that template already or there is no such template.</summary>
    public Node? Set(string key, string name, Node parent)
    {
        if (m_Objects.TryGetValue(key, out var held) && held.Name == name)
        {
            return null;
        }

        UnSet(key);
        if (Catalog.Load<Template>(Folder + name) is not { } template)
        {
            return null;
        }

        var instance = template.Spawn(parent, copy => copy.Name = name);
        SceneObjectHelper.Identity(instance);
        instance.Get<UiRect>()?.SetOffsets(Vec2.Zero, Vec2.Zero);
        return m_Objects[key] = instance;
    }

    /// <summary>Sets a template under a child of the GUI root, and gives that child.</summary>
    public Node Set(string key, string name, string parentName)
    {
        var holder = GlobalDestinationManager.Instance.m_Gui[parentName];
        Set(key, name, holder);
        return holder;
    }

    public void UnSet(string key)
    {
        if (m_Objects.Remove(key, out var held))
        {
            held.Destroy();
        }
    }

    public bool Contains(string key) => m_Objects.ContainsKey(key);
}
