namespace Marrowvale.Game.Objects;

/// <summary>A creator that only code can work, such as a machine's output.</summary>
public class ObjectInstanceCreatorNoClick : ObjectInstanceCreator
{
    public override void ActionDown(Vec3 mousePosition, int index) { }
}
