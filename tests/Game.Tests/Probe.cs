/*
 * Writes presses, releases and contacts into Heard in the order they arrive, and passes some
 * moments on to optional callbacks, so a test can step in while its caller is still at work. Value
 * goes out through GetState and comes back through ApplyState.
 */
namespace Marrowvale.Game.Tests;

/// <summary>An interactable part that notes what it is told and saves one number.</summary>
internal sealed class Probe : InteractableObject
{
    public int Value;
    public Action<Probe>? BeforeSave;
    public Action<Probe>? AfterApply;
    public Action<Probe>? OnContact;
    public Action<Probe, PhysicsBody>? OnReleasedOver;

    public List<string> Heard { get; } = [];

    public override void ActionDown(Vec3 mousePosition, int index) => Heard.Add($"down {index}");

    public override void ActionUp(Vec3 mousePosition) => Heard.Add("up");

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        Heard.Add($"enter {p.Name}");
        // The note comes first, so a callback that ends the contact leaves the enter ahead of the
        // exit.
        OnContact?.Invoke(this);
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider) => Heard.Add($"exit {p.Name}");

    public override void ColliderInteractsOnActionUp(PhysicsBody p, bool pInitiator) => OnReleasedOver?.Invoke(this, p);

    public override void ResetState() => Value = 0;

    public override void PreSave() => BeforeSave?.Invoke(this);

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = Value };

    public override void ApplyState(StateMicroSaveData data)
    {
        Value = ((IntMicroSaveData)data).ValueI;
        // Value already holds the loaded number when the callback runs.
        AfterApply?.Invoke(this);
    }
}
