namespace Marrowvale.Game.Props;

/// <summary>Shows one of a runner's pictures, such as running or leaping.</summary>
public class TrackRunnerView : AdvancedBehaviour_Old
{
    public Node[] m_Views = [];

    public void SetView(int index)
    {
        foreach (var (i, view) in m_Views.Index())
        {
            view.SetActive(i == index);
        }
    }
}
