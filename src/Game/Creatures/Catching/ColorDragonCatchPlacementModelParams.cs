namespace Marrowvale.Game.Creatures;

/// <summary>The shot that a dragon is to snatch, and whom to tell.</summary>
public class ColorDragonCatchPlacementModelParams(
    DynamicObject shot,
    Action? caught,
    Action? slowDown,
    ColorDragonCallBase caller
) : PlacementModelBaseParams
{
    public DynamicObject m_Object = shot;

    /// <summary>Run when the dragon has the shot.</summary>
    public Action? m_Delegate = caught;

    /// <summary>Run when the dragon sets out.</summary>
    public Action? m_SlowDown = slowDown;

    /// <summary>Takes the dragon back afterwards.</summary>
    public ColorDragonCallBase m_Caller = caller;
}
