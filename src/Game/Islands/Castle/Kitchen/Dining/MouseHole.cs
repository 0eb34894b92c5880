namespace Marrowvale.Game.Islands.Castle;

/// <summary>The mouse's hole: the mouse peeks out now and then or when touched, and can be fed while it is out.</summary>
public class MouseHole : InteractableObject
{
    private const float ShortestStayIn = 5;
    private const float LongestStayIn = 13;
    private const float StayOut = 4;
    private const float PeekVolume = 0.3f;

    /// <summary>Forward brings the mouse out.</summary>
    public OptiTwoStateAnimation m_Animator = null!;

    /// <summary>The first is never picked.</summary>
    public SoundType[] m_Sounds = [];

    /// <summary>The root of the bodies that feel food.</summary>
    public PhysicsBody m_EaterTransform = null!;

    public bool m_PeakedOut { get; private set; }

    public override void OnActivate() => SetStatic(false);

    public override void ResetState()
    {
        base.ResetState();
        SetStatic(false);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (m_PeakedOut)
        {
            VocalSounds();
        }

        MousePeekOut(true, silent: false);
    }

    public void MousePeekOut(bool show, bool silent)
    {
        if (!silent && show != m_PeakedOut)
        {
            Node.PlaySound(CastleSounds.Floor2.MousePeekOut, 0, new Volume(PeekVolume));
        }

        m_PeakedOut = show;
        m_Animator.Play(show, silent);
        this.EnableBodiesBelow(m_EaterTransform.Node, show);
    }

    public void VocalSounds() => Node.PlaySound(m_Sounds[Rng.Range(1, m_Sounds.Length)]);

    public void EnableAutoMouseShowOut(bool on)
    {
        StopAllRoutines();
        if (on)
        {
            StartRoutine(MouseOutMethod());
        }
    }

    /// <summary>Keeps the mouse out for good, or sends it in to come and go by itself.</summary>
    public void SetStatic(bool staysOut)
    {
        EnableAutoMouseShowOut(!staysOut);
        MousePeekOut(staysOut, silent: true);
    }

    private IEnumerator MouseOutMethod()
    {
        while (true)
        {
            yield return Wait.Seconds(Rng.Range(ShortestStayIn, LongestStayIn));
            MousePeekOut(true, silent: false);
            yield return Wait.Seconds(StayOut);
            MousePeekOut(false, silent: false);
        }
    }
}
