namespace Marrowvale.Engine.Animation;

/// <summary>What a clip does when its time runs out.</summary>
public enum ClipEnd
{
    /// <summary>It leaves its last pose and is no longer playing.</summary>
    Stop,
    Loop,
    PingPong,

    /// <summary>It keeps posing its last frame, and still counts as playing.</summary>
    Hold,
}
