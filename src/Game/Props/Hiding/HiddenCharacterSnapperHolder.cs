namespace Marrowvale.Game.Props;

/// <summary>Poses the character that an island starts with in it, and takes nobody afterwards.</summary>
public class HiddenCharacterSnapperHolder : SnapperHolderAnimation
{
    public override bool CanSnap(Snapper snapper) => false;
}
