namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Makes the diamonds that break off a rock; a finger gets none out of it.</summary>
public class CrystalsIC : ObjectInstanceCreator
{
    public override void ActionDown(Vec3 mousePosition, int index) { }
}
