namespace Marrowvale.Game.Features;

/// <summary>The book lies far from the island's camera, so its sounds must not fade with distance.</summary>
internal static class StickerSounds
{
    public static AudioElement? Play(SoundType sound, Node? at = null) =>
        SoundManager.Instance.CreateAudio(sound, delay: 0, loop: false, at, inGame: false);

    public static AudioElement? PlaySnap(SnapperHolder holder, Node at) =>
        holder.Parameters.m_SnapSound.m_SoundEnum == CastleSounds.Null ? null : Play(holder.Parameters.m_SnapSound, at);
}
