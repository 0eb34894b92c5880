namespace Marrowvale.Engine.Scenes;

/// <summary>A load or unload that was asked for. A load is done once the scene's first frames have run.</summary>
[Transient]
public sealed class SceneChange : IPending
{
    internal SceneChange(string name, SceneChangeKind kind)
    {
        Name = name;
        Kind = kind;
    }

    public bool IsDone { get; internal set; }

    /// <summary>There is no such scene, or it could not be built. Nothing of it is left.</summary>
    public bool HasFailed { get; internal set; }

    internal string Name { get; }
    internal SceneChangeKind Kind { get; }
}

internal enum SceneChangeKind
{
    LoadAlone,
    LoadAdditive,
    Unload,
}
