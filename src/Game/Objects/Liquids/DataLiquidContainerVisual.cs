namespace Marrowvale.Game.Objects;

/// <summary>The settings of a container that shows what is in it.</summary>
public class DataLiquidContainerVisual : DataLiquidContainer;
