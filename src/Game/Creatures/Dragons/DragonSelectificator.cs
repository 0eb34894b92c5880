namespace Marrowvale.Game.Creatures;

/// <summary>Stills the Dragon in the tray, where its head cannot be pulled.</summary>
public class DragonSelectificator : AnimatorBasedSelectificator
{
    public override void SetGui()
    {
        base.SetGui();
        SetAlive(false);
    }

    public override void SetGame()
    {
        base.SetGame();
        SetAlive(true);
    }

    private void SetAlive(bool alive) =>
        Run<Dragon>(dragon =>
        {
            dragon.HeadAnimationEnable(alive);
            dragon.AlternateBodyAnimationEnable(alive);
            dragon.HeadDragingEnable(alive);
        });
}
