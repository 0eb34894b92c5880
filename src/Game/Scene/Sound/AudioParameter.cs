namespace Marrowvale.Game.Scene;

/// <summary>One setting of a sound, given when it is created or later.</summary>
public abstract class AudioParameter(float value)
{
    public float Value = value;
}

/// <summary>How much of a sound at a world position reaches the player, from 0 to 1.</summary>
public delegate float AudioControllerDistanceMethod(Vec3 position, AudioControllerDistanceParams? prm);

/// <summary>How far a sound carries, in world units.</summary>
public sealed class AudioControllerDistanceParams(float distance)
{
    public float m_Distance = distance;
}

/// <summary>Chooses how a sound fades with its distance from the view.</summary>
public sealed class AudioDistanceMethod(AudioControllerDistanceMethod? method) : AudioParameter(0)
{
    public AudioControllerDistanceMethod? m_Method = method;
}

/// <summary>Sets how far a sound carries.</summary>
public sealed class AudioDistancePrm(AudioControllerDistanceParams? prm) : AudioParameter(0)
{
    public AudioControllerDistanceParams? m_Prm = prm;
}

/// <summary>Places a sound between the left (-1) and the right (1) speaker.</summary>
public sealed class AudioPan(float pan) : AudioParameter(pan);

/// <summary>Plays a sound faster and higher (above 1) or slower and lower.</summary>
public sealed class AudioPitch(float pitch) : AudioParameter(pitch);

/// <summary>How long a sound takes to fade when it is paused, resumed or stopped.</summary>
public sealed class PauseStopTime(float seconds) : AudioParameter(seconds);

/// <summary>Starts a sound at a random point, so that two of a kind do not sound as one.</summary>
public sealed class RandomTime(bool random) : AudioParameter(random ? 1 : 0);

/// <summary>A sound's greatest volume: taken at once at creation, faded to afterwards.</summary>
public sealed class Volume(float volume) : AudioParameter(volume);

/// <summary>How long a sound takes to fade to a new <see cref="Volume"/>.</summary>
public sealed class VolumeTime(float seconds) : AudioParameter(seconds);
