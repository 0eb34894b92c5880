namespace Marrowvale.Game.Kits;

/// <summary>A piece of the wind machine that stays upright, like the cabin of a big wheel.</summary>
public class WindKeep : AdvancedBehaviour_Old
{
    public override void OnLateFrame() => Node.Rotation = Quat.Identity;
}
