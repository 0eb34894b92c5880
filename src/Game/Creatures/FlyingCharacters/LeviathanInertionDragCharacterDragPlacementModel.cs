/*
 * Drags a character while storing the finger's latest step as momentum, which a glide after the
 * release starts from. Fly mode is on during the drag only if the flier must fly.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>The drag of a flying character, which remembers how fast the finger was going.</summary>
public class LeviathanInertionDragCharacterDragPlacementModel : InputCharacterDraggingPlacementModel
{
    protected Vec2 m_PositionForInertion;

    public override void Construct()
    {
        base.Construct();
        this.Flier().SetFlyMode(this.Flier().MustFly());
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        base.InputActionDown(worldPos, index);
        // Without this the first step would be measured from an old position.
        m_PositionForInertion = worldPos;
    }

    public override void InputActionStay(Vec2 worldPos)
    {
        base.InputActionStay(worldPos);
        this.FollowFinger(ref m_PositionForInertion, worldPos);
    }

    public override void Destruct()
    {
        base.Destruct();
        this.Flier().SetFlyMode(false);
    }
}
