namespace Marrowvale.Game.Props;

/// <summary>A track along which something that is already in the scene travels, such as a cart.</summary>
public class TrackCarierObjectRunnerSource : TrackRunnersSourceBase
{
    public Node m_CarierObjectTransform = null!;

    public override void StartRunner(Template? template, float delay, TrackRunners group, SoundType sound)
    {
        var runner = Node.Add<TrackRunnersCarierObject>();
        runner.SetTransform(m_CarierObjectTransform);
        Launch(runner, delay, group, sound);
    }
}
