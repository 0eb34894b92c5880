namespace Marrowvale.Game.Creatures;

/// <summary>The main animations that a colour dragon knows beside the <see cref="CharacterAnimations"/>.</summary>
public static class DragonClips
{
    public const string Sit = "Sit";
    public const string Lay = "Lay";
}
