namespace Marrowvale.Game.Characters;

/// <summary>Shows an outfit unfolded in the tray. It leaves folded, also when it only lies in a basket that is taken out.</summary>
public class ClothesSelectificator : SelificatorBase
{
    public override void SetGui()
    {
        RunChilds<Clothes>(outfit => outfit.EnablePackedObject(false));
        EnableBodies(false);
    }

    public override void SetGame()
    {
        RunChilds<Clothes>(outfit => outfit.ToggleFullObject(true));
        EnableBodies(true);
        RunChilds<Clothes>(outfit => outfit.EnablePackedObject(true));
    }

    private void EnableBodies(bool enable) => Node.EnableBodies(enable, CharacterSelection.BodyKey);
}
