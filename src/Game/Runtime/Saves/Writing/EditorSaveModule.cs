namespace Marrowvale.Game.Runtime;

/// <summary>Authoring: writes the island as it stands to a dated file, to become its default state.</summary>
public class EditorSaveModule(string world, string path) : FullSaveModule
{
    private readonly string m_Path = path;
    private readonly string m_World = world;

    public override void Save()
    {
        if (m_World.Length == 0)
        {
            return;
        }

        var json = BuilSaveJson();
        if (!IsIncomplete)
        {
            var folder = Directory.CreateDirectory(AuthoringFolder(m_World, m_Path)).FullName;
            File.WriteAllText($"{folder}/{EpochTime.GetTime()}_{m_World}_DefaultLevelData.txt", json);
        }
    }
}
