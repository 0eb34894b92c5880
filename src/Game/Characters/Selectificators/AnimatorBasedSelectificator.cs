namespace Marrowvale.Game.Characters;

/// <summary>Stills a creature that a state animator moves, in its idle pose.</summary>
public class AnimatorBasedSelectificator : SelificatorBase
{
    public override void SetGui()
    {
        TakeTrayPose();
        EnableAnimators(false);
        SetGuiUniversal();
    }

    public override void SetGame()
    {
        EnableAnimators(true);
        SetGameUniversal();
    }

    protected virtual void TakeTrayPose() => SetIdle();
}
