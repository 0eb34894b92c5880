namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A scene of the poster that one clip moves while an egg is in it.</summary>
public class GardensPosterSimpleAnimationScene : GardensPosterSceneBase
{
    public const string PlayClip = "Play";
    public const string StopClip = "Stop";

    private const float FadeSeconds = 0.5f;

    public float m_Speed = 1;
    public ClipPlayer m_Animation = null!;

    public override void OnActivate()
    {
        // Its clip ended when the child left the floor.
        if (GetBelow<SuperEgg>() != null)
        {
            Play();
        }
    }

    public override void Play()
    {
        m_Animation[PlayClip]?.Speed = m_Speed;
        m_Animation.CrossFade(PlayClip, FadeSeconds);
    }

    public override void Stop() => m_Animation.CrossFade(StopClip, FadeSeconds);
}
