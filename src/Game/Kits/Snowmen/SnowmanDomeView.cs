namespace Marrowvale.Game.Kits;

/// <summary>Whether the glass dome is down.</summary>
public enum SnowmanDomeView
{
    VISIBLE = 0,
    NOT_VISIBLE = 1,
}
