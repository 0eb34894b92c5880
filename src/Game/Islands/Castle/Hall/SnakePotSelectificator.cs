namespace Marrowvale.Game.Islands.Castle;

/// <summary>Keeps the charmer's snake in its pot.</summary>
public class SnakePotSelectificator : SelificatorBase
{
    public override void SetGui() => RunChilds<SnakeGO>(snake => snake.SnakeSetInGUI(true));

    public override void SetGame() => RunChilds<SnakeGO>(snake => snake.SnakeSetInGUI(false));
}
