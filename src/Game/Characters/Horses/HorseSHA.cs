namespace Marrowvale.Game.Characters.Horses;

/// <summary>The saddle: a seat that tells the character under it that it has a rider.</summary>
public class HorseSHA : SnapperHolderAnimation
{
    private const float SecondsToSmile = 0.3f;

    [Transient]
    public CharacterBase m_Horse = null!;

    public override void OnCreate()
    {
        base.OnCreate();
        m_Horse = GetAbove<CharacterBase>(includeInactive: true)!;
    }

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        m_Horse.Decide<CharacterOnSedleType>(true);
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_Horse.Decide<CharacterOnSedleType>(true);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);

        // The rider may have been mirrored with the horse.
        var rider = snapper.Node;
        rider.LocalScale = rider.LocalScale.WithX(MathF.Abs(rider.LocalScale.X));
        m_Horse.Decide<CharacterOnSedleType>(false);
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        m_Horse.Run<CharacterEmotions>(face => face.PlayExpressionDelayed(ExpressionType.Smile, SecondsToSmile));
    }
}
