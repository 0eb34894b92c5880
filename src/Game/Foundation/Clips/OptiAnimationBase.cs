namespace Tumbocraft.Services.Utils;

/// <summary>The library's clip players that code drives, and that cost nothing while they rest.</summary>
public class OptiAnimationBase : AdvancedBehaviour;
