namespace Marrowvale.Game.Objects;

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
