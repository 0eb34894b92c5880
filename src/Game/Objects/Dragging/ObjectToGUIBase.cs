namespace Marrowvale.Game.Objects;

/// <summary>Lets an object be put away in the tray, and tells the tray how to lay it out.</summary>
public class ObjectToGUIBase : InteractableObjectWithParameters
{
    public const string SelectionBodyTemplate = "Templates/PhysicsSelectionBodyTemplate";

    /// <summary>The gap between neighbours in the row.</summary>
    protected const float m_SelectionWidthAdd = 0.5f;

    private const float BodySpacing = 0.4f;
    private const float BodyHeadroom = 0.1f;

    [Transient]
    public bool m_InGui;

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        var overTray = CameraControll.Instance.IsInSelectorArea(mousePosition) && CanObjctBeDragedInGui();
        switch (m_InGui, overTray)
        {
            case (true, true):
                CharacterSelection.Instance.ActionStay(mousePosition);
                break;
            case (true, false):
                MoveObjectToGame();
                break;
            case (false, true):
                MoveObjectToGui();
                break;
        }
    }

    public virtual void MoveObjectToGame()
    {
        m_InGui = false;
        CharacterSelection.Instance.MoveObjectToGame(this, Node.Position);
    }

    public virtual void MoveObjectToGui()
    {
        m_InGui = true;
        CharacterSelection.Instance.MoveObjectToGui(this);
    }

    public virtual float GetSelectionWidth() => 0;

    /// <summary>From the middle of the drawing's bottom edge to the pivot, at tray scale.</summary>
    public virtual Vec3 GetSelectionCenter() => Vec3.Zero;

    /// <param name="drag">The object is still in the hand, outside the tray's own zoom.</param>
    public virtual Vec3 GetSelectionScale(bool drag) => Vec3.One;

    public virtual Vec3 GetSelectionRotation() => Vec3.Zero;

    public virtual bool CanObjctBeDragedInGui() => App.Instance.ObjectsToGUI;

    public bool IsInGui() => m_InGui;

    public void SetInGui(bool inGui) => m_InGui = inGui;

    /// <summary>Fills the object's slot with a fence of upright bodies, so that a touch anywhere in it picks the object.</summary>
    public void CreateSelectionBody(Vec3 rotation, float height)
    {
        var template =
            Catalog.Load<Template>(SelectionBodyTemplate)
            ?? throw new KeyNotFoundException($"{SelectionBodyTemplate} is missing.");
        var width = GetSelectionWidth() - m_SelectionWidthAdd;
        var count = Maths.RoundToInt(width / BodySpacing);
        if (count * BodySpacing < width)
        {
            count++;
        }

        var turned = new Node("PhysicsSelectionBodiesParent", Node);

        // All these measures are the tray's own, whatever size the object has in it.
        var scale = GetSelectionScale(drag: false);
        turned.LocalScale = new(1 / scale.X, 1 / scale.Y, 1);
        var row = new Node("OffsetParent", turned);
        for (var i = 0; i < count; i++)
        {
            var body = template.Spawn(row);
            body.LocalPosition = new Vec3(i * BodySpacing, 0, 0);
            body.LocalAngles = Vec3.Zero;
            body["b"].LocalPosition = new Vec3(body["b"].LocalPosition.X, height - BodyHeadroom, 0);
            StaticRun<PhysicsSelectionBody>(body, capsule => capsule.SetRoot(Node));
        }

        var centre = GetSelectionCenter();
        row.LocalPosition = new Vec3(-count * BodySpacing / 2 - centre.X, -centre.Y, 0);
        turned.LocalAngles = rotation.WithZ(-rotation.Z);
    }
}

/// <summary>A thing that fits the tray, with measures that are authored or taken from its drawing.</summary>
public class ObjectToGuiWithVars : ObjectToGUIBase
{
    private const float TrayScale = 0.85f;

    /// <summary>A drawing lower than this share of its width lies on its side in the tray.</summary>
    private const float UprightShare = 0.9f;

    public float m_SelectionWidth;
    public float m_SelectionHeight;
    public Vec3 m_SelectionScale = Vec3.One;

    /// <summary>From the pivot to the centre of the drawing.</summary>
    public Vec3 m_SelectionBottom;
    public float m_SelectionRotation;

    public override Vec3 GetSelectionScale(bool drag) =>
        m_SelectionScale * (TrayScale / (drag ? CameraControll.Instance.GetOrthoFinalScale() : 1));

    public override float GetSelectionWidth() => m_SelectionWidth * GetSelectionScale(false).X + m_SelectionWidthAdd;

    public float GetSelectionWidthWorld() => m_SelectionWidth;

    public float GetSelectionHeight() => m_SelectionHeight * GetSelectionScale(false).X;

    public override Vec3 GetSelectionCenter()
    {
        var centre = (Vec3.Up * (m_SelectionHeight / 2) - m_SelectionBottom) * GetSelectionScale(false);
        RunChilds<FlipObjectDragger>(dragger => centre = dragger.GetFlip() ? centre.WithX(-centre.X) : centre);
        return centre;
    }

    public override Vec3 GetSelectionRotation() => new(0, 0, m_SelectionRotation);

    /// <summary>Authoring: measures the drawing, and lays a wide one on its side.</summary>
    public void AutoFindObjectBounds()
    {
        Measure(m_SelectionRotation);
        if (m_SelectionHeight < UprightShare * m_SelectionWidth)
        {
            (m_SelectionWidth, m_SelectionHeight) = (m_SelectionHeight, m_SelectionWidth);
            TurnTo(90);
        }
    }

    public void AutoFindObjectBoundsNoRot() => Measure(0);

    public void AutoFindObjectBoundsUseRot() => Measure(Node.LocalAngles.Z);

    /// <summary>The box around all solid parts of the drawing.</summary>
    public Box3 GetGraphicsBounds() =>
        GetAllBelow<Drawable>()
            .Where(part => part is SpriteView or MeshView)
            .Select(part => part.Bounds)
            .DefaultIfEmpty(new Box3(Node.Position, Vec3.Zero))
            .Aggregate((all, next) => all.Union(next));

    private void Measure(float rotation)
    {
        TurnTo(rotation);
        var bounds = GetGraphicsBounds();
        m_SelectionBottom = (bounds.Center - Node.Position).WithZ(0);
        m_SelectionWidth = bounds.Size.X;
        m_SelectionHeight = bounds.Size.Y;
    }

    private void TurnTo(float rotation)
    {
        m_SelectionRotation = rotation;
        Node.LocalAngles = GetSelectionRotation();
    }
}
