namespace Brindle.Core.Entities;

/// <summary>A record that the services know by an id.</summary>
public abstract class ADbObject
{
    public string? id;
}
