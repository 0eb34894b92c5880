namespace Marrowvale.Game.Characters;

/// <summary>Sits beside a <see cref="MouthEater"/> and hears when it begins to eat.</summary>
public class MouthEaterResolve : InteractableObject
{
    public virtual void Resolve() { }
}
