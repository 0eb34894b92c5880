namespace Marrowvale.Game.Kits;

/// <summary>The wind kit has one type of part.</summary>
public enum WindViewType
{
    Stick = 0,
}
