namespace Marrowvale.Game.Creatures;

/// <summary>Moves a dragon's legs, which fold the same way to sit and to lie.</summary>
public class ColorDragonLegsAnimator : ColorDragonSmallAnimator
{
    public override void Play(string name) => base.Play(SittingAs(DragonClips.Lay, name));
}
