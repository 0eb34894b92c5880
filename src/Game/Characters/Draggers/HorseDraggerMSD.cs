namespace Marrowvale.Game.Characters;

/// <summary>Which way a creature was facing.</summary>
public class HorseDraggerMSD : StateMicroSaveData
{
    public bool Flip;
}
