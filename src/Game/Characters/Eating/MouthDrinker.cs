/*
 * Lets liquid be poured into a character's mouth. Liquid that arrives goes to the parent object's
 * MagicDrinkResolver before the base class counts it, while the start and end of pouring drive the
 * face of the character found above the mouth in Init.
 */
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Game.Characters;

/// <summary>A mouth as something to pour into. It takes any amount, and passes on whatever magic is in it.</summary>
public class MouthDrinker : LiquidUnlimitedTakerContainer
{
    private const float SecondsToSmile = 1;

    private CharacterBase? m_CharacterParent;

    public override void Init()
    {
        base.Init();
        m_CharacterParent = GetAbove<CharacterBase>(includeInactive: true);
    }

    public override StateMicroSaveData? GetState() => null;

    public override int ChangeLiquidLevel(
        int delta,
        LiquidContainer? source,
        LiquidParameters? parameters,
        Rgba color,
        bool ignoreDeltaForColor
    )
    {
        // A delta of zero or less, or a liquid without parameters, skips the magic but still
        // reaches the base class.
        if (delta > 0 && parameters is not null)
        {
            GetParentObject()?.Node.GetOrAdd<MagicDrinkResolver>().Resolve(parameters);
        }

        return base.ChangeLiquidLevel(delta, source, parameters, color, ignoreDeltaForColor);
    }

    public override void StartToBePoured(LiquidContainer giver) =>
        m_CharacterParent?.Run<CharacterEmotions>(face => face.PlayExpression(ExpressionType.Drink, loop: true));

    public override void EndToBePoured(LiquidContainer giver) =>
        m_CharacterParent?.Run<CharacterEmotions>(face =>
        {
            // Ends the looping Drink expression; the smile follows a second later.
            face.PlayExpression(ExpressionType.Default);
            face.PlayExpressionDelayed(ExpressionType.Smile, SecondsToSmile);
        });

    /// <summary>
    /// Without a parent object the mouth counts as free.
    /// </summary>
    public override bool IsBusy() => GetParentObject()?.IsDecided<DrinkDecisionType>() == true;

    public override LiquidContainer? GetClosestTarget() => null;
}
