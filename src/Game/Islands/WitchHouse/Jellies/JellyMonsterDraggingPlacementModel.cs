namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The drag of the jelly monster, which glows in the hand and holds still over the tray.</summary>
public class JellyMonsterDraggingPlacementModel : InputCharacterDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        Glow(true);
    }

    public override void Destruct()
    {
        base.Destruct();
        Glow(false);

        // Let go before it had grown back, it would stay stiff.
        if (!m_Gui)
        {
            this.SetWobbling(true);
        }
    }

    public override void MoveToGui()
    {
        base.MoveToGui();
        this.SetWobbling(false);
        Glow(false);
    }

    public override void MoveToGame()
    {
        base.MoveToGame();
        TweenAdaptive.Begin(GetTransform()).FinishMethod(AllTweensFinishedScaleOut).Go();
        Glow(true);
    }

    public void AllTweensFinishedScaleOut()
    {
        AllTweensFinished();
        this.SetWobbling(true);
    }

    private void Glow(bool on) =>
        Run<JellyMonsterParticles>(glow =>
            glow.Active(GetHashCode(), on, on ? JellyMonsterParticles.Lively : JellyMonsterParticles.Calm)
        );
}
