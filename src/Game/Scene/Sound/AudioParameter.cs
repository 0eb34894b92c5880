namespace Marrowvale.Game.Scene;

/// <summary>One setting of a sound, given when it is created or later.</summary>
public abstract class AudioParameter(float value)
{
    public float Value = value;
}
