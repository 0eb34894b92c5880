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
