namespace Marrowvale.Game.Runtime;

/// <summary>Props that others must find under an agreed key.</summary>
public class SpecificKeyRegistrator : RegisterManagerModuleBase<object>;
