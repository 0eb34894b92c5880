namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The bathroom's soap.</summary>
public class Soap : SoapingObject;

/// <summary>The bathroom's sponge.</summary>
public class Sponge : SpongingObject;
