namespace Marrowvale.Game.Objects;

/// <summary>Sits beside a container and hears what kind of liquid it has been given.</summary>
public class LiquidContainerParameterHandler : AdvancedBehaviour_Old
{
    public virtual void ProcessLiquidParameters(LiquidParameters? parameters) { }
}
