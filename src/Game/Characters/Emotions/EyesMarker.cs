namespace Marrowvale.Game.Characters;

public enum EyesMarkerType
{
    Left = 0,
    Right = 1,
    SingleEye = 2,
}

/// <summary>Marks where an eye is, for glasses and telescopes.</summary>
public class EyesMarker : Component
{
    public new EyesMarkerType Name;
}
