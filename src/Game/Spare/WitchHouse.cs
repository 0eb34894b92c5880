namespace Marrowvale.Game.Islands.WitchHouse;

// Helpers for making content, which is drawn and written by now.

/// <summary>An authoring aid that bends the line on its node into a unit circle.</summary>
public class BuildLineCircle : Component
{
    private const int PointCount = 60;
    private const float DegreesApart = 6;

    public void Build()
    {
        var points = new Vec3[PointCount];
        for (var i = 0; i < PointCount; i++)
        {
            points[i] = Quat.FromAngles(new(0, 0, DegreesApart * i)) * Vec3.Right;
            EngineLog.Info($"{i} {points[i]}");
        }
        EngineLog.Info($"{PointCount}");
        Get<LineView>()!.Points = [.. points];
    }
}

// Markers and records that nothing reads.

/// <summary>Marks a place for a text; it does nothing by itself.</summary>
public class TextBox : Component;
