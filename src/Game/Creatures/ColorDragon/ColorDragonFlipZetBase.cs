namespace Marrowvale.Game.Creatures;

/// <summary>A piece of the colour dragon whose depth must follow when the dragon turns round.</summary>
public class ColorDragonFlipZetBase : AdvancedBehaviour_Old
{
    public bool ZetInverse;
}
