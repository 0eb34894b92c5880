namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The stone doors of the yeti's cave, which have no lock and stay as they are left.</summary>
public class YetiDoors : PlaygroundDoors
{
    public override bool Refresh(bool silent)
    {
        SetOn(m_On, silent);
        return m_On;
    }

    public override StateMicroSaveData? GetState() => new BoolMicroSaveData { ValueB = m_On };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is BoolMicroSaveData saved)
        {
            m_On = saved.ValueB;
        }
    }
}
