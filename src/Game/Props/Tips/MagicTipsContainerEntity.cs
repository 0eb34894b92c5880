namespace Marrowvale.Game.Props;

/// <summary>One shot of a magic tip: a small scene whose clip plays once when it is switched on.</summary>
public class MagicTipsContainerEntity : Component
{
    public const string ExtraSpot = "Thing1";

    public Template m_Template = null!;

    /// <summary>Shown at the scene's node "Thing1", so that one scene can serve several tips.</summary>
    public Template? m_AdditionalObject;

    private ClipPlayer m_Animation = null!;
    private Node? m_Scene;
    private Node? m_Object;

    public void Load(Node parent)
    {
        m_Scene = Place(m_Template, parent);
        if (
            m_AdditionalObject is not null
            && (m_Scene.Find(ExtraSpot) ?? Misc.FindDeepChild(m_Scene, ExtraSpot)) is { } spot
        )
        {
            m_Object = Place(m_AdditionalObject, spot);
        }

        m_Animation = m_Scene.GetBelow<ClipPlayer>(includeInactive: true)!;
        Stop();
    }

    public void Play() => m_Scene?.SetActive(true);

    public void Stop() => m_Scene?.SetActive(false);

    public void SetSpeed(float speed)
    {
        foreach (var player in m_Scene?.GetAllBelow<ClipPlayer>() ?? [])
        {
            player.DefaultPlayback?.Speed = speed;
        }
    }

    public float GetLength() => m_Animation.DefaultClip?.Length ?? 0;

    public bool IsFinished() => !m_Animation.IsAnyPlaying;

    public void Destruct()
    {
        m_Object?.Destroy();
        m_Scene?.Destroy();
        m_Object = m_Scene = null;
    }

    private static Node Place(Template template, Node parent)
    {
        var copy = template.Spawn(parent);
        SceneObjectHelper.Identity(copy);
        return copy;
    }
}
