namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Plain water: keeps the bather wet, and rinses foam and dirt off from the top down.</summary>
public class WaterFunction : BathFunction
{
    private int m_Time;

    public override void SnapSilent(Snapper snapper) =>
        snapper.Run<WetEffect>(wet =>
        {
            wet.SetOn(true, silent: false);
            wet.SetContinuesOn(true);
        });

    public override void Release(Snapper snapper) => snapper.Run<WetEffect>(wet => wet.SetContinuesOn(false));

    public override void FixedUpdate(Snapper snapper)
    {
        if (m_Time++ % 2 == 1)
        {
            snapper.Run<BubblesEffect>(bubbles => bubbles.RemoveSingleBubbleEntityFromTop());
        }
    }
}
