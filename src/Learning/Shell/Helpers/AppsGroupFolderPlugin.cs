namespace Brindle.UI;

/// <summary>Marks the place of the shared folder's native part, which no platform of this edition has.</summary>
public sealed class AppsGroupFolderPlugin;
