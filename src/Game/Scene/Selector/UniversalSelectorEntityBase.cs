namespace Marrowvale.Game.Scene;

/// <summary>One entry of a selector's row. Its node is its top left corner.</summary>
public class UniversalSelectorEntityBase : AdvancedBehaviour_Old
{
    private const float Height = 5;

    public float m_Width;

    protected Vec3 m_Position;

    public virtual float GetWidth() => m_Width;

    public virtual int Compare(UniversalSelectorEntityBase other) => 0;

    public virtual bool IsPressed() => false;

    public virtual void FinalizeMove() => Node.LocalPosition = m_Position;

    public virtual bool CanSelect(Vec3 point)
    {
        var (x, y, _) = point - Node.Position;
        return x > 0 && x < m_Width * Node.WorldScale.X && y is < 0 and > -Height;
    }

    /// <summary>Makes the thing that this entry stands for, under the finger.</summary>
    public virtual Node? Eject(int fingerIndex) => null;

    public void Move(float x, int index)
    {
        m_Position = new(x, 0);
        FinalizeMove();
    }
}
