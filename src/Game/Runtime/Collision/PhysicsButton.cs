namespace Marrowvale.Game.Runtime;

/// <summary>The round body of a button on the screen, which grows and shrinks with the button.</summary>
public class PhysicsButton : PhysicsSingleCircle
{
    private const float SmallestScale = 0.01f;

    private float m_InitialScale;
    private float m_InitialRadius;

    public override void OnCreate()
    {
        m_InitialScale = Node.WorldScale.X;
        m_InitialRadius = m_Radius;
    }

    public override void Init()
    {
        base.Init();
        PhysicsButtons.Instance?.AddButton(this);
    }

    public override void Refresh()
    {
        if (m_InitialScale != 0)
        {
            m_Radius = m_InitialRadius * MathF.Max(Node.WorldScale.X, SmallestScale) / m_InitialScale;
        }

        base.Refresh();
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        PhysicsButtons.Instance?.RemoveButton(this);
    }
}

/// <summary>Knows the bodies of the buttons that travel with the camera, to refresh them before a touch is picked.</summary>
public class PhysicsButtons : AdvancedBehaviour_Old
{
    public static PhysicsButtons Instance = null!;

    private readonly List<PhysicsBody> m_Buttons = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void AddButton(PhysicsBody body) => m_Buttons.Add(body);

    public void RemoveButton(PhysicsBody body) => m_Buttons.Remove(body);

    public void RefreshButtons()
    {
        m_Buttons.RemoveAll(body => body == null);
        for (var i = m_Buttons.Count - 1; i >= 0; i--)
        {
            m_Buttons[i].Refresh();
        }
    }
}
