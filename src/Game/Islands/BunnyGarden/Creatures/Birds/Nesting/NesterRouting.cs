namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Finds the bird or box that belongs with this one: their ids end alike.</summary>
public class NesterRouting : InteractableObject
{
    private DynamicObject? m_RoutedObject;

    public string GetOwnExtension() =>
        Get<DynamicObject>() is { } own ? RegistratorNamesAndIds.GetExtension(own.GetId()) : "";

    /// <summary>Once something is found it is kept, whatever is asked for, until it is destroyed.</summary>
    public DynamicObject? GetRoutedObject(string name) =>
        m_RoutedObject =
            m_RoutedObject.OrNull()
            ?? RegisterManager.Find<DynamicObjectsRegistrator>()?.GetObjectByKey($"{name}%{GetOwnExtension()}");
}
