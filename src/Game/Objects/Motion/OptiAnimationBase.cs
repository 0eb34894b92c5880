namespace Marrowvale.Game.Objects;

/// <summary>The game's clip players, whose routines are kept by key and resume with their object.</summary>
public class OptiAnimationBase : KeyedRoutineBehaviourOld;
