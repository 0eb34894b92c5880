namespace Marrowvale.Game.Kits;

/// <summary>The two clips that a ship and each of its moving parts have.</summary>
public static class ShipClips
{
    public const string Idle = "Idle";
    public const string Run = "Run";

    private const float FadeSeconds = 1.5f;

    public static void FadeTo(ClipPlayer player, bool isStatic) => player.CrossFade(isStatic ? Idle : Run, FadeSeconds);
}
