namespace Marrowvale.Game.Islands.Castle;

/// <summary>A record that saves may hold; instruments neither write nor read it.</summary>
public class InstrumentAMMicroSaveData : StateMicroSaveData
{
    public string Id = "";
    public string Path = "";
}
