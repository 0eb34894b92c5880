namespace Marrowvale.Game.Objects;

/// <summary>The base of parameter assets: authored values that many components share and only read.</summary>
public class DataObject : Asset;
