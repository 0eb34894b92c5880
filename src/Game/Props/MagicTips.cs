namespace Marrowvale.Game.Props;

/// <summary>Which tip a prop shows next.</summary>
public class MagicTipsMicroSaveData : StateMicroSaveData
{
    public int Image;
}

/// <summary>A tip that is being fetched ahead.</summary>
public record MagicTipsLoad(int Scene, ResourceRequest<Template> Request);

/// <summary>Plays little films inside a mirror or a screen, one at each opening, that show tricks to try.</summary>
public class MagicTips : InteractableObject
{
    public const string Folder = "MagicTips/";
    private const float ExtraSeconds = 1.5f;

    /// <summary>Where the films are put up, in front of the camera.</summary>
    public Node m_Scene = null!;
    public string[] m_Scenes = [];
    public Camera m_Camera = null!;

    /// <summary>How long the first picture stands still.</summary>
    public float m_DelayTime;

    private int m_SceneIndex;
    private int m_CurSceneIndex;
    private Node? m_SceneObject;
    private MagicTipsLoad? m_Load;
    private float m_Speed;

    // Unsigned, because the count comes from a save.
    private int Current => (int)((uint)m_CurSceneIndex % m_Scenes.Length);

    public override void Init()
    {
        m_Camera.Enabled = false;
        m_SceneIndex = 0;
    }

    public override void OnDeactivate() => FinishScene();

    public override void ResetState()
    {
        base.ResetState();
        m_SceneIndex = 0;
        FinishScene();
    }

    public override StateMicroSaveData GetState() => new MagicTipsMicroSaveData { Image = m_SceneIndex };

    public override void ApplyState(StateMicroSaveData data) =>
        m_SceneIndex = (data as MagicTipsMicroSaveData)?.Image ?? m_SceneIndex;

    /// <summary>Moves on to the next tip, and starts fetching it.</summary>
    public void LoadScene()
    {
        m_CurSceneIndex = m_SceneIndex++;
        m_Load = new(Current, Catalog.Request<Template>(Folder + m_Scenes[Current]));
    }

    /// <returns>The seconds after which to call <see cref="FinishScene"/>.</returns>
    public float StartScene()
    {
        if (m_SceneObject == null)
        {
            var fetched =
                m_Load is { Request.IsDone: true } load && load.Scene == Current ? load.Request.Resource : null;
            m_SceneObject = (fetched ?? Catalog.Load<Template>(Folder + m_Scenes[Current])!).Spawn(m_Scene);
            SceneObjectHelper.Identity(m_SceneObject);
            m_Camera.Enabled = true;
        }

        var film = m_SceneObject.Get<MagicTipsContainer>()!;
        film.Load(m_Scene);
        film.SetSpeed(m_Speed = 0);
        StartRoutine(SpeedUp(film));
        return film.GetLength() + m_DelayTime + ExtraSeconds;
    }

    public void FinishScene()
    {
        m_Camera.Enabled = false;
        if (m_SceneObject == null)
        {
            return;
        }

        StopAllRoutines();
        m_SceneObject.Get<MagicTipsContainer>()?.Destruct();
        m_SceneObject.Destroy();
        m_SceneObject = null;
    }

    private IEnumerator SpeedUp(MagicTipsContainer film)
    {
        yield return Wait.Seconds(m_DelayTime);
        while (m_Speed < 1)
        {
            film.SetSpeed(m_Speed = MathF.Min(m_Speed + Clock.Delta, 1));
            yield return null;
        }
    }
}

/// <summary>One magic tip: plays the parts on its node one after another, and stays on the last.</summary>
public class MagicTipsContainer : AdvancedBehaviour_Old
{
    private readonly List<MagicTipsContainerEntity> m_Entities = [];
    private int m_Index;
    private float m_Speed = 1;

    private MagicTipsContainerEntity? Playing => m_Entities.ElementAtOrDefault(m_Index);

    public void Load(Node parent)
    {
        Run<MagicTipsContainerEntity>(part =>
        {
            m_Entities.Add(part);
            part.Load(parent);
        });
        m_Index = 0;
        Playing?.Play();
    }

    public void SetSpeed(float speed)
    {
        m_Speed = speed;
        Playing?.SetSpeed(speed);
    }

    public float GetLength() => m_Entities.Sum(part => part.GetLength());

    public void Destruct()
    {
        m_Entities.ForEach(part => part.Destruct());
        m_Entities.Clear();
    }

    public override void OnFrame()
    {
        if (Playing is not { } part || !part.IsFinished())
        {
            return;
        }

        m_Index++;
        if (Playing is { } next)
        {
            part.Stop();
            next.Play();
            next.SetSpeed(m_Speed);
        }
    }
}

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
