/*
 * Checks objects one at a time against the ids and names already seen in the same run. A subclass
 * calls StartAfresh first and then Check for each object, and the sets fill as Check runs.
 * Do(bool) only stores the flag that allows renaming.
 */
namespace Marrowvale.Game.Features;

/// <summary>What must hold of every saved object: one id, used by no other.</summary>
public class ObjectTest : ObjectTestBase
{
    protected bool m_Fix;
    protected int m_Count;

    private readonly HashSet<string> m_Ids = [];
    private readonly HashSet<string> m_Names = [];

    public override void Do(bool fix) => m_Fix = fix;

    protected void StartAfresh()
    {
        m_Ids.Clear();
        m_Names.Clear();
    }

    protected void Check(ObjectBase thing)
    {
        var id = thing.GetId();
        var path = thing.GetSavePath();
        WarnIf(thing.GetAll<ObjectBase>().Length > 1, $"Object too many on name = {path} / {id}");
        WarnIf(id == "", $"Object name = {id} has no id");
        WarnIf(!m_Ids.Add(id), $"Object id duplicate id = {id} id = {id}");
        // Add returns false for a name already in the set, so the first holder passes and later
        // ones count as namesakes.
        var isNamesake = !m_Names.Add(thing.Name);
        WarnIf(isNamesake, $"Object name duplicate name = {path} / {thing.Name}");
        if (isNamesake && m_Fix && !thing.Name.Contains('%'))
        {
            thing.Node.Name += $"%0{m_Count}";
        }

        WarnIf(thing is DynamicObject { m_ParameterObject: null }, $"Dynamic object name = {id} has no parameters");
    }
}
