namespace Marrowvale.Game.Islands.Castle;

/// <summary>Makes what the oven has baked; unlike a pile, it gives nothing to a finger.</summary>
public class KepyklaIC : ObjectInstanceCreator
{
    public override void ActionDown(Vec3 mousePosition, int index) { }

    public Node CreateObjectOwn(Template source) => CreateObject(source);
}
