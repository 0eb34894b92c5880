namespace Marrowvale.Game.Characters;

/// <summary>The layers of a character's animator, by index.</summary>
public enum CharacterAnimatorLayer
{
    Idle,
    Base,
    Legs,
    Dragging,
    RightArm,
    LeftArm,
    DwarfScaler,
}
