namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A gate that opens and shuts at a touch, and is saved so.</summary>
public class CellGateClickAnim : DragonGates
{
    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        SetOn(!m_On, silent: false);
    }

    public override StateMicroSaveData? GetState() => new BoolMicroSaveData { ValueB = m_On };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is BoolMicroSaveData saved)
        {
            SetOn(saved.ValueB, silent: true);
        }
    }
}
