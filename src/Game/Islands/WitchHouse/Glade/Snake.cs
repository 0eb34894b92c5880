namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The bush in which the snake lives, who can be tickled and fed only while it is open.</summary>
public class Snake : HiddenCharacterBush2
{
    public Node m_SnakeTransform = null!;

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        this.EnableBodiesBelow(m_SnakeTransform, on);
    }

    public override void OnFinish(bool on)
    {
        if (on)
        {
            this.EnableBodiesBelow(m_SnakeTransform, true);
        }
    }
}
