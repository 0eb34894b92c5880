namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A super egg's small voice, which does not carry far beyond the screen.</summary>
public class SuperEggsSound : CharacterSound
{
    private const float Reach = 7;

    public override AudioElement CreateAudio(SoundClip clip, bool loop) =>
        SoundManager.Instance.CreateAudio(
            clip,
            0,
            loop,
            Node,
            inGame: true,
            new AudioDistancePrm(new(Reach)),
            new AudioDistanceMethod(AudioController.StandardGameNarrowAudioDistanceMethod),
            new PauseStopTime(FadeSeconds),
            new AudioPitch(Pitch)
        );
}
