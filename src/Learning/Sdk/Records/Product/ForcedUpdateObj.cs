namespace Brindle.Core.Entities.Product;

/// <summary>Whether this version must, or should, be updated.</summary>
public sealed class ForcedUpdateObj
{
    public bool forceUpdate;
    public bool showWarning;
}
