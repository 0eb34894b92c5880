/*
 * Holds the snakes in a set and the characters in its base, and after a real change to either
 * sends all the snakes one common order. The first character that is not null becomes the target
 * of MoveOut; without one, the snakes get MoveIn.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The characters who play a charmer's fife, and the snakes that rise to the first of them.</summary>
public class SnakeFluteLogic : CharacterRegistratorBase
{
    private readonly HashSet<SnakeGO> m_Snakes = [];

    public void Register(SnakeGO snake) => RefreshIf(m_Snakes.Add(snake));

    public void Unregister(SnakeGO snake) => RefreshIf(m_Snakes.Remove(snake));

    public override bool Register(CharacterBase character) => RefreshIf(base.Register(character));

    public override bool Unregister(CharacterBase character) => RefreshIf(base.Unregister(character));

    public void RefreshSnake()
    {
        var player = m_ObjectsDic.Values.FirstOrDefault(character => character != null);
        foreach (var snake in m_Snakes)
        {
            if (player == null)
            {
                snake.MoveIn();
            }
            else
            {
                snake.MoveOut(player.Node);
            }
        }
    }

    private bool RefreshIf(bool changed)
    {
        // Adding a snake twice, or removing one that is absent, changes nothing and so sends no
        // orders.
        if (changed)
        {
            RefreshSnake();
        }

        return changed;
    }
}
