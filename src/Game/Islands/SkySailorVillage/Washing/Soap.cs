namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The bathroom's soap.</summary>
public class Soap : SoapingObject;
