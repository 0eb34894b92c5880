namespace Marrowvale.Engine.Animation;

/// <summary>One layer of a state graph. Its first state is where it starts.</summary>
internal sealed class GraphLayer(string name, float weight, bool isAdditive)
{
    public string Name => name;
    public float Weight => weight;
    public bool IsAdditive => isAdditive;
    public List<GraphState> States { get; } = [];
    public List<GraphLink> LinksFromAny { get; } = [];

    public GraphState? Find(string state)
    {
        foreach (var candidate in States)
        {
            if (candidate.Name == state)
            {
                return candidate;
            }
        }
        return null;
    }
}

/// <summary>A way into a state, with the index of the parameter that each of its conditions reads.</summary>
internal sealed record GraphLink(GraphState To, When When, int[] Parameters, float Fade);
