/*
 * Gives bathers the effect of a replaceable bath function while the water runs. DusoRankena.SetOn
 * passes its state to its tubs through SetWet, which applies the function to those already seated
 * or releases them from it; bathers who come or go while the water runs are handled by SnapSilent
 * and Release. m_SnappedObject holds the one bather for the physics step, and is chosen anew at
 * each snap and release.
 */
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Game.Islands.Castle;

/// <summary>A place in a bath: while the water runs, whoever is in it gets what its bath function gives.</summary>
public class BathtubSH : SnapperHolder
{
    /// <summary>Whether the water runs.</summary>
    public bool m_SetWet;
    public bool m_OnlyStandartChars;
    public bool m_OnlyGiants;

    [Transient]
    public BathFunction m_Function = new WaterFunction();

    /// <summary>The one bather who gets the work of each physics step.</summary>
    [Transient]
    public Snapper? m_SnappedObject;

    public override void ResetState()
    {
        base.ResetState();
        m_SnappedObject = null;
    }

    public override bool CanSnap(Snapper snapper)
    {
        if (!m_OnlyGiants && !m_OnlyStandartChars)
        {
            return base.CanSnap(snapper);
        }

        // With both flags set, giants and other characters fit. With only m_OnlyStandartChars, a
        // giant is refused even if it is a Character too. The base test is not asked here, so
        // besides the kind of bather only a free spot counts.
        var fits = snapper.Node.Has<GiantCharacter>()
            ? m_OnlyGiants
            : m_OnlyStandartChars && snapper.Node.Has<Character>();
        return fits && GetFreeSpotIndex(null) != NoSpot;
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        // In a dry tub the bather is only seated, and gets the function when SetWet turns the
        // water on.
        if (m_SetWet)
        {
            m_Function.SnapSilent(snapper);
        }

        m_SnappedObject = GetAnySnappedSnapper();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        if (m_SetWet)
        {
            m_Function.Release(snapper);
        }

        // A bather who leaves may still hang on the spot for a moment.
        m_SnappedObject = Bathers.FirstOrDefault(other => other != snapper);
    }

    public override void OnPhysicsStep()
    {
        if (m_SetWet && m_SnappedObject != null)
        {
            m_Function.FixedUpdate(m_SnappedObject);
        }
    }

    public void SetWet(bool wet)
    {
        m_SetWet = wet;
        if (wet)
        {
            Resnap();
            return;
        }

        // The bathers stay seated, and only the function lets go of them.
        foreach (var bather in Bathers)
        {
            m_Function.Release(bather);
        }
    }

    public void SetFunction(BathFunction function)
    {
        m_Function = function;
        Resnap();
    }

    public void Resnap()
    {
        foreach (var bather in Bathers)
        {
            m_Function.SnapSilent(bather);
        }
    }

    /// <summary>
    /// The query runs anew for each loop, so it shows who is seated at that moment. OfType also
    /// drops null entries.
    /// </summary>
    private IEnumerable<Snapper> Bathers => GetSnappedSnappers().OfType<Snapper>();
}

/// <summary>The shower's handle (dušo rankena): a touch turns the water on or off for its tubs.</summary>
public class DusoRankena : Simple2StateObjectWithActionDown
{
    public const string SpinTrigger = "Spin";

    public ParticleEmitter m_Water = null!;
    public PhysicsBody m_WaterCollBody = null!;
    public SoundType m_OpenSoundType;
    public SoundType m_CloseSoundType;
    public SoundType m_LoopSoundType;
    public BathtubSH[] m_SnapperHolders = [];
    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(m_LoopSoundType);
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Audio?.Pause(true);
    }

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        Array.ForEach(m_SnapperHolders, tub => tub.SetWet(on));
        // Silent leaves out only the spin and the click. The loop, the water's body and its
        // emission are set below in either case, so that they match the state.
        if (!silent)
        {
            Get<StateAnimator>()?.SetTrigger(SpinTrigger);
            Node.PlaySound(on ? m_OpenSoundType : m_CloseSoundType);
        }

        m_Audio?.Pause(!on);
        m_WaterCollBody.EnableBy(on, this.HashKey());
        Misc.EnableEmission(m_Water, on);
    }
}
