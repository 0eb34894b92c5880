namespace Marrowvale.Engine.Animation;

/// <summary>The state a layer is in or is fading into. Its normalised time grows past 1.</summary>
public readonly record struct CurrentState(string Name, float Length, float NormalizedTime);

/// <summary>Follows a state graph, steered by named parameters. Unknown names and layers are ignored.</summary>
public sealed class StateAnimator : MotionPlayer
{
    // A long stretch of time is taken in pieces, so that a chain of states can run out within it.
    private const float LongestPiece = 0.1f;
    private const int MostPieces = 32;

    private readonly List<int> _usedTriggers = [];
    private StateGraph? _loaded;
    private LayerRun[] _layers = [];
    private float[] _parameters = [];

    /// <summary>May be swapped at any time; the new graph starts from its first states.</summary>
    public StateGraph? Graph;

    public float Speed = 1;

    /// <summary>Without this, deactivating the node puts states and parameters back to their start.</summary>
    public bool KeepsState;

    public override IEnumerable<MotionClip> AllClips => Graph?.Clips ?? [];

    public int LayerCount => Graph?.Layers.Count ?? 0;

    private LayerRun[] Layers
    {
        get
        {
            Load();
            return _layers;
        }
    }

    public void SetBool(string name, bool value) => SetFloat(name, value ? 1 : 0);

    public void SetInt(string name, int value) => SetFloat(name, value);

    /// <summary>Stays set until a link uses it up.</summary>
    public void SetTrigger(string name) => SetFloat(name, 1);

    public void ResetTrigger(string name) => SetFloat(name, 0);

    public void SetFloat(string name, float value)
    {
        if (IndexOf(name) is >= 0 and var index && float.IsFinite(value))
        {
            _parameters[index] = value;
        }
    }

    public bool GetBool(string name) => GetFloat(name) != 0;

    public float GetFloat(string name) => IndexOf(name) is >= 0 and var index ? _parameters[index] : 0;

    public float GetLayerWeight(int layer) => LayerAt(layer)?.Weight ?? 0;

    public void SetLayerWeight(int layer, float weight) => LayerAt(layer)?.Weight = Maths.Clamp01(weight);

    public CurrentState Current(int layer = 0) =>
        LayerAt(layer) is { State: { } state } run ? new(state.Name, state.Length, run.Progress) : new("", 0, 0);

    public bool HasState(string state) => Array.Exists(Layers, run => run.Layer.Find(state) != null);

    /// <summary>
    /// Goes straight to a state, in the first layer that has it unless one is named. Without a time, a state that is
    /// already playing goes on where it is. Events before the given time are not raised.
    /// </summary>
    public void Play(string state, int layer = -1, float? normalizedTime = null, float fade = 0)
    {
        var layers = Layers;
        for (var i = 0; i < layers.Length; i++)
        {
            if ((layer < 0 || layer == i) && layers[i].Layer.Find(state) is { } found)
            {
                if (normalizedTime != null || layers[i].State != found || HasRunOut(layers[i]))
                {
                    layers[i].Enter(found, fade, normalizedTime ?? 0);
                }
                return;
            }
        }
    }

    /// <summary>Lets seconds pass at once, at the animator's speed: follows links, raises events and poses.</summary>
    public void Advance(float seconds) => Step(seconds);

    /// <summary>Looks for the clips' nodes again, after parts were added or replaced. Activation does this too.</summary>
    public void Rebind() => Array.ForEach(Layers, run => run.Rebind());

    public override void OnActivate()
    {
        base.OnActivate();
        Rebind();
    }

    public override void OnDeactivate()
    {
        base.OnDeactivate();
        if (!KeepsState && !Node.IsActive)
        {
            Array.ForEach(Layers, run => run.Restart());
            Graph?.InitialValues.CopyTo(_parameters);
        }
    }

    private protected override void Step(float seconds)
    {
        seconds *= Speed;
        var pieces = (int)Maths.Clamp(MathF.Ceiling(seconds / LongestPiece), 1, MostPieces);
        for (var piece = 0; piece < pieces; piece++)
        {
            foreach (var run in Layers)
            {
                run.Advance(seconds / pieces, _parameters, _usedTriggers, DueEvents);
            }
            // Only now, so that one trigger can move several layers.
            foreach (var trigger in _usedTriggers)
            {
                _parameters[trigger] = 0;
            }
            _usedTriggers.Clear();

            if (DueEvents.Count > 0 || piece == pieces - 1)
            {
                Pose();
                RaiseEvents();
            }
        }
    }

    private void Pose()
    {
        foreach (var run in _layers)
        {
            run.Mix(_parameters);
        }
        Mixer.Apply();
    }

    private static bool HasRunOut(LayerRun run) => run is { State.End: ClipEnd.Stop, Progress: >= 1 };

    private LayerRun? LayerAt(int layer) => layer >= 0 && layer < Layers.Length ? _layers[layer] : null;

    private int IndexOf(string name)
    {
        Load();
        return Graph?.IndexOf(name) ?? -1;
    }

    private void Load()
    {
        if (ReferenceEquals(_loaded, Graph))
        {
            return;
        }
        _loaded = Graph;
        _parameters = [.. Graph?.InitialValues ?? []];
        _layers = [.. Graph?.Layers.Select(layer => new LayerRun(layer, this, Mixer)) ?? []];
        Rebind();
    }
}
