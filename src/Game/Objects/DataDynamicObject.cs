namespace Marrowvale.Game.Objects;

/// <summary>How a movable thing sounds when it is picked up and when it lands.</summary>
public class DataDynamicObject : DataObject
{
    public SoundType m_PickedSound = PickSounds.Pick;
    public SoundType m_DropedSound = DropSounds.Drop;
}
