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

    // The brownie would be left hanging in the air when its thing is packed away.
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

/// <summary>Keeps the bodies of a brownie, which no placement model moves, where the brownie is.</summary>
public class BrowniePhysicsAutoRefresh : AdvancedBehaviour_Old
{
    private const int StepsPerRefresh = 30;

    public override void OnPhysicsStep()
    {
        if (AdvancedTime.Instance.m_FixedFrame % StepsPerRefresh == 0)
        {
            Run<PhysicsBody>(body => body.Refresh());
        }
    }
}

/// <summary>A brownie goes into the tray only by itself: out of any hand that holds it, and lively as ever.</summary>
public class BrownieSelectificator : SelificatorBase
{
    public override void SetGui()
    {
        Run<Mount>(mount => mount.GetTrigger()?.UnMountForcedAll());
        Node.EnableBodies(true, CharacterSelection.BodyKey);
    }
}

/// <summary>Lets a finger hold a flitting brownie in place; let go, it drifts back to its round.</summary>
public class VikingsBrowniesSwitch : InteractableObject
{
    private const float CatchSpeed = 1;
    private const float ReturnSpeed = 0.4f;

    public Node m_FinalPosition = null!;
    public Node m_AnimationPosition = null!;
    public Node m_DragPosition = null!;
    public float m_Speed;

    private bool m_Control;

    /// <summary>The brownie's place, from 0, on the animation's way, to 1, where it was caught.</summary>
    private float m_ControlFactor;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_DragPosition.Position = m_FinalPosition.Position;
        m_Control = true;
        m_Speed = CatchSpeed;
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Control = false;
        m_Speed = ReturnSpeed;
    }

    public override void OnLateFrame()
    {
        m_ControlFactor = Maths.Clamp01(m_ControlFactor + Clock.Delta * (m_Control ? m_Speed : -m_Speed));
        m_FinalPosition.Position = Vec3.Lerp(m_AnimationPosition.Position, m_DragPosition.Position, m_ControlFactor);
    }

    public void SetControl(bool control) => m_Control = control;
}
