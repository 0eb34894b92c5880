namespace Marrowvale.Game.Runtime.Registrators;

/// <summary>Props that others must find under an agreed key.</summary>
public class SpecificKeyRegistrator : RegisterManagerModuleBase<object>;
