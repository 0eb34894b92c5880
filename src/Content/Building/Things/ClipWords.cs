namespace Marrowvale.Content.Building;

/// <summary>Short ways to begin a clip, and to give it sounds.</summary>
internal static class ClipWords
{
    public static MotionClip Loop(string name, float seconds) => new MotionClip(name, seconds).Looping();

    /// <summary>A clip that stays in its last pose.</summary>
    public static MotionClip Held(string name, float seconds) => new MotionClip(name, seconds).Ending(ClipEnd.Hold);

    /// <summary>A sound at a moment of a clip; the player's node needs <see cref="Audible"/>.</summary>
    public static MotionClip Heard(this MotionClip clip, double at, string sound) =>
        clip.Event(at, nameof(PlaySound.PlaySoundEffect), sound);

    public static T Audible<T>(this T thing)
        where T : Thing => thing.With(it => it.Add(() => new PlaySound { m_Position = it.Root }));
}
