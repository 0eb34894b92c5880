namespace Marrowvale.Game.Creatures;

/// <summary>The Dragon's depth, to which its drawn neck and tail keep within the same frame.</summary>
public class DragonDynamicPosition : DynamicPosition
{
    public List<LineOnVerlet> m_Lines = [];

    public override void SetRenderPosition(Vec3 p)
    {
        base.SetRenderPosition(p);
        m_Lines.ForEach(line => line.Rebuild());
    }
}
