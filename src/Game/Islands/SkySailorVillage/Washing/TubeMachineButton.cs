namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Turns the washing machine up or down.</summary>
public class TubeMachineButton : PushUpInsideDoubleImageButton
{
    public int m_Direction;
    public TubeMachine m_Machine = null!;

    public override void Do()
    {
        base.Do();
        m_Machine.Change(m_Direction);
    }
}
