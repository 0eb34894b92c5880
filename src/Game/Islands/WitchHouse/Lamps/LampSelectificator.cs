namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Puts the diamond lamp out for as long as it is in the tray.</summary>
public class LampSelectificator : SelificatorBase
{
    public override void SetGui() => RunChilds<LampSH>(lamp => lamp.ToggleLamp(false));

    public override void SetGame() => RunChilds<LampSH>(lamp => lamp.ToggleLamp(true));
}
