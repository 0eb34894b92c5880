namespace Marrowvale.Game.Characters;

/// <summary>Glasses or a mask, with the two points that go over the eyes.</summary>
public class FaceMount : Mount
{
    public Node m_Left = null!;
    public Node m_Right = null!;
    public float m_MinScale;
    public float m_MaxScale;

    public Node GetLeft() => m_Left;

    public Node GetRight() => m_Right;

    public float GetMinScale() => m_MinScale;

    public float GetMaxScale() => m_MaxScale;
}

/// <summary>A moustache or a beard, with the two points that go on the corners of the mouth.</summary>
public class MouthMount : Mount
{
    public Node m_Left = null!;
    public Node m_Right = null!;

    public Node GetLeft() => m_Left;

    public Node GetRight() => m_Right;
}
