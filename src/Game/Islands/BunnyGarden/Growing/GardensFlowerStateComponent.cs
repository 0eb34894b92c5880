namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A flower loses its lower leaves for good when it is cut or picked.</summary>
public class GardensFlowerStateComponent : InteractableObject
{
    /// <summary>What a cut flower lacks.</summary>
    public Node[] m_SimplifiedTransforms = [];
    public bool m_Simplified;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        CutDown();
    }

    public void CutDown()
    {
        RunChilds<GardenFlowerSwingAnim>(swing => swing.StopPlay(GardenFlowerSwingAnim.IdleClip));
        m_Simplified = true;
        Refresh();
    }

    public void Refresh() => Array.ForEach(m_SimplifiedTransforms, part => part.SetActive(!m_Simplified));

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_Simplified ? 1 : 0 };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            m_Simplified = saved.ValueI == 1;
            Refresh();
        }
    }
}
