namespace Tumbocraft.Services.Utils;

/// <summary>Moves the object to a local position.</summary>
public class LocalPositionTA : PositionEntity<LocalPositionTA>
{
    protected override Vec3 Place
    {
        get => Node.LocalPosition;
        set => Node.LocalPosition = value;
    }
}
