namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The pool, which fills while its key is lit and fades away when it goes out.</summary>
public class RovidavWaterPoolActionWait : EnigmaButtonActionWait
{
    /// <summary>The material's number for how far the water is gone: 0 is clear and 1 vanished.</summary>
    public const string FilterKey = "_Filter";

    /// <summary>The numbers between which the water fades.</summary>
    public const float FadeStart = 0.733f;
    public const float FadeSpan = 0.15400004f;

    private const float FadePerSecond = 2;

    public OptiTwoStateAnimation m_Animation = null!;
    public Node[] m_FilteredTransforms = [];
    public Node m_ParticlesTransform = null!;

    private float m_Filter;
    private ParticleEmitter[]? m_Systems;
    private AudioElement? m_RiverSound;
    private MeshView[]? _filtered;

    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        m_RiverSound ??= Node.PrepareLoop(RovidavSounds.WaterRun);
    }

    public override void OnFrame()
    {
        if (m_AnimationWaiting)
        {
            SetFilter(m_Filter -= FadePerSecond * Clock.Delta);
        }
    }

    public override void Finalized()
    {
        // This also runs whenever the floor is left, which must not stop a pool that stays open.
        if (m_AnimationWaiting)
        {
            base.Finalized();
            SetParticles(false);
        }
    }

    public override void PostLoad(bool e)
    {
        base.PostLoad(e);
        m_Animation.Play(e, fast: true);
        SetFilter(m_Filter = 1);
        SetRunning(e);
    }

    public override void StartOpen()
    {
        SetFilter(m_Filter = 1);
        base.StartOpen();
        m_Animation.Play(false, fast: true);
        m_Animation.Play(true, fast: false);
        SetRunning(true);
    }

    public override void StartClose()
    {
        base.StartClose();
        SetRunning(false);
    }

    public void SetFilter(float f)
    {
        var value = (1 - f) switch
        {
            < 0.001f => 0,
            > 0.999f => 1,
            var gone => FadeStart + gone * FadeSpan,
        };
        _filtered ??= [.. m_FilteredTransforms.SelectMany(part => part.GetAllBelow<MeshView>(includeInactive: true))];
        foreach (var view in _filtered)
        {
            view.Material?.Set(FilterKey, value);
        }
    }

    public void SetParticles(bool e)
    {
        foreach (var system in m_Systems ??= m_ParticlesTransform.GetAllBelow<ParticleEmitter>(includeInactive: true))
        {
            system.Node.SetActive(e);
        }
    }

    private void SetRunning(bool running)
    {
        SetParticles(running);
        m_RiverSound?.Pause(!running);
    }
}
