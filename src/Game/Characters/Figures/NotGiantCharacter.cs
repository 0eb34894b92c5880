namespace Marrowvale.Game.Characters;

/// <summary>An ordinary figure among the giants, which keeps the look that its template has.</summary>
public class NotGiantCharacter : Character
{
    public override void Init() { }
}
