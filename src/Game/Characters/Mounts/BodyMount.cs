namespace Marrowvale.Game.Characters;

/// <summary>The kinds of two-handed things; each body lists those that it uses and those that it dislikes.</summary>
public enum BodyMountType
{
    Simple,
    CharGiantOnlyInteractable,
    MagicBookSize,
    CharGiantOnlyResnap,
    CharGiantHarpyOnlyInteractable,
    MagicBookMaterialize,
}

/// <summary>A thing held in front of the body with both hands, such as a book or an instrument.</summary>
public class BodyMount : Mount
{
    /// <summary>The pose of a character that plays it.</summary>
    public string m_AnimationStateName = "";
    public BodyMountType m_MountType;

    /// <summary>A body that can use this thing has it, also after loading.</summary>
    public virtual void DoInteractionSilent(CharacterTrigger trigger) { }

    /// <summary>A body that can use this thing was just given it.</summary>
    public virtual void DoInteraction(CharacterTrigger trigger) { }

    public virtual void FinishInteraction(CharacterTrigger trigger) { }

    public BodyMountType GetBodyMountType() => m_MountType;
}
