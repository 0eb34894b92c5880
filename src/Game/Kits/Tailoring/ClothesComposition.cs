namespace Marrowvale.Game.Kits;

/// <summary>The mannequin's stand, on which a set of clothes is put together and coloured.</summary>
public partial class ClothesComposition : ColorComposition
{
    public const int AllStars = 4;

    private const float OpeningSeconds = 2;

    public ClothesCompositorSH m_Holder = null!;
    public Node? m_DisplaceTransform;

    /// <summary>Where the finished box is set down.</summary>
    public Node m_BoxPosition = null!;

    /// <summary>Its clip moves the box in "A", the clothes in "B" and the lid in "C/CC".</summary>
    public Node m_PackTransform = null!;

    private Compositor? m_FullCompositor;
    private AudioElement? m_LiftAudio;

    public override void StartCompositor(Compositor c, Node parent)
    {
        m_FullCompositor = c;
        base.StartCompositor(c, parent);
        ResumeLiftAudio();
        StartRoutine(Start_Method());
        ResetRig();
        m_Holder.CreatePartsIfPossible();
    }

    public override void StopCompositor()
    {
        // An opening that is still under way would start the music of a closed station.
        StopAllRoutines();
        base.StopCompositor();
        ResumeLiftAudio();
        EndAnimation(downPosition: true);
    }

    public override void Colorify(Node obj) => ClothesColoring.ColorifyFromComposition(obj, m_Colors);

    public void EndAnimation(bool downPosition)
    {
        if (!downPosition)
        {
            m_FullCompositor?.StartCompositorEnd();
        }

        SetPhysicsInsideComposition(!downPosition);
        m_Holder.RunChilds<PhysicsBody>(body => body.Refresh());
        m_LiftAudio?.Pause(true);
    }

    /// <summary>One each for a real top, trousers, shoes and box.</summary>
    public int GetStars() =>
        GetAllBelow<ClothesObjectType>()
            .Count(part =>
                part
                    is {
                        m_Template: false,
                        m_Type: ClothesViewType.Body
                            or ClothesViewType.Legs
                            or ClothesViewType.Shoes
                            or ClothesViewType.Box
                    }
            );

    public bool IsCompleted() => GetStars() == AllStars;

    public Compositor? GetCompositor() => m_FullCompositor;

    private IEnumerator Start_Method()
    {
        yield return Wait.Seconds(OpeningSeconds);
        EndAnimation(downPosition: false);
    }

    private void ResumeLiftAudio() =>
        (m_LiftAudio ??= SoundManager.Instance.CreateAudioLoop(CastleSounds.GateLoop, Node, inGame: false))?.Pause(
            false
        );
}
