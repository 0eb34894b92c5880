using static Marrowvale.Game.Props.Diamond;

namespace Marrowvale.Game.Props;

/// <summary>The colour changer's water, packed, and the colour that it gives.</summary>
public class DiamondColorMicroSaveData : StateMicroSaveData
{
    public uint FrontColor;
    public uint BackColor;
    public int EnumColor;
}

/// <summary>A tank of coloured water, which gives its colour to the diamond that lies in it.</summary>
public class DiamondColorChanger : DiamondSnapperHolder
{
    public const string IdleClip = "IdleAnimation";
    public const string ChangeClip = "ChangeAnimation";
    public const string SnapChangeClip = "SnapChangeAnimation";

    private const float TweensPerSecond = 2;
    private const float SmokeScale = 0.5f;

    private static readonly Vec3 SmokeOffset = new(0, 0.6f, -5);

    public Drawable m_FrontWater = null!;
    public Drawable m_BackWater1 = null!;
    public Drawable m_BackWater2 = null!;
    public ParticleEmitter m_Bubbles = null!;
    public ParticleEmitter m_Steam = null!;
    public ClipPlayer m_Animation = null!;
    public DiamondColors m_ColorEnum = DiamondColors.Blue;
    public Rgba m_Color;

    /// <summary>The colours that the water has, or is turning to.</summary>
    public Rgba m_ColorFront;
    public Rgba m_ColorBack;

    private Rgba m_CurrentFrontColor;
    private Rgba m_CurrentBackColor;

    /// <summary>From the start of a change until its clip reaches <see cref="Change"/>.</summary>
    private bool m_InProcess;

    public override void OnActivate()
    {
        ChangeObjectsColor(m_ColorFront, m_ColorBack);
        m_Animation.Play(IdleClip);
    }

    public override void OnDeactivate() => FinishAtOnce();

    public override void PreSave()
    {
        base.PreSave();
        FinishAtOnce();
        m_Animation.Play(IdleClip);
    }

    public override StateMicroSaveData? GetState() =>
        new DiamondColorMicroSaveData
        {
            FrontColor = ColorConverter.Convert(m_ColorFront),
            BackColor = ColorConverter.Convert(m_ColorBack),
            EnumColor = (int)m_ColorEnum,
        };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is DiamondColorMicroSaveData saved)
        {
            m_ColorEnum = (DiamondColors)saved.EnumColor;
            m_ColorFront = ColorConverter.Convert(saved.FrontColor);
            m_ColorBack = ColorConverter.Convert(saved.BackColor);
            ChangeObjectsColor(m_ColorFront, m_ColorBack);
        }
    }

    /// <summary>A diamond that is in the way does not bar another, since <see cref="Snap"/> drops it.</summary>
    public override int GetFreeSpotIndex(Snapper? snapper) => 0;

    public override void Snap(Snapper snapper)
    {
        ReleaseForced();
        base.Snap(snapper);
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        if (CanChange())
        {
            StartChange(SnapChangeClip);
        }
    }

    public override Node? PlayDefaultParticles(Node snapper)
    {
        var splash = base.PlayDefaultParticles(snapper);
        foreach (var emitter in splash?.GetAllBelow<ParticleEmitter>() ?? [])
        {
            Misc.SetStartColor(emitter, m_BackWater1.OwnMaterial.Colour);
        }

        return splash;
    }

    public void ChangeColor(Rgba colorFront, Rgba colorBack, DiamondColors colorEnum)
    {
        Node.PlaySound(MountainSounds.Floor1.LabAlchemy);
        m_ColorEnum = colorEnum;
        m_ColorFront = colorFront;
        m_ColorBack = colorBack;
        m_CurrentFrontColor = m_FrontWater.OwnMaterial.Colour;
        m_CurrentBackColor = m_BackWater1.OwnMaterial.Colour;
        StartChange(ChangeClip);
    }

    public bool CanChange() => HeldDiamond is { } diamond && diamond.GetColor() != m_ColorEnum;

    public bool IsInProgress() => m_InProcess;

    public void TweenColors() => StartRoutine(TurnWater());

    public void Change()
    {
        // A diamond that fell in meanwhile has cut the bottle's clip short, and perhaps the water's turn with it.
        StopAllRoutines();
        ChangeObjectsColor(m_ColorFront, m_ColorBack);
        if (CanChange() && HeldDiamond is { } diamond)
        {
            diamond.CreateDiamond(diamond.GetShape(), m_ColorEnum);
        }

        m_InProcess = false;
    }

    public void Effects()
    {
        if (HeldDiamond != null)
        {
            var smoke = ParticleManager.CreateEffect(
                ParticleType.MNT_CannonSmoke,
                Node.Position + SmokeOffset,
                EffectSeconds
            );
            smoke?.LocalScale = Vec3.One * SmokeScale;
            Celebrate();
        }
    }

    public void SoundEffects()
    {
        if (HeldDiamond is { } diamond)
        {
            PlayDefaultSound(diamond.Node);
        }
    }

    public void ChangeObjectsColor(Rgba front, Rgba back)
    {
        m_FrontWater.OwnMaterial.Colour = front;
        m_BackWater1.OwnMaterial.Colour = m_BackWater2.OwnMaterial.Colour = back;
        Misc.SetStartColor(m_Bubbles, back);
        Misc.SetStartColor(m_Steam, back);
    }

    private void StartChange(string clip)
    {
        m_InProcess = true;
        // The last change's clip may still be running out, past the events that this one waits for.
        m_Animation.Rewind(clip);
        m_Animation.CrossFade(clip);
        m_Animation.Queue(IdleClip);
    }

    private void FinishAtOnce()
    {
        if (m_InProcess)
        {
            Change();
        }
    }

    private IEnumerator TurnWater()
    {
        for (var t = 0f; t < 1; t += TweensPerSecond * Clock.Delta)
        {
            ChangeObjectsColor(
                Rgba.Lerp(m_CurrentFrontColor, m_ColorFront, t),
                Rgba.Lerp(m_CurrentBackColor, m_ColorBack, t)
            );
            yield return null;
        }

        ChangeObjectsColor(m_ColorFront, m_ColorBack);
    }
}

/// <summary>A holder that takes diamonds and nothing else.</summary>
public class DiamondSnapperHolder : SnapperHolder
{
    /// <summary>The diamond in its first occupied spot.</summary>
    public Diamond? HeldDiamond => GetAnySnappedSnapper()?.Get<Diamond>();

    public override bool CanSnapOnlyObjectTest(Snapper snapper) => snapper.Node.Has<Diamond>();

    /// <summary>Stars at each of the machine's markers, for a diamond that it has changed.</summary>
    private protected void Celebrate()
    {
        const float Delay = 0.5f;
        RunChildsObjectScope<AchievementMarker>(marker =>
            marker.StartAchievement(AchievementType.SimpleAchievement, Delay)
        );
    }
}

/// <summary>A bottle of dye, which a touch pours into the colour changer.</summary>
public class DiamondColorChangerBottle : InteractableObject
{
    public const string IdleClip = "WaterFlowIdle";
    public const string PourClip = "WaterFlowStart";

    public DiamondColorChanger m_Changer = null!;
    public Rgba m_FrontColor;
    public Rgba m_BackColor;
    public ClipPlayer m_Animation = null!;
    public Diamond.DiamondColors m_ColorType;

    public override void OnActivate() => m_Animation.Play(IdleClip);

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (!m_Changer.IsInProgress())
        {
            m_Changer.ChangeColor(m_FrontColor, m_BackColor, m_ColorType);
            m_Animation.Play(PourClip);
        }
    }
}
