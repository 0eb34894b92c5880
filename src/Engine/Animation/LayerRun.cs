/*
 * Runs one layer of a state graph as a short stack of visits to states, oldest first, and feeds
 * their poses to the mixer. Rebind has to run before a state is entered, because Enter looks up
 * the state's bindings in the table that Rebind fills. Advance then moves time, follows links and
 * collects due events, and Mix turns the visits into shares that add up to 1. Only the first
 * _count slots of the visit array are valid.
 */
namespace Marrowvale.Engine.Animation;

/// <summary>Where one animator stands in one layer: its current state, and those still fading out behind it.</summary>
internal sealed class LayerRun(GraphLayer layer, StateAnimator animator, PoseMixer mixer)
{
    private const int MaxFading = 4;

    // Oldest first; the last is the current state.
    private readonly Visit[] _visits = new Visit[MaxFading];
    private readonly Dictionary<GraphState, Binding?[][]> _bindings = [];
    private int _count;

    public GraphLayer Layer => layer;
    public float Weight { get; set; } = layer.Weight;
    /// <summary>
    /// Before the first step nothing has been entered, so this names the state that the step will
    /// enter.
    /// </summary>
    public GraphState? State => _count > 0 ? _visits[_count - 1].State : layer.States.FirstOrDefault();
    public float Progress => _count > 0 ? (float)_visits[_count - 1].Progress : 0;

    /// <summary>The next step starts at the first state.</summary>
    public void Restart() => _count = 0;

    public void Rebind()
    {
        // Visits already under way keep the arrays they were entered with; later entries get the
        // new ones.
        foreach (var state in layer.States)
        {
            _bindings[state] = [.. state.Clips.Select(mixer.Bind)];
        }
    }

    public void Enter(GraphState state, float fade, double progress = 0)
    {
        // Without a fade all earlier visits are discarded at once. With one they stay beneath the
        // new state, and the oldest makes room when the slots are full.
        if (fade <= 0)
        {
            _count = 0;
        }
        else if (_count == MaxFading)
        {
            Drop(1);
        }
        _visits[_count] = new Visit
        {
            State = state,
            Bindings = _bindings[state],
            Progress = progress,
            IsAtStart = true,
            Fade = fade,
            Arrival = _count == 0 ? 1 : 0,
        };
        _count++;
        // Called last, so that the callback already finds this state as the current one.
        state.Entered?.Invoke(animator);
    }

    public void Advance(float seconds, float[] parameters, List<int> usedTriggers, List<ClipEvent> due)
    {
        if (layer.States.Count == 0)
        {
            return;
        }
        if (_count == 0)
        {
            Enter(layer.States[0], 0);
        }
        FollowLink(parameters, usedTriggers, since: null);

        // Read after the first links were tried, since they may have changed the current state.
        var before = _visits[_count - 1].Progress;
        for (var i = 0; i < _count; i++)
        {
            // Only the current state raises events, and none while the layer has no weight, though
            // time still passes.
            Advance(ref _visits[i], seconds, parameters, Weight > 0 && i == _count - 1 ? due : null);
        }
        // A visit that has fully arrived leaves no share for those behind it, so they are dropped.
        for (var i = _count - 1; i > 0; i--)
        {
            if (_visits[i].Arrival >= 1)
            {
                Drop(i);
                break;
            }
        }
        FollowLink(parameters, usedTriggers, before);
    }

    public void Mix(float[] parameters)
    {
        if (Weight <= 0)
        {
            return;
        }
        // From the newest back, each visit takes its eased part of what is left, and the oldest
        // takes the rest. If the newer two of three are eased to 0.5, the shares are 0.5, 0.25 and
        // 0.25.
        var left = 1f;
        for (var i = _count - 1; i >= 0; i--)
        {
            var share = i == 0 ? left : left * Maths.SmoothStep(0, 1, _visits[i].Arrival);
            Mix(in _visits[i], share, parameters);
            left -= share;
        }
        mixer.EndLayer(Weight, layer.IsAdditive);
    }

    private void Mix(in Visit visit, float share, float[] parameters)
    {
        var state = visit.State;
        Span<float> weights = stackalloc float[state.Clips.Length];
        weights.Fill(1);
        if (state.Points.Length > 0)
        {
            state.Weigh(new Vec2(parameters[state.BlendParameters.X], parameters[state.BlendParameters.Y]), weights);
        }
        // All clips share one place, so clips of 1 and 2 seconds are both half-way at the same
        // moment.
        var place = Timeline.PlaceOf(visit.Progress, state.End);
        for (var i = 0; i < weights.Length; i++)
        {
            mixer.Add(state.Clips[i], visit.Bindings[i], place, share * weights[i]);
        }
    }

    private static void Advance(ref Visit visit, float seconds, float[] parameters, List<ClipEvent>? due)
    {
        var state = visit.State;
        var from = visit.Progress;
        var speed = state.Speed * (state.SpeedParameter is { } index ? parameters[index] : 1);
        // Progress counts lengths of the longest clip and is not clamped: half a second in a
        // 2-second state at speed 1 adds 0.25. The minimum avoids dividing by zero in a state
        // without clips.
        visit.Progress += (double)seconds * speed / MathF.Max(state.Length, ClipPlayback.Instant);
        visit.Arrival = visit.Fade > 0 ? MathF.Min(visit.Arrival + MathF.Abs(seconds) / visit.Fade, 1) : 1;
        if (due != null && state.Lead is { } clip)
        {
            Timeline.Collect(clip, state.End, from, visit.Progress, visit.IsAtStart, due);
        }
        visit.IsAtStart &= visit.Progress == from;
    }

    /// <summary>Links on parameters are tried before time passes, and those with an exit time after it.</summary>
    private void FollowLink(float[] parameters, List<int> usedTriggers, double? since)
    {
        var state = _visits[_count - 1].State;
        // Links from any state come first. One that leads back to the current state also needs a
        // trigger, or a lasting condition would enter it again at every step.
        var link =
            FirstOpen(layer.LinksFromAny, parameters, since, except: state)
            ?? FirstOpen(state.Links, parameters, since, except: null);
        if (link == null)
        {
            return;
        }
        for (var i = 0; i < link.Parameters.Length; i++)
        {
            if (link.When.Conditions[i].Test == When.Test.Trigger)
            {
                usedTriggers.Add(link.Parameters[i]);
            }
        }
        Enter(link.To, link.Fade);
    }

    private GraphLink? FirstOpen(List<GraphLink> links, float[] parameters, double? since, GraphState? except)
    {
        foreach (var link in links)
        {
            // A null since admits only links without an exit time, any other value only those with
            // one. List order decides between several open links.
            var isDue = link.When.ExitTime is { } exit ? since is { } from && HasPassed(exit, from) : since == null;
            if (isDue && Holds(link, parameters, needsTrigger: link.To == except))
            {
                return link;
            }
        }
        return null;
    }

    private bool HasPassed(float exit, double from)
    {
        var state = _visits[_count - 1].State;
        var now = _visits[_count - 1].Progress;
        // In a loop such an exit opens once a round. With an exit of 0.75, going from 1.7 to 1.8
        // lifts the floor from 0 to 1 and opens it; 1.8 to 1.9 does not. Other exits stay open
        // once reached.
        var isEachRound = state.End == ClipEnd.Loop && exit <= 1;
        return now >= exit && (!isEachRound || Math.Floor(now - exit) > Math.Floor(from - exit));
    }

    private static bool Holds(GraphLink link, float[] parameters, bool needsTrigger)
    {
        var conditions = link.When.Conditions;
        for (var i = 0; i < conditions.Length; i++)
        {
            if (!conditions[i].HoldsFor(parameters[link.Parameters[i]]))
            {
                return false;
            }
            needsTrigger &= conditions[i].Test != When.Test.Trigger;
        }
        return !needsTrigger;
    }

    private void Drop(int oldest)
    {
        _count -= oldest;
        Array.Copy(_visits, oldest, _visits, 0, _count);
    }

    private struct Visit
    {
        public GraphState State;
        public Binding?[][] Bindings;
        public double Progress;
        public bool IsAtStart;
        public float Fade;
        public float Arrival;
    }
}
