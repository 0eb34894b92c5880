/*
 * Plays a synthesised tune with rising notes when a press finds the music box open. The creator
 * must set Lid before the first press, since ActionDown reads its state each time.
 */
using Marrowvale.Engine.Audio.Synthesis;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>A music box's tune, which starts as its lid opens and ends as it shuts.</summary>
internal sealed class LidTune : InteractableObject
{
    /// <summary>
    /// This limits only the notes effect; the tune's length follows from its own recipe.
    /// </summary>
    private const float Seconds = 3;
    private const float AboveLid = 2;

    public ChestState Lid = null!;

    private AudioElement? _tune;
    private Node? _notes;

    private static SoundClip Clip =>
        SoundClip.FromRecipe(
            "MusicBox_Tune",
            Tune.Play("..ceg-e-a-g-e-c-dfe-d-c---", 0.13, (hz, _) => Instruments.Chime(hz, 0.8)).InRoom(0.4, 0.2)
        );

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // Every press ends the old tune and notes before looking at the lid, so a shut lid falls
        // silent and quick presses can't stack tunes. On the first press both fields are still
        // null.
        _tune?.Stop();
        SceneObjectHelper.SafeDestroyObject(_notes);
        _tune = null;
        _notes = null;
        if (Lid.m_IsOpen)
        {
            _tune = SoundManager.Instance.CreateAudio(Clip, 0, loop: false, Node, inGame: true);
            _notes = ParticleManager.CreateEffect(
                ParticleType.Notes,
                Node.Position + new Vec3(0, AboveLid, -1),
                Seconds
            );
        }
    }
}
