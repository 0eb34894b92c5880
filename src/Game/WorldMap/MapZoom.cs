namespace Marrowvale.Game.WorldMap;

/// <summary>The arithmetic of the map's zoom that its movers, buttons and labels share.</summary>
internal static class MapZoom
{
    /// <summary>Zoom units a second: <paramref name="rate"/> while far off, then ever slower, down to a floor.</summary>
    /// <param name="gap">How far the zoom is from its target.</param>
    /// <param name="rate">The full speed.</param>
    /// <param name="sharpness">Braking begins at a gap of one over this.</param>
    /// <param name="floor">The least share of the full speed.</param>
    public static float Speed(float gap, float rate, float sharpness = 10, float floor = 0.05f) =>
        rate * Maths.Clamp(sharpness * MathF.Abs(gap), floor, 1);

    /// <summary>A scale that grows once the camera is further out than at rest, so that the thing stays readable.</summary>
    public static Vec3 Grown(Vec3 scale, float zoom, float growth) =>
        scale + new Vec3(1, 1, 0) * (Maths.Clamp01(zoom - MapStartComponent.NormalZoom) * growth);
}
