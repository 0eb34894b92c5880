namespace Marrowvale.Game.Characters;

/// <summary>Lets a part follow another without leaving its own layer.</summary>
public class CharacterPositionRetransform : Component
{
    public Node m_Cur = null!;
    public Node m_Target = null!;

    public override void OnLateFrame()
    {
        var depth = m_Cur.Position.Z;
        m_Cur.LocalPosition = m_Target.LocalPosition;
        m_Cur.Position = m_Cur.Position.WithZ(depth);
    }
}
