namespace Marrowvale.Game.Creatures;

/// <summary>A flier has been turned to stone, and so drops out of the air.</summary>
public class ColorDragonStonedDecisionType : StonedDecisionType
{
    public override void SetOn(bool e)
    {
        base.SetOn(e);
        m_Parent.ResolvePosture();
    }
}
