namespace Marrowvale.Game.Runtime;

/// <summary>Authoring: opens an island's default state, and writes a new one from the island as it stands.</summary>
public class DefaultEditorRoutine(string world) : SaveLoadRoutineBase
{
    private readonly string m_World = world;

    public override void Load()
    {
        PreLoad();
        new DefaultLoadModule(m_World).Load();
        PostLoad();
    }

    public override void Save()
    {
        PreSave();
        new EditorSaveModule(m_World, "Default").Save();
        PostSave();
    }
}
