namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Keeps a part of a jelly, such as its face, on the spine as that sways and stretches.</summary>
public class JellyMonsterHead : AdvancedBehaviour_Old
{
    public Node m_Root = null!;

    /// <summary>With <see cref="m_3"/>, the two points of the spine between which it sways.</summary>
    public Node m_2 = null!;
    public Node m_3 = null!;

    /// <summary>The node whose height it keeps.</summary>
    public Node m_LineRoot = null!;

    /// <summary>The share of <see cref="m_2"/> in the sway.</summary>
    public float m_Func;

    /// <summary>-1 where the part hangs in a mirrored group.</summary>
    public float m_Direction = 1;

    public override void OnLateFrame()
    {
        var sway = m_Root.ToLocal(m_2.Position).X * m_Func + m_Root.ToLocal(m_3.Position).X * (1 - m_Func);
        Node.LocalPosition = new(m_Direction * sway, m_Root.ToLocal(m_LineRoot.Position).Y, Node.LocalPosition.Z);
    }
}
