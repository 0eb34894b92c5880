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

/// <summary>A rider sits in the saddle.</summary>
public class CharacterOnSedleType : BoolDecisionType;

/// <summary>A horse's bed, which may turn it to face one way and put its rider down.</summary>
public class HorseBedSHA : SnapperHolderAnimation
{
    public HorseSnapDirection m_Direction;
    public bool m_UnsnapRiderCharacter;

    public override void Snap(Snapper snapper)
    {
        // The way into the spot is worked out for a horse that is not mirrored.
        Turn(snapper, flipped: false);
        if (m_UnsnapRiderCharacter)
        {
            foreach (var rider in snapper.GetAllBelow<CharacterBase>().Where(rider => rider.Node != snapper.Node))
            {
                rider.Run<Snapper>(seated => seated.GetSnapperHolder()?.ReleaseForced(seated));
            }
        }

        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        Turn(snapper, flipped: m_Direction == HorseSnapDirection.Right);
        base.SnapSilent(snapper);
    }

    private void Turn(Snapper horse, bool flipped)
    {
        if (m_Direction != HorseSnapDirection.Any)
        {
            horse.Face(flipped);
        }
    }
}
