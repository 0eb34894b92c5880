namespace Marrowvale.Learning.Shell;

/// <summary>Silences one sound of the game while the learning screens cover it.</summary>
public sealed class MuteAudio : Component
{
    /// <summary>The source was last set to play.</summary>
    public bool brindleStatus;
    public Node? m_TargetTransform;
    public SoundSource? m_Source;

    // Starting as the flag makes the first frame apply the state, whichever it is.
    public override void OnFirstFrame() => brindleStatus = BrindleUI.uienabled;

    public override void OnFrame()
    {
        var covered = BrindleUI.uienabled;
        if (covered != brindleStatus)
        {
            return;
        }

        brindleStatus = !covered;
        if (TryGet<SoundSource>(out var source))
        {
            source.Volume = covered ? 0 : 1;
            source.Muted = source.Paused = covered;
        }
    }
}
