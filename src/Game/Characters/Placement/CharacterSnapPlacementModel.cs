namespace Marrowvale.Game.Characters;

/// <summary>A character sliding into a seat, already in the mood of the place.</summary>
public class CharacterSnapPlacementModel : StandardSnapPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.TakeEmotionFromHubs();
    }
}
