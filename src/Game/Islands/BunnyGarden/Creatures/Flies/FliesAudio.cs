/*
 * Starts a looping buzz on the swarm's first frame and keeps its audio node, which stays null if
 * none is created.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The buzz of a swarm of flies.</summary>
public class FliesAudio : Component
{
    private const float BuzzVolume = 0.25f;

    public Node? m_Audio { get; private set; }

    public override void OnFirstFrame() =>
        m_Audio = SoundManager
            .Instance.CreateAudio(ForestSounds.Floor1.Flies, 0, loop: true, Node, inGame: true, new Volume(BuzzVolume))
            ?.GetObject();
}
