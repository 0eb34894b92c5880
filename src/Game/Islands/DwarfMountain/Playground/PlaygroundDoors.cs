namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Doors that open and shut at a touch.</summary>
public class PlaygroundDoors : AnimatedDoors
{
    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        SetOn(!m_On, silent: false);
    }
}

/// <summary>The stone button that works the yeti's doors.</summary>
public class YetiButton : PushUpInsideDoubleImageButton
{
    public PlaygroundDoors m_Doors = null!;

    public override void TouchEnters(Vec3 mousePosition)
    {
        base.TouchEnters(mousePosition);
        Node.PlaySound(MountainSounds.Floor3.RockButton);
    }

    public override void Do()
    {
        m_Doors.SetOn(!m_Doors.IsOn(), silent: false);
        Node.PlaySound(MountainSounds.Floor3.RockGateSlide);
    }
}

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
