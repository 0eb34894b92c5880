namespace Marrowvale.Game.Kits;

/// <summary>The arrows under a flying ship: one for each floor that it could go to from where it is.</summary>
public class ShipCompositionButtonControl : InteractableObject
{
    public const string Mark = "ButtonPosition";

    private const string BodyKey = "Global";

    /// <summary>Forward shows the buttons.</summary>
    public OptiTwoStateAnimation m_Animation = null!;
    public ShipCompositorFloorButton m_Block1Button = null!;
    public ShipCompositorFloorButton m_Block2Button = null!;

    /// <summary>The first button's two looks.</summary>
    public Node m_Up = null!;
    public Node m_Down = null!;

    /// <summary>The second button, which is there only between two floors and goes down.</summary>
    public Node m_Block2 = null!;

    private bool m_Visible;

    public override void OnCreate()
    {
        base.OnCreate();
        SetVisible(false, silent: true);
    }

    public void SetVisible(bool visible, bool silent)
    {
        m_Visible = visible;
        Refresh();
    }

    public void Refresh()
    {
        if (CameraControll.Instance.OrNull()?.Get<CameraFloorer>() is not { } floorer)
        {
            return;
        }

        var floor = floorer.GetFloorByPosition(Node.Position);
        SafeRun(MoveToMark);

        var up = floorer.CanMoveToFloor(floor + 1);
        var down = floor > 0;
        var shown = m_Visible && floorer.m_FloorRects.Count > 1;
        m_Animation.Play(shown, fast: false);
        foreach (var body in m_Animation.GetAllBelow<PhysicsBody>(includeInactive: true))
        {
            // A body stays in the grid when its node is hidden.
            body.EnableBy(shown && ((up && down) || !body.Node.IsWithin(m_Block2)), BodyKey);
        }

        var below = down ? floor - 1 : floor;
        m_Block2.SetActive(up && down);
        m_Block2Button.SetFloor(below);
        m_Up.SetActive(up);
        m_Down.SetActive(!up);
        m_Block1Button.SetFloor(up ? floor + 1 : below);
    }

    private void MoveToMark()
    {
        if (GetParentObject() is { } ship && FindInObject(ship.Node, Mark) is { } mark)
        {
            Node.Position = mark.Position.WithZ(Node.Position.Z);
        }
    }
}
