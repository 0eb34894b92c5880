namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>One thing that the snake dragon could do next.</summary>
[Transient]
public class SnakeDragonLogicVariant(string name, ObjectBase? target = null)
{
    public string Name = name;
    public ObjectBase? Object = target;

    /// <summary>The trigger that is given something.</summary>
    public InteractableObject? DestinationInteractableObject;

    /// <summary>The mount of what is given.</summary>
    public InteractableObject? SourceInteractableObject;
}
