namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A bath that dries the bather and covers it in cream, mud or the like, patch by patch.</summary>
public class PutosFunction(PutosSpriteType type) : BathFunction
{
    private const int StepsPerPatch = 3;

    private readonly PutosSpriteType m_Type = type;
    private int m_Time;

    public override void SnapSilent(Snapper snapper) =>
        snapper.Run<WetEffect>(wet =>
        {
            wet.SetOn(false, silent: false);

            // Water may have run here a moment ago, and nothing else would let a towel work again.
            wet.SetContinuesOn(false);
        });

    public override void FixedUpdate(Snapper snapper)
    {
        if (++m_Time % StepsPerPatch == 0)
        {
            snapper.Run<BubblesEffect>(bubbles => bubbles.AddRandomBubbleEntity(m_Type));
        }
    }
}
