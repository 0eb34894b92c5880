namespace Marrowvale.Game.Creatures;

/// <summary>Moves a dragon's neck and head.</summary>
public class ColorDragonHeadSmallAnimator : ColorDragonSmallAnimator
{
    public void SetFlyLength(float seconds) => FitFlyClip(seconds);
}
