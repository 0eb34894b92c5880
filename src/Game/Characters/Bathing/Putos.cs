/*
 * Runs the life of one patch slot. Active is the way in: it stops the routines of the previous
 * state, sets new targets for opacity and size, and starts Fade and Grow towards them. A covered
 * slot also runs Live, which drives the optional motion in m_Update and finally calls Active with
 * None. OnFirstFrame has to come before anything that touches the sprite, so Active and ResetState
 * call it themselves.
 */
namespace Marrowvale.Game.Characters;

/// <summary>One slot on a body for a patch of foam (putos) or dirt, which fades in and after a minute out again.</summary>
public class Putos : InteractableObject
{
    private const float Opaque = 255;
    private const float MostCover = 0.85f;
    /// <summary>
    /// A full fade from 0 to 255 takes 255 / 300 = 0.85 seconds.
    /// </summary>
    private const float FadePerSecond = 300;
    private const float GrowthPerSecond = 0.7f;
    private const float HiddenSize = 0.5f;
    private const float ShareOfOwner = 0.7f;
    private const float LargestFactor = 3;
    private const float DepthJitter = 0.001f;

    public float m_ScaleMul = 1;
    public Rgba m_Color = Rgba.White;

    private SpriteView? m_Sprite;
    private PutosSpriteType m_Type = PutosSpriteType.None;
    private float m_Scale;
    private float m_ScaleTarget;
    private Vec3 m_CurScale;
    private float m_Alpha;
    private float m_AlphaTarget;
    private PutosSpriteUpdateBase? m_Update;
    private BubblesEffect? m_Parent;
    /// <summary>
    /// The sheet of the sprite the slot started with, read before InitialValues replaces that
    /// sprite. Later looks are searched on this same sheet.
    /// </summary>
    private int m_TextureId;

    private static PutosManager Looks => PutosManager.Instance;

    public override void OnFirstFrame()
    {
        // A load calls this by hand, and the engine again, by when the slot may be showing something.
        if (m_Sprite != null)
        {
            return;
        }

        Node.LocalPosition += Vec3.Forward * Rng.Range(-DepthJitter, DepthJitter);
        Node.LocalAngles = new Vec3(0, 0, Rng.Range(0, 360));
        m_Sprite = Get<SpriteView>()!;
        m_TextureId = m_Sprite.Sprite!.Texture.SheetId;
        InitialValues();
    }

    public override void OnActivate()
    {
        if (m_Sprite == null)
        {
            return;
        }

        // An unfinished fade or growth is completed at once here, and a covered slot starts its
        // lifetime afresh.
        m_Alpha = m_AlphaTarget;
        m_Scale = m_ScaleTarget;
        SetAlpha((byte)Maths.RoundToInt(m_Alpha));
        SetScale(m_Scale);
        if (IsOn())
        {
            StopAllRoutines();
            StartRoutine(Live());
        }
    }

    public override void ResetState()
    {
        OnFirstFrame();
        StopAllRoutines();
        InitialValues();
    }

    public void InitialValues()
    {
        m_Sprite!.Sprite = Looks.GetSprite(PutosSpriteType.Putos, m_TextureId);
        m_Scale = m_ScaleTarget = Looks.GetScale(PutosSpriteType.Putos, m_TextureId) * HiddenSize;
        m_Alpha = 0;
        m_AlphaTarget = 0;
        m_Type = PutosSpriteType.None;
        m_Update = null;
        SetScale(m_Scale);
        SetAlpha(0);
    }

    /// <summary>Switches to a kind of patch, or with <see cref="PutosSpriteType.None"/> lets it fade.</summary>
    public void Active(PutosSpriteType t)
    {
        // Asking for the kind already shown does not prolong its life.
        if (t == m_Type)
        {
            return;
        }

        OnFirstFrame();
        StopAllRoutines();
        m_Type = t;
        // Appear is skipped for None, so the old sprite and the scale from m_Update stay in use
        // while the patch fades out.
        if (IsOn())
        {
            Appear();
        }

        // Each target is set before its routine starts, since the routine ends as soon as value
        // and target are equal.
        m_AlphaTarget = IsOn() ? Opaque : 0;
        StartRoutine(Fade());
        m_ScaleTarget = Looks.GetScale(t, m_TextureId) * (IsOn() ? 1 : HiddenSize);
        StartRoutine(Grow());
        if (IsOn())
        {
            StartRoutine(Live());
        }
    }

    /// <summary>Keeps the patch a fixed share of its owner's size, however the bone under it is scaled.</summary>
    public void SetScale(float s)
    {
        var owner = GetParentObject()?.Node.WorldScale.X ?? 1;
        // With an owner scale of 1 and a bone scale of 0.5 the factor is 0.7 / 0.5 = 1.4, which
        // the bone brings back to 0.7. A bone scale of 0.1 would give 7 and is held at 3.
        var factor = Maths.DivideOrZero(owner * ShareOfOwner, Node.Parent?.WorldScale.X ?? 1);
        var size = Maths.Clamp(factor, -LargestFactor, LargestFactor) * m_ScaleMul * s;
        m_CurScale = new Vec3(size, size, 1);
        RefreshScale();
    }

    /// <summary>
    /// The motion scales m_CurScale, which stays untouched, so repeated calls do not build up.
    /// </summary>
    public void RefreshScale() => Node.LocalScale = m_Update?.CalcScale(this, m_CurScale) ?? m_CurScale;

    public void SetAlpha(byte a)
    {
        // An input of 255 becomes 216 after truncation, about 0.847 of full opacity. An input of 1
        // already truncates to 0 and hides the sprite.
        m_Color = m_Color.WithAlpha((int)(a * MostCover) / Opaque);
        m_Sprite!.Tint = m_Color;
        m_Sprite.Enabled = m_Color.A > 0;
    }

    public bool IsOn() => m_Type != PutosSpriteType.None;

    public PutosSpriteType GetSpriteType() => m_Type;

    public SpriteView? GetSprite() => m_Sprite;

    public void SetParent(BubblesEffect parent) => m_Parent = parent;

    private void Appear()
    {
        Node.PlaySound(ForestSounds.Putos, 0, new AudioPitch(Rng.Range(1.1f, 2f)));
        m_Parent.OrNull()?.Run<CharacterEmotions>(face => face.PlayExpression(Looks.GetEmotion(m_Type)));
        // The old motion must put back its resting position or scale first, because the new one
        // takes the current values as its own rest.
        m_Update?.Destruct(this);
        m_Update = m_Type switch
        {
            PutosSpriteType.Hearts => new PutosSpriteHearts(),
            PutosSpriteType.Web or PutosSpriteType.Flys => new PutosSpriteWeb(),
            _ => null,
        };
        m_Update?.Init(this);
        m_Sprite!.Sprite = Looks.GetSprite(m_Type, m_TextureId);
    }

    private IEnumerator Fade()
    {
        while (m_Alpha != m_AlphaTarget)
        {
            m_Alpha = Maths.MoveTowards(m_Alpha, m_AlphaTarget, FadePerSecond * Clock.Delta);
            SetAlpha((byte)Maths.RoundToInt(m_Alpha));
            yield return null;
        }
    }

    private IEnumerator Grow()
    {
        while (m_Scale != m_ScaleTarget)
        {
            m_Scale = Maths.MoveTowards(m_Scale, m_ScaleTarget, GrowthPerSecond * Clock.Delta);
            SetScale(m_Scale);
            yield return null;
        }
    }

    private IEnumerator Live()
    {
        for (float left = Rng.Range(42, 65); left > 0; left -= Clock.Delta)
        {
            m_Update?.Update(this);
            yield return null;
        }

        // This also stops the running routine, but the rest of the step still executes, so the
        // particles are refreshed once the slot counts as free.
        Active(PutosSpriteType.None);
        m_Parent.OrNull()?.RefreshParticles();
    }
}
