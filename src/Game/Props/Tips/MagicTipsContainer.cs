/*
 * Plays a row of clip scenes in turn. Load collects and loads the parts and switches on the first,
 * and OnFrame then polls the one at m_Index and hands over to the next when its clip has ended.
 */
namespace Marrowvale.Game.Props;

/// <summary>One magic tip: plays the parts on its node one after another, and stays on the last.</summary>
public class MagicTipsContainer : AdvancedBehaviour_Old
{
    private readonly List<MagicTipsContainerEntity> m_Entities = [];
    private int m_Index;
    private float m_Speed = 1;

    private MagicTipsContainerEntity? Playing => m_Entities.ElementAtOrDefault(m_Index);

    public void Load(Node parent)
    {
        Run<MagicTipsContainerEntity>(part =>
        {
            m_Entities.Add(part);
            part.Load(parent);
        });
        m_Index = 0;
        Playing?.Play();
    }

    public void SetSpeed(float speed)
    {
        m_Speed = speed;
        Playing?.SetSpeed(speed);
    }

    public float GetLength() => m_Entities.Sum(part => part.GetLength());

    public void Destruct()
    {
        m_Entities.ForEach(part => part.Destruct());
        m_Entities.Clear();
    }

    public override void OnFrame()
    {
        if (Playing is not { } part || !part.IsFinished())
        {
            return;
        }

        m_Index++;
        // Past the last part Playing is null, so the finished one is not stopped and its scene
        // stays in view.
        if (Playing is { } next)
        {
            part.Stop();
            next.Play();
            next.SetSpeed(m_Speed);
        }
    }
}
