namespace Marrowvale.Engine.Scenes;

/// <summary>A resource that arrives in the frame after it was asked for.</summary>
[Transient]
public sealed class ResourceRequest<T>(string path) : IPending
    where T : class
{
    private readonly int _askedInFrame = Clock.Frame;

    public bool IsDone => Clock.Frame > _askedInFrame;

    public T? Resource => Catalog.Load<T>(path);
}
