using Marrowvale.Engine.Audio.Synthesis;

namespace Marrowvale.Desktop.Tests.Sound;

/// <summary>Runs inside the real executable and hums in the right speaker.</summary>
public sealed class ToneOnTheRight : Component
{
    public const int Hz = 500;

    public override void OnFirstFrame()
    {
        var source = Node.Add<SoundSource>();
        source.Clip = SoundClip.FromRecipe("tone", Recipe.Seamless(1, seconds => Instruments.Whistle(Hz, seconds)));
        source.Loop = true;
        source.Pan = 1;
        source.Play();
    }
}
