namespace Marrowvale.Game.Creatures;

/// <summary>Slides the point that shapes the root of a neck a little way after the head.</summary>
public class BodyLineRoughtificator : Component
{
    public Node m_Pre = null!;
    public Node m_Active = null!;
    public float m_Length;

    /// <summary>The lowest and the highest offset.</summary>
    public Vec2 m_PreLimitation;

    private Vec3 m_Position;

    public override void OnFirstFrame() => m_Position = m_Pre.LocalPosition;

    public override void OnFrame()
    {
        m_Pre.Position = m_Pre.Position.WithX(m_Active.Position.X);
        var offset = m_Pre.LocalPosition.X - m_Position.X;
        m_Pre.LocalPosition = m_Position.WithX(
            offset < m_PreLimitation.X ? m_PreLimitation.X : MathF.Min(offset, m_PreLimitation.Y)
        );
    }
}

/// <summary>The Dragon's depth, to which its drawn neck and tail keep within the same frame.</summary>
public class DragonDynamicPosition : DynamicPosition
{
    public List<LineOnVerlet> m_Lines = [];

    public override void SetRenderPosition(Vec3 p)
    {
        base.SetRenderPosition(p);
        m_Lines.ForEach(line => line.Rebuild());
    }
}

/// <summary>Stills the Dragon in the tray, where its head cannot be pulled.</summary>
public class DragonSelectificator : AnimatorBasedSelectificator
{
    public override void SetGui()
    {
        base.SetGui();
        SetAlive(false);
    }

    public override void SetGame()
    {
        base.SetGame();
        SetAlive(true);
    }

    private void SetAlive(bool alive) =>
        Run<Dragon>(dragon =>
        {
            dragon.HeadAnimationEnable(alive);
            dragon.AlternateBodyAnimationEnable(alive);
            dragon.HeadDragingEnable(alive);
        });
}

/// <summary>The handle by which the Dragon's head is pulled about.</summary>
public class DragonVerletInteractableObject : InteractableObject
{
    public Dragon m_Dragon = null!;

    /// <summary>Its atom is where the handle starts.</summary>
    public VerletController m_Controller = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.Position = m_Controller.GetAtom().Node.Position;
        m_Dragon.SetDrag(true);
    }

    public override void ActionStay(Vec3 mousePosition) => m_Dragon.Dragging();

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Dragon.SetDrag(false);
    }
}
