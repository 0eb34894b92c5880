namespace Marrowvale.Game.Characters;

/// <summary>A moustache or a beard, with the two points that go on the corners of the mouth.</summary>
public class MouthMount : Mount
{
    public Node m_Left = null!;
    public Node m_Right = null!;

    public Node GetLeft() => m_Left;

    public Node GetRight() => m_Right;
}
