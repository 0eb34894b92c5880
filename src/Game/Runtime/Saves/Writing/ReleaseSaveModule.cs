/*
 * Writes the island's document while dropping each object found in two skip sets. Both sets must
 * be handed over after the shares have saved and before Save runs here; until then they are empty
 * and nothing is skipped.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>Saves the child's island, without the objects that the shares have already taken.</summary>
public class ReleaseSaveModule(string world) : FullSaveModule
{
    private readonly string m_World = world;
    private HashSet<DynamicObject> m_SkipDynamicObjects = [];
    private HashSet<StaticObject> m_SkipStaticObjects = [];

    public void SetSkipDynamicObjects(HashSet<DynamicObject> objects) => m_SkipDynamicObjects = objects;

    public void SetSkipStaticObjects(HashSet<StaticObject> objects) => m_SkipStaticObjects = objects;

    public override void Save() => SaveUnder(SaveKeys.Island(m_World));

    /// <summary>
    /// Null drops the object's states as well, since the base collects states only for objects
    /// whose record was written.
    /// </summary>
    protected override DynamicObjectSaveData? SaveDynamicObject(DynamicObject o) =>
        m_SkipDynamicObjects.Contains(o) ? null : base.SaveDynamicObject(o);

    protected override ObjectsStatesSaveData? SaveStaticObject(StaticObject o) =>
        m_SkipStaticObjects.Contains(o) ? null : base.SaveStaticObject(o);
}
