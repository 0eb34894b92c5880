namespace Marrowvale.Game.Characters;

/// <summary>The character has been turned to stone.</summary>
public class StonedDecisionType : BoolDecisionType
{
    public override void SetOn(bool e)
    {
        base.SetOn(e);
        RefreshAnimation();
    }
}
