namespace Marrowvale.Game.Creatures;

/// <summary>Tells a flight which call it answers.</summary>
public class LeviathanInertionCallParameters(ColorDragonCallBase caller) : PlacementModelBaseParams
{
    public ColorDragonCallBase m_Caller = caller;
}
