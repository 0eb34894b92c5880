namespace Marrowvale.Content.Dragons;

/// <summary>The dragon holds its fire while somebody is before its mouth, or their hair would seem to burn.</summary>
internal sealed class HarmlessFire : Component
{
    /// <summary>How far the flames fly, and how wide.</summary>
    private const float Length = 3.2f;
    private const float Width = 0.9f;

    public Vec3 Direction = Vec3.Left;

    private (ParticleEmitter Flames, float Rate)[] _jets = [];

    public override void OnFirstFrame()
    {
        _jets = Array.ConvertAll(GetAllBelow<ParticleEmitter>(), flames => (flames, flames.Rate));
        Array.ForEach(_jets, jet => jet.Flames.Rate = 0);
    }

    public override void OnLateFrame()
    {
        var burns = Array.Exists(_jets, jet => jet.Flames.Emitting) && IsWayFree();
        Array.ForEach(_jets, jet => jet.Flames.Rate = burns ? jet.Rate : 0);
    }

    private bool IsWayFree()
    {
        var mouth = Node.Position.XY;
        var way = Rect.Around([mouth, mouth + Node.VectorToWorld(Direction).XY.Normalized * Length]).Grown(Width);
        return !Array.Exists(
            DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<CharacterBase>(),
            person => !Node.IsWithin(person.Node) && Faces.DrawnArea(person.Node, worn: true).Overlaps(way)
        );
    }
}
