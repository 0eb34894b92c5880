using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Building;

/// <summary>The words for animals' homes and the tracks that lead into them.</summary>
internal static class HomeWords
{
    /// <summary>A track of any class through the markers of a group, from outside inwards.</summary>
    public static T AddTrack<T>(this Thing thing, string group = "Track", Action<T>? setUp = null)
        where T : AutomaticsGardensTrack, new()
    {
        var points = thing.Art[group].Children.Select(thing.NodeOf).ToArray();
        foreach (var point in points)
        {
            // An animal that a save or a touch leaves on the track must go on deciding.
            point.Add<GardenActivityMarker>();
        }
        return thing.Add<T>(track =>
        {
            track.m_Track = points;
            setUp?.Invoke(track);
        });
    }

    /// <summary>A home of any class. Animals walk to the first point of its group "Track", and hop along the rest.</summary>
    /// <param name="thing">Its origin is the middle of the home range.</param>
    /// <param name="range">How far from home its animals stroll, or are drawn to it.</param>
    /// <param name="foodRange">How far from themselves they see food. Under 9, it never reaches another floor.</param>
    /// <param name="setUp">Sets the class's own fields.</param>
    public static T AddHome<T>(this Thing thing, float range = 6, float foodRange = 7, Action<T>? setUp = null)
        where T : AutomaticsGardensHome, new() =>
        thing.AddTrack<T>(setUp: home =>
        {
            home.m_Home = home.m_Track[0];
            home.m_HomeRangeTransform = thing;
            home.m_FruitRangeTransform = thing;
            home.m_HomeRange = range;
            home.m_FruitRange = foodRange;
            setUp?.Invoke(home);
        });

    /// <summary>Makes a part a holder that takes the named animals straight to the last point of a track.</summary>
    public static T AddDoor<T>(this Thing part, AutomaticsGardensTrack track, params string[] animals)
        where T : SnapperHolder, new() =>
        part.AddHolder<T>(data: new() { m_SnapNames = [.. animals] }, spots: [track.m_Track[^1]]);
}
