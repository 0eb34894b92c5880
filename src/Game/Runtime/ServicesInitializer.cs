/*
 * Spawns three service templates under its own node on creation, and offers helpers to spawn
 * further ones and to register components by type.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>Creates the service objects when the game starts.</summary>
public class ServicesInitializer : Component
{
    public Template FirebaseAnalytics = null!;
    public Template InitRemoteConfig = null!;
    public Template RateAndReviewManager = null!;
    public Node guiParent = null!;

    private readonly Dictionary<Type, Component> m_Objects = [];

    public override void OnCreate()
    {
        InitService(FirebaseAnalytics);
        InitService(InitRemoteConfig);
        InitService(RateAndReviewManager);
    }

    public void InitService(Template service) => service.Spawn(Node);

    public void InitGUIService(Template service) => service.Spawn(guiParent);

    /// <summary>
    /// The key is the exact runtime type, so a subclass and its base do not collide. A second
    /// component of one type is logged and then replaces the first.
    /// </summary>
    public void AddObject(Component? component)
    {
        if (component == null)
        {
            return;
        }

        if (m_Objects.ContainsKey(component.GetType()))
        {
            Log.Error("Services object duplicate " + component.Name);
        }

        m_Objects[component.GetType()] = component;
    }

    /// <summary>
    /// Each call spawns a new instance, under this node if no parent is given; the result is null
    /// when the catalog has no such template.
    /// </summary>
    public T? GetObject<T>(string path, Node? parent)
        where T : Component => Catalog.Load<Template>(path)?.Spawn(parent.OrNull() ?? Node).Get<T>();
}
