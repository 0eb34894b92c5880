namespace Marrowvale.Game.Features;

/// <summary>Lists the sounds that are in the scene.</summary>
public class AudioControllerTest : ObjectTestBase
{
    public override void Do() =>
        Array.ForEach(
            Stage.FindAll<AudioController>(),
            sound => EngineLog.Warning("Audio controller found " + sound.Name)
        );
}
