/*
 * Keeps the castle's snake logic in step with this flag: each SetOn or ResetState ends by
 * registering or unregistering the character as a player of the fife.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Game.Characters;

/// <summary>The character plays the charmer's fife, to which every snake of the island rises.</summary>
public class SnakeFluteDecisionType : BoolDecisionType
{
    public override void SetOn(bool e)
    {
        base.SetOn(e);
        RefreshThroughCentral();
        // Comes after the base call, because TellSnakes reads m_On to choose between Register and
        // Unregister.
        TellSnakes();
    }

    public override void ResetState()
    {
        base.ResetState();
        TellSnakes();
    }

    private void TellSnakes()
    {
        if (
            RegisterManager.Find<SnakeFluteLogic>() is not { } snakes
            || !m_Parent.TryGet<CharacterBase>(out var player)
        )
        {
            return;
        }

        if (m_On)
        {
            snakes.Register(player);
        }
        else
        {
            snakes.Unregister(player);
        }
    }
}
