namespace Marrowvale.Game.Characters;

/// <summary>Which corner of a mouth a marker stands for.</summary>
public enum MouthMarkerType
{
    Left,
    Right,
}

/// <summary>Marks a corner of the mouth, for fitting a moustache.</summary>
public class MouthMarker : Component
{
    public new MouthMarkerType Name;
}
