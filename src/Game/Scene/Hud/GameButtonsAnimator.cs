/*
 * Refresh asks the camera's floorer whether the floors above and below the current one can be
 * reached, and SetUpDownVisible switches the arrows' children and physics bodies to match, leaving
 * alone what its cache says is already right. SetSelectionOpen works apart from that: it moves all
 * three groups between height 0 and 2.3.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Shows only the floor buttons that lead somewhere, and lifts the buttons clear of the open tray.</summary>
public class GameButtonsAnimator : InteractableObject
{
    private const float UpAboveDown = 2.5f;
    private const float LiftOverTray = 2.3f;
    private const float LiftSeconds = 0.5f;

    public static GameButtonsAnimator Instance = null!;

    public Node m_Selection = null!;
    public Node m_Up = null!;
    public Node m_Down = null!;
    public PhysicsBody m_UpPB = null!;
    public PhysicsBody m_DownPB = null!;

    /// <summary>
    /// Until one call has gone through, the caches stand for nothing that was really set, so both
    /// arrows are switched whatever they say.
    /// </summary>
    private bool m_FirstTime = true;
    private bool m_UpCache;
    private bool m_DownCache;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void PostLoad() => SetSelectionOpen(false, silent: true);

    public void Refresh()
    {
        var floorer = CameraControll.Instance.Floorer;
        var floor = floorer.GetCurrentFloor();
        SetUpDownVisible(floorer.CanMoveToFloor(floor + 1), floorer.CanMoveToFloor(floor - 1));
    }

    public void SetUpDownVisible(bool up, bool down)
    {
        if (!m_FirstTime && up == m_UpCache && down == m_DownCache)
        {
            return;
        }
        Show(m_Down, m_DownPB, down, ref m_DownCache);
        Show(m_Up, m_UpPB, up, ref m_UpCache);
        // With both arrows shown the up arrow sits 2.5 higher; alone, it drops to 0. Its children
        // move and not the group, whose own position belongs to SetSelectionOpen.
        foreach (var child in up ? m_Up.Children : [])
        {
            child.LocalPosition = new(0, down ? UpAboveDown : 0);
        }
        m_FirstTime = false;
    }

    public void SetSelectionOpen(bool o, bool silent)
    {
        var target = new Vec3(0, o ? LiftOverTray : 0);
        foreach (var group in (Node[])[m_Selection, m_Up, m_Down])
        {
            var tween = TweenAdaptive.Begin(group);
            if (silent)
            {
                // A tween still under way would carry the group off from the position set next.
                tween.Stop();
                group.LocalPosition = target;
            }
            else
            {
                tween.LocalPosition(target, LiftSeconds).DontUseAdaptivity().Go();
            }
        }
    }

    private void Show(Node group, PhysicsBody body, bool visible, ref bool cache)
    {
        if (!m_FirstTime && visible == cache)
        {
            return;
        }
        foreach (var child in group.ChildrenSnapshot())
        {
            child.SetActive(visible);
        }
        body.EnableBy(visible, this.HashKey());
        body.Refresh();
        cache = visible;
    }
}
