namespace Marrowvale.Engine.Platform;

/// <summary>Memory that the game has let go of, and that the system doesn't have back yet.</summary>
public static class SpareMemory
{
    /// <summary>Gives it back. That takes a few frames' time, so call it only while nothing on the screen moves.</summary>
    public static Action? Return { get; set; }
}
