namespace Marrowvale.Engine.Controls;

/// <summary>The mouse, or the first finger.</summary>
public static class Pointer
{
    private const float SpeedPerPixel = 0.1f;

    public static Vec2 Position { get; internal set; }

    /// <summary>The pixels moved since the last frame.</summary>
    public static Vec2 Delta { get; internal set; }

    /// <summary>About 4 in a brisk swipe to the right.</summary>
    public static float SidewaysSpeed => Delta.X * SpeedPerPixel;

    /// <summary>Notches turned in this frame; away from the player is positive.</summary>
    public static float Wheel { get; internal set; }

    public static bool WasPressed => First is { Phase: TouchPhase.Began };
    public static bool IsHeld => First is { IsOver: false };
    public static bool WasReleased => First is { IsOver: true };

    private static Touch? First => Touches.Current is [{ Id: 0 } first, ..] ? first : null;
}
