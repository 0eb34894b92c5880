using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Decides what comes down the waterfall: cream, mud with leaves, or water.</summary>
public class WaterfallCenter : InteractableObject
{
    public const int Cream = 0;
    public const int Mud = 1;
    public const int Water = 2;

    /// <summary>One for each mode.</summary>
    public Node[] m_FallsGmeObjects = [];
    public Node[] m_ParticlesGmeObjects = [];

    /// <summary>The places for bathers are below it.</summary>
    public Node m_SnapperHolderTransform = null!;
    public int m_CurIndex;

    public static BathFunction GetFunction(int index) =>
        index switch
        {
            Cream => new PutosFunction(PutosSpriteType.Cream),
            Mud => new PutosFunction(PutosSpriteType.DirtLeaves),
            Water => new WaterFunction(),
            _ => new BathFunction(),
        };

    public override void ResetState()
    {
        base.ResetState();
        m_CurIndex = Cream;
        Refresh();
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_CurIndex };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            m_CurIndex = saved.ValueI;
            Refresh();
        }
    }

    public void Switch(int direction)
    {
        m_CurIndex += direction;
        Refresh();
    }

    public void Refresh()
    {
        if (m_FallsGmeObjects.Length is > 0 and var modes)
        {
            m_CurIndex = (m_CurIndex % modes + modes) % modes;
        }

        m_FallsGmeObjects.ShowOnly(m_CurIndex);
        m_ParticlesGmeObjects.ShowOnly(m_CurIndex);

        // A function counts its calls. Shared by two or three bathers, its turn would always fall to the same one.
        foreach (var place in m_SnapperHolderTransform.GetAllBelow<WaterFallSH>(includeInactive: true))
        {
            place.SetFunction(GetFunction(m_CurIndex));
        }
    }
}

/// <summary>What a bath does to whoever is in it; this one does nothing.</summary>
public class BathFunction
{
    public virtual void SnapSilent(Snapper snapper) { }

    public virtual void Release(Snapper snapper) { }

    public virtual void FixedUpdate(Snapper snapper) { }
}

/// <summary>A bath that dries the bather and covers it in cream, mud or the like, patch by patch.</summary>
public class PutosFunction(PutosSpriteType type) : BathFunction
{
    private const int StepsPerPatch = 3;

    private readonly PutosSpriteType m_Type = type;
    private int m_Time;

    public override void SnapSilent(Snapper snapper) =>
        snapper.Run<WetEffect>(wet =>
        {
            wet.SetOn(false, silent: false);

            // Water may have run here a moment ago, and nothing else would let a towel work again.
            wet.SetContinuesOn(false);
        });

    public override void FixedUpdate(Snapper snapper)
    {
        if (++m_Time % StepsPerPatch == 0)
        {
            snapper.Run<BubblesEffect>(bubbles => bubbles.AddRandomBubbleEntity(m_Type));
        }
    }
}

/// <summary>Plain water: keeps the bather wet, and rinses foam and dirt off from the top down.</summary>
public class WaterFunction : BathFunction
{
    private int m_Time;

    public override void SnapSilent(Snapper snapper) =>
        snapper.Run<WetEffect>(wet =>
        {
            wet.SetOn(true, silent: false);
            wet.SetContinuesOn(true);
        });

    public override void Release(Snapper snapper) => snapper.Run<WetEffect>(wet => wet.SetContinuesOn(false));

    public override void FixedUpdate(Snapper snapper)
    {
        if (m_Time++ % 2 == 1)
        {
            snapper.Run<BubblesEffect>(bubbles => bubbles.RemoveSingleBubbleEntityFromTop());
        }
    }
}

/// <summary>A place under the waterfall, where it splashes on the bather's head.</summary>
public class WaterFallSH : BathtubSH
{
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

/// <summary>One eye of the waterfall's rock: poking it changes the fall, and makes the other eye look.</summary>
public class WaterFallEye : InteractableObject
{
    public const string Idle = "_Idle";
    public const string Look = "_Look";
    public const string Pressed = "_Pressed";

    /// <summary>Its clips are named after this node.</summary>
    public ClipPlayer m_Animation = null!;
    public WaterFallEye m_OtherEye = null!;
    public WaterfallCenter m_Center = null!;

    /// <summary>1 for the next mode, -1 for the one before.</summary>
    public int m_Direction;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        PlayAnimation(Pressed);
        if (!m_OtherEye.IsPressed())
        {
            m_OtherEye.PlayAnimation(Look);
        }
        m_Center.Switch(m_Direction);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        if (m_OtherEye.IsPressed())
        {
            PlayAnimation(Look);
        }
        else
        {
            RestBoth();
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        RestBoth();
    }

    public void PlayAnimation(string suffix) => m_Animation.CrossFade(Name + suffix);

    private void RestBoth()
    {
        PlayAnimation(Idle);
        m_OtherEye.PlayAnimation(Idle);
    }
}
