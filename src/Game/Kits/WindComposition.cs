namespace Marrowvale.Game.Kits;

/// <summary>The wind machine, which can be touched only while its lift holds it up in the station.</summary>
public class WindComposition : CompositorCompositionRoot
{
    private const float RisingSpeed = 1.4f;
    private const float SinkingSpeed = 1;

    /// <summary>The lift; its clip runs from up to down.</summary>
    public OptiTwoStateAnimation m_Animation = null!;

    private readonly List<PhysicsBody> m_Bodies = [];
    private Compositor? m_Compositor;

    /// <summary>The parts turn all the time, and bodies do not follow by themselves.</summary>
    public override void OnFrame()
    {
        m_Bodies.Clear();
        Node.CollectBelow(m_Bodies);
        m_Bodies.ForEach(static body => body.Refresh());
    }

    public override void PostLoad()
    {
        base.PostLoad();
        m_Animation.Play(true, fast: true);
        m_Animation.SetAnimationEndMethod(EndAnimation);
    }

    public override void SetPhysicsInsideComposition(bool inside)
    {
        EnableBodies(Node, _ => inside);
        RefreshBodies();
    }

    public override void StartCompositor(Compositor c, Node parent)
    {
        m_Compositor = c;
        MoveLift(down: false, RisingSpeed);
        base.StartCompositor(c, parent);
    }

    public override void StopCompositor()
    {
        base.StopCompositor();
        MoveLift(down: true, SinkingSpeed);
    }

    public Compositor? GetCompositor() => m_Compositor;

    public void EndAnimation(bool downPosition) => SetPhysicsInsideComposition(!downPosition);

    private void MoveLift(bool down, float speed)
    {
        m_Animation.SetSpeed(speed);
        m_Animation.Play(down, fast: false);
    }
}

/// <summary>The button that opens the wind station.</summary>
public class WindCompositorButton : DragonHouseComposeButton;
