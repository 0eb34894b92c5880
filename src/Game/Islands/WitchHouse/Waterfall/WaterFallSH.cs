/*
 * Adds a splash and a facing to the bath's handling of a bather. PlayEffects starts the splash and
 * moves it to the head, while Release and ResetState stop it. RefreshParticles does the same as
 * PlayEffects for a bather who is already in place after a load or an activation.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A place under the waterfall, where it splashes on the bather's head.</summary>
public class WaterFallSH : BathtubSH
{
    /// <summary>
    /// These three are the values of m_Direction.
    /// </summary>
    public const int AsItComes = 0;
    public const int Unflipped = 1;
    public const int Flipped = 2;
    private const string TopOfHead = "TopTransform";

    public List<ParticleEmitter> m_SplashParticles = [];
    public Node m_SplashTransform = null!;

    /// <summary>The way that a bather who can turn round is made to face.</summary>
    public int m_Direction;

    public override void Init()
    {
        base.Init();
        // Set after base.Init, so that nothing done there can override it.
        m_SetWet = true;
    }

    public override void OnActivate()
    {
        base.OnActivate();
        RefreshParticles();
    }

    public override void ResetState()
    {
        base.ResetState();
        EnableParticles(false);
    }

    public override void PostLoad()
    {
        base.PostLoad();
        RefreshParticles();
    }

    public override void Snap(Snapper snapper)
    {
        // Unflipped while base.Snap runs; the facing that m_Direction asks for is applied in
        // SnapSilent.
        Turn(snapper, flip: false);
        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        Turn(snapper, flip: m_Direction == Flipped);
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        EnableParticles(true);
        UpdateParticlesPosition(snapper);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        EnableParticles(false);
    }

    public void RefreshParticles()
    {
        // With nobody here the emission is left as it was, not switched off.
        if (GetAnySnappedSnapper() is { } bather)
        {
            EnableParticles(true);
            UpdateParticlesPosition(bather);
        }
    }

    public void EnableParticles(bool e) => m_SplashParticles.ForEach(splash => Misc.EnableEmission(splash, e));

    public void UpdateParticlesPosition(Snapper snapper)
    {
        if (snapper.FindInObjectScope(TopOfHead) is { } top)
        {
            // Takes over the head's X and Y but keeps the splash's own depth: a head at (2, 5, 1)
            // and a splash at Z -3 give (2, 5, -3).
            m_SplashTransform.Position = top.Position.WithZ(m_SplashTransform.Position.Z);
        }
    }

    private void Turn(Snapper bather, bool flip)
    {
        if (m_Direction != AsItComes)
        {
            bather.Face(flip);
        }
    }
}
