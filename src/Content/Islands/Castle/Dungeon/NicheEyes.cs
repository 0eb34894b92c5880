using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>Passes the blink of the eyes in a niche on to the bat's hole, which makes the sound.</summary>
internal sealed class NicheEyes : Component
{
    public HidingBatHole Hole = null!;

    public void Blinked() => Hole.PlayBlinkSound();
}
