/*
 * Keeps the registered ships in a list and uses each one's place in it as its depth index,
 * renumbering them all when one joins or leaves, so that the indices run from 0 without gaps.
 */
namespace Marrowvale.Game.Kits;

/// <summary>Gives each hovering ship a depth of its own, so that ships and their passengers never mingle.</summary>
public class ConstructableShipManager : AdvancedBehaviour_Old
{
    public static ConstructableShipManager Instance = null!;

    private readonly List<ConstructableShipBehaviourModel> m_Models = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void Register(ConstructableShipBehaviourModel model)
    {
        if (!m_Models.Contains(model))
        {
            m_Models.Add(model);
            RedistributeZet();
        }
    }

    public void UnRegister(ConstructableShipBehaviourModel model)
    {
        if (m_Models.Remove(model))
        {
            RedistributeZet();
        }
    }

    /// <summary>
    /// When the first of three ships leaves, the others go from 1 and 2 to 0 and 1.
    /// </summary>
    public void RedistributeZet()
    {
        for (var i = 0; i < m_Models.Count; i++)
        {
            m_Models[i].SetZetIndex(i);
        }
    }
}
