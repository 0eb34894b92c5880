namespace Marrowvale.Learning.Accounts;

/// <summary>The age wheel, which always comes to rest with one of its children in the middle.</summary>
public sealed class BrindleScrollSnap : AccountComponent
{
    public Node scrollbar = null!;
    public int defaultAge;

    private float scroll_pos = 0.5f;
    private float[] pos = [];
    private bool Pointerdown;
    private bool HasFired;

    private UiScrollBar Bar => scrollbar.Get<UiScrollBar>()!;

    public override void OnPhysicsStep()
    {
        Measure();
        if (Pointer.IsHeld)
        {
            scroll_pos = Bar.Value;
            Pointerdown = true;
        }
        else if (SnapPoints.Near(pos, scroll_pos) is { } point)
        {
            Bar.Value = Maths.Lerp(Bar.Value, pos[point], SnapPoints.Pull);
        }
    }

    // Otherwise the snapping would undo every notch of a mouse wheel.
    public override void OnFrame() =>
        scroll_pos =
            Pointer.Wheel == 0 ? scroll_pos : Maths.Clamp01(scroll_pos + Pointer.Wheel * pos.ElementAtOrDefault(1));

    public override void OnDeactivate() => Pointerdown = HasFired = false;

    public void setDefaultAge(int age)
    {
        AimAt(Controller.IsPortraitMode ? IndexOf(age) : 0);
        Bar.Value = scroll_pos;
        Bar.Changed.Add(OnSelectAgeValChanged);
    }

    /// <summary>Lets the wheel roll to an age.</summary>
    public void RollTo(int age) => AimAt(IndexOf(age));

    public void OnSelectAgeValChanged(float value)
    {
        if (Pointerdown && !HasFired)
        {
            Pointerdown = false;
            HasFired = true;
            LogOnboarding(EventName.AgeScreen_AgeScrolled);
        }
    }

    private int IndexOf(int age) =>
        Node.Children.FirstOrDefault(item => item.Get<PositionFinder>()?.currentAge == age)?.SiblingIndex ?? 0;

    // The bar runs upwards, against the order of the children.
    private void AimAt(int child)
    {
        Measure();
        scroll_pos = 1 - pos.ElementAtOrDefault(child);
    }

    private void Measure() => pos = pos.Length == Node.Children.Count ? pos : SnapPoints.For(Node.Children.Count);
}

/// <summary>The evenly spread scroll positions at which a list of pages comes to rest.</summary>
internal static class SnapPoints
{
    /// <summary>The share of the remaining way that one step of snapping covers.</summary>
    public const float Pull = 0.1f;

    public static float[] For(int count) =>
        [.. Enumerable.Range(0, count).Select(i => Maths.DivideOrZero(i, count - 1))];

    /// <summary>The point that is less than half a step away. With fewer than two there is nothing to snap to.</summary>
    public static int? Near(float[] points, float position) =>
        points is [_, var step, ..]
        && Array.FindIndex(points, point => MathF.Abs(position - point) < step / 2) is >= 0 and var index
            ? index
            : null;
}
