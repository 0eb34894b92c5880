namespace Marrowvale.Game.Characters;

/// <summary>What grows on a magic animal: wings on its back, horns on its head, a tail, ears.</summary>
public enum SproutType
{
    Back = 0,
    Head = 1,
    Tail = 2,
    Ear = 3,
}
