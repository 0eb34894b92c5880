namespace Marrowvale.Game.Islands.Castle.Chambers;

/// <summary>The bathroom's soap.</summary>
public class Soap : SoapingObject;
