namespace Marrowvale.Game.Characters;

/// <summary>A character that is seated or carried: the holder poses it, and it only takes the mood of the place.</summary>
public class CharacterIdleAfterMountOrSnapPlacementModel : PlacementModelBase
{
    public override void Construct() => this.TakeEmotionFromHubs();
}
