namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>What a bath does to whoever is in it; this one does nothing.</summary>
public class BathFunction
{
    public virtual void SnapSilent(Snapper snapper) { }

    public virtual void Release(Snapper snapper) { }

    public virtual void FixedUpdate(Snapper snapper) { }
}
