namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Lets a brownie, a little house spirit, trail after the thing that it belongs to.</summary>
public class VikingBrownieMover : InteractableObject
{
    private const float GapClosedPerSecond = 0.75f;
    private const int FramesToSettle = 3;

    public Node m_Target = null!;

    /// <summary>The visible brownie, which leaves its parent so as to move on its own.</summary>
    public Node? m_Cur;

    /// <summary>Further parts that leave their parents once the thing is in place.</summary>
    public Node?[] m_NullTransforms = [];

    public override void OnCreate()
    {
        base.OnCreate();
        m_Cur.OrNull()?.SetParent(null);
    }

    public override void OnActivate()
    {
        base.OnActivate();
        m_Cur.OrNull()?.SetActive(true);
        StartRoutine(DetachParts());
    }

    // Otherwise it would be left hanging in the air when its thing is packed away.
    public override void OnDeactivate()
    {
        base.OnDeactivate();
        m_Cur.OrNull()?.SetActive(false);
    }

    public override void OnFrame()
    {
        if (m_Cur != null)
        {
            var here = m_Cur.Position;
            var target = m_Target.Position;
            m_Cur.Position = (here + (target - here) * (Clock.Delta * GapClosedPerSecond)).WithZ(target.Z);
        }
    }

    public override void PostLoad() => m_Cur.OrNull()?.Position = m_Target.Position;

    public override void OnTearDown()
    {
        base.OnTearDown();
        m_Cur.OrNull()?.Destroy();
        m_Cur = null;
        Array.ForEach(m_NullTransforms, part => part.OrNull()?.Destroy());
    }

    private IEnumerator DetachParts()
    {
        for (var frame = 0; frame < FramesToSettle; frame++)
        {
            yield return Wait.EndOfFrame;
        }

        Array.ForEach(m_NullTransforms, part => part.OrNull()?.SetParent(null));
    }
}
