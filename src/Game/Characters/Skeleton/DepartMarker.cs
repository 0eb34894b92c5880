namespace Marrowvale.Game.Characters;

/// <summary>A named place on a character's body, to which a part of an instrument or of stilts moves.</summary>
public class DepartMarker : Component
{
    public new string Name = "";
}
