namespace Marrowvale.Game.Scene;

/// <summary>Something that belongs to a floor and travels along when the child changes floors.</summary>
public class ElevatorBase : InteractableObject
{
    /// <summary>The floor it is at, or is travelling to.</summary>
    public int m_Floor;

    public override void Init()
    {
        base.Init();
        RegisterManager.Find<ElevatorsRegistrator>()?.Register(this.HashKey(), this);
    }

    public override void OnActivate() => MoveToFloor(m_Floor, silent: true);

    public override void OnTearDown()
    {
        base.OnTearDown();
        RegisterManager.Find<ElevatorsRegistrator>()?.Unregister(this.HashKey());
    }

    public virtual void MoveToFloor(int floor, bool silent) => m_Floor = floor;
}
