namespace Marrowvale.Game.Runtime;

/// <summary>The cover behind which the title, the map and the islands change places.</summary>
public class Fader : GlobalFader
{
    public static new Fader Instance = null!;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        ShowInitialAlpha();
    }

    public override void OnTearDown() => InstanceStop(ref Instance);
}

/// <summary>A cover over the whole screen that fades in and out. Its own instance hides the start of the game.</summary>
public class GlobalFader : AdvancedBehaviour_Old
{
    public const string SceneName = "Preloader";

    private const float Speed = 1.5f;
    private const int WaitFrames = 2;
    private const float LeastAlpha = 0.0001f;

    public static GlobalFader Instance = null!;

    /// <summary>The cover, drawn by the meshes at and below it.</summary>
    public Node m_Fader = null!;
    public bool m_InitialyVisible;
    public Node[] m_Logo = [];

    private float m_Alpha;
    private int m_Direction;
    private UITweener.OnFinished? m_Action;
    private int m_Wait;

    /// <summary>Lifts the start-up cover for good.</summary>
    public static void FadeOutAndDestroy() => Instance.OrNull()?.FadeOut(() => Stage.UnloadLater(SceneName));

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        ShowInitialAlpha();
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>Covers the screen. It replaces a running fade, whose action is then never called.</summary>
    public virtual void FadeIn(UITweener.OnFinished? action, bool logo)
    {
        Begin(1, action);
        foreach (var picture in m_Logo)
        {
            picture.SetActive(logo);
        }
    }

    public virtual void FadeOut(UITweener.OnFinished? action) => Begin(-1, action);

    public bool IsOn() => m_Fader.IsActiveSelf;

    public void SetAlpha(float a)
    {
        var alpha = Maths.Clamp01(a);
        foreach (
            var view in m_Fader.GetAllBelow<MeshView>(includeInactive: true).Where(view => view.Material is not null)
        )
        {
            view.OwnMaterial.Colour = Rgba.White.WithAlpha(alpha);
        }

        m_Fader.SetActive(alpha > LeastAlpha);
    }

    public override void OnFrame()
    {
        if (m_Direction == 0)
        {
            return;
        }

        if (m_Wait > 0)
        {
            m_Wait--;
            return;
        }

        // Ending a frame late lets the finished picture be drawn before the action's heavy work.
        var arrived = m_Direction > 0 ? m_Alpha >= 1 : m_Alpha <= 0;
        m_Alpha += Clock.Delta * m_Direction * Speed;
        SetAlpha(m_Alpha);
        if (arrived)
        {
            var action = m_Action;
            m_Alpha = Maths.Clamp01(m_Alpha);
            m_Direction = 0;
            m_Action = null;
            action?.Invoke();
        }
    }

    protected void ShowInitialAlpha()
    {
        m_Alpha = m_InitialyVisible ? 1 : 0;
        SetAlpha(m_Alpha);
    }

    private void Begin(int direction, UITweener.OnFinished? action)
    {
        m_Direction = direction;
        m_Wait = WaitFrames;
        m_Action = action;
    }
}
