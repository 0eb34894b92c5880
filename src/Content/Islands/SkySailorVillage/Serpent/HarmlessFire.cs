namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The dragon holds its fire while somebody is before its mouth, or their hair would seem to burn.</summary>
internal sealed class HarmlessFire : Component
{
    /// <summary>How far the flames fly, and how wide.</summary>
    private const float Length = 3.2f;
    private const float Width = 0.9f;

    private ParticleEmitter _flames = null!;
    private float _rate;

    public override void OnFirstFrame()
    {
        _flames = Get<ParticleEmitter>()!;
        (_rate, _flames.Rate) = (_flames.Rate, 0);
    }

    public override void OnLateFrame() => _flames.Rate = _flames.Emitting && IsWayFree() ? _rate : 0;

    private bool IsWayFree()
    {
        var mouth = Node.Position.XY;
        var way = Rect.Around([mouth, mouth + Node.VectorToWorld(Vec3.Left).XY.Normalized * Length]).Grown(Width);
        return !Array.Exists(
            DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<CharacterBase>(),
            person => !Node.IsWithin(person.Node) && Faces.DrawnArea(person.Node, worn: true).Overlaps(way)
        );
    }
}
