namespace Marrowvale.Game.Characters;

/// <summary>The saddle: a seat that tells the character under it that it has a rider.</summary>
public class HorseSHA : SnapperHolderAnimation
{
    private const float SecondsToSmile = 0.3f;

    [Transient]
    public CharacterBase m_Horse = null!;

    /// <summary>Whether the character under it flies with a rider.</summary>
    protected virtual bool TakesOff => false;

    public override void OnCreate()
    {
        base.OnCreate();
        m_Horse = GetAbove<CharacterBase>(includeInactive: true)!;
    }

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        NoteRider(true);
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        NoteRider(true);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);

        // The rider may have been mirrored with the horse.
        var rider = snapper.Node;
        rider.LocalScale = rider.LocalScale.WithX(MathF.Abs(rider.LocalScale.X));
        NoteRider(false);
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        m_Horse.Run<CharacterEmotions>(face => face.PlayExpressionDelayed(ExpressionType.Smile, SecondsToSmile));
    }

    private void NoteRider(bool rides)
    {
        m_Horse.Decide<CharacterOnSedleType>(rides);
        if (TakesOff)
        {
            m_Horse.Decide<SnapedFlyDecisionType>(rides);
        }
    }
}
