namespace Marrowvale.Engine.Animation;

/// <summary>
/// The states and links that an animator follows, built by chaining. States and links go to the layer opened last,
/// and a state is added before any link names it. Parameters exist by being named, and start at 0.
/// </summary>
public sealed class StateGraph : Asset
{
    public const float DefaultFade = 0.15f;

    private readonly Dictionary<string, int> _parameters = [];

    internal List<GraphLayer> Layers { get; } = [];
    internal List<float> InitialValues { get; } = [];

    public IEnumerable<MotionClip> Clips =>
        Layers.SelectMany(layer => layer.States).SelectMany(state => state.Clips).Distinct();

    private GraphLayer Open => (Layers.Count > 0 ? this : Layer("Base")).Layers[^1];

    /// <summary>Opens a layer that covers those before it on what its clips key, or is added to them.</summary>
    public StateGraph Layer(string name, float weight = 1, bool additive = false)
    {
        Layers.Add(new GraphLayer(name, weight, additive));
        return this;
    }

    /// <summary>Gives a parameter another starting value; a bool is true at 1.</summary>
    public StateGraph Parameter(string name, float initial)
    {
        InitialValues[Declare(name)] = initial;
        return this;
    }

    /// <summary>Adds a state named after its clip.</summary>
    public StateGraph State(
        MotionClip clip,
        float speed = 1,
        string? speedFrom = null,
        Action<StateAnimator>? entered = null
    ) => State(clip.Name, clip, speed, speedFrom, entered);

    /// <summary>Adds a state. One without a clip shows the layers below, or the rest pose.</summary>
    public StateGraph State(
        string name,
        MotionClip? clip = null,
        float speed = 1,
        string? speedFrom = null,
        Action<StateAnimator>? entered = null
    )
    {
        Open.States.Add(
            new GraphState(name, clip == null ? [] : [clip])
            {
                Speed = speed,
                SpeedParameter = speedFrom == null ? null : Declare(speedFrom),
                Entered = entered,
            }
        );
        return this;
    }

    /// <summary>Adds a state that mixes clips by how near the two float parameters are to each clip's point.</summary>
    public StateGraph Blend(string name, string x, string y, params (Vec2 At, MotionClip Clip)[] clips)
    {
        Open.States.Add(
            new GraphState(name, [.. clips.Select(entry => entry.Clip)])
            {
                Points = [.. clips.Select(entry => entry.At)],
                BlendParameters = (Declare(x), Declare(y)),
            }
        );
        return this;
    }

    /// <summary>Links two states. Of several links that hold, the one added first is followed.</summary>
    public StateGraph Link(string from, string to, When when, float fade = DefaultFade)
    {
        Named(from).Links.Add(NewLink(Named(to), when, fade));
        return this;
    }

    /// <summary>Links every other state to this one, ahead of their own links. A trigger also restarts it.</summary>
    public StateGraph LinkAny(string to, When when, float fade = DefaultFade)
    {
        Open.LinksFromAny.Add(NewLink(Named(to), when, fade));
        return this;
    }

    /// <summary>Links a state back to the first of its layer.</summary>
    public StateGraph Exit(string from, When when, float fade = DefaultFade) =>
        Link(from, Open.States[0].Name, when, fade);

    /// <summary>Adds a state that the trigger starts from anywhere, and that exits when its clip ends.</summary>
    public StateGraph OnTrigger(string trigger, MotionClip clip, float fade = DefaultFade) =>
        State(clip).LinkAny(clip.Name, When.Trigger(trigger), fade).Exit(clip.Name, When.Finished, fade);

    /// <summary>Adds a state that is shown for as long as the bool is true.</summary>
    public StateGraph While(string flag, MotionClip clip, float fade = DefaultFade) =>
        State(clip).LinkAny(clip.Name, When.On(flag), fade).Exit(clip.Name, When.Off(flag), fade);

    internal int IndexOf(string? parameter) => parameter == null ? -1 : _parameters.GetValueOrDefault(parameter, -1);

    private int Declare(string parameter)
    {
        if (_parameters.TryAdd(parameter, InitialValues.Count))
        {
            InitialValues.Add(0);
        }
        return _parameters[parameter];
    }

    private GraphLink NewLink(GraphState to, When when, float fade) =>
        new(to, when, [.. when.Conditions.Select(condition => Declare(condition.Parameter))], fade);

    private GraphState Named(string state) =>
        Open.Find(state) ?? throw new ArgumentException($"The layer \"{Open.Name}\" has no state \"{state}\" yet.");
}
