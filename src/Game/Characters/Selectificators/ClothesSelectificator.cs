namespace Marrowvale.Game.Characters.Selectificators;

/// <summary>Shows an outfit unfolded in the tray. It leaves with both looks hidden, and the finger shows one again.</summary>
public class ClothesSelectificator : SelificatorBase
{
    public override void SetGui()
    {
        RunChilds<Clothes>(outfit => outfit.EnablePackedObject(false));
        EnableBodies(false);
    }

    public override void SetGame()
    {
        // Broadcasts skip hidden nodes, and the bodies of both looks have to be reached.
        RunChilds<Clothes>(outfit => outfit.ToggleFullObject(true));
        EnableBodies(true);
        RunChilds<Clothes>(outfit => outfit.ToggleFullObject(false));
    }

    private void EnableBodies(bool enable) =>
        RunChilds<PhysicsBody>(body => body.EnableBy(enable, CharacterSelection.BodyKey));
}
