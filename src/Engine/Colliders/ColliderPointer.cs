namespace Marrowvale.Engine.Colliders;

/// <summary>A component that wants to know when the pointer presses the collider on its node.</summary>
public interface IPressable
{
    void OnPointerPressed();

    /// <summary>The press that began here has ended, wherever the pointer is now.</summary>
    void OnPointerReleased();

    void OnPointerLeft();
}

/// <summary>On a camera's node: lets the pointer press the nearest collider that the camera sees under it.</summary>
public sealed class ColliderPointer : Component
{
    private Collider? _under;
    private Collider? _pressed;

    public override void OnFrame()
    {
        var under = Get<Camera>() is { Enabled: true } camera
            ? ColliderQuery.Pick(camera.RayThrough(Pointer.Position), camera.LayerMask)
            : null;
        if (under != _under)
        {
            Tell(_under, pressable => pressable.OnPointerLeft());
            _under = under;
        }
        if (Pointer.WasPressed)
        {
            Tell(_pressed = under, pressable => pressable.OnPointerPressed());
        }
        else if (Pointer.WasReleased)
        {
            Tell(_pressed, pressable => pressable.OnPointerReleased());
            _pressed = null;
        }
    }

    public override void OnDeactivate()
    {
        Tell(_under, pressable => pressable.OnPointerLeft());
        _under = _pressed = null;
    }

    private static void Tell(Collider? collider, Action<IPressable> report)
    {
        foreach (var pressable in collider?.GetAll<IPressable>() ?? [])
        {
            Guard.Run(pressable, report);
        }
    }
}
