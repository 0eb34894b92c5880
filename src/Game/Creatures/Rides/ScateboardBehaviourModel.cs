namespace Marrowvale.Game.Creatures;

/// <summary>The states of a skateboard, or any other ride that flies while somebody is on it.</summary>
public class ScateboardBehaviourModel : MotorRideBehaviourModel
{
    public ScateboardBehaviourModel() => Add(PlacementStates.Selector, typeof(ScateBoadSelectorPlacementModel));
}

/// <summary>A ride that hums and moves while it is in the air.</summary>
public abstract class MotorRideBehaviourModel : LeviathanInertionBehaviourModel
{
    private const float FadeSeconds = 0.3f;

    public SoundType m_AudioType;
    public ClipPlayer? m_Animation;
    public string m_IdleAnimationName = "";
    public string m_FlyAnimationName = "";

    protected AudioElement? m_Audio;

    public override void SetFlyMode(bool fly)
    {
        m_Fly = fly;
        if (fly && m_Audio == null)
        {
            m_Audio = Node.PrepareLoop(m_AudioType);
        }
        m_Audio.OrNull()?.Pause(!fly);
        m_Animation.OrNull()?.CrossFade(fly ? m_FlyAnimationName : m_IdleAnimationName, FadeSeconds);
    }

    // A floor that comes back starts the player on its first clip, whatever the ride was doing.
    public override void OnActivate()
    {
        base.OnActivate();
        if (m_Fly)
        {
            SetFlyMode(true);
        }
    }
}

/// <summary>A ride in the tray, with its motor off.</summary>
public class ScateBoadSelectorPlacementModel : CharacterSelectorPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Flier().SetFlyMode(false);
    }
}

/// <summary>A ride with two sets of exhaust flames, of which the larger burns under a giant.</summary>
public class JetPackBehaviourModel : ScateboardBehaviourModel
{
    public Node m_STransformParticles = null!;
    public Node m_XLTransformParticles = null!;

    [Transient]
    public bool m_Giant;

    public override void Init()
    {
        base.Init();
        ShowFlames();
    }

    public override void SetFlyMode(bool fly)
    {
        base.SetFlyMode(fly);
        ShowFlames();
    }

    public void SetGiant(bool giant)
    {
        m_Giant = giant;
        SetFlyMode(m_Fly);
    }

    private static void Burn(Node exhaust, bool on)
    {
        foreach (var flame in exhaust.GetAllBelow<ParticleEmitter>(includeInactive: true))
        {
            Misc.EnableEmission(flame, on);
        }
    }

    private void ShowFlames()
    {
        Burn(m_STransformParticles, m_Fly && !m_Giant);
        Burn(m_XLTransformParticles, m_Fly && m_Giant);
    }
}

/// <summary>The states of the helmet with a propeller, which flies while somebody hangs from it.</summary>
public class MotorHelmetBehaviourModel : MotorRideBehaviourModel;

/// <summary>The steps of getting on a ride that its mounts and seats have in common.</summary>
public static class RideSteps
{
    /// <summary>Switches the object to a state, whoever has it locked.</summary>
    public static void ForceInto(this AdvancedBehaviour_Old part, string state) =>
        part.Run<BehaviourModelBase>(behaviour =>
        {
            behaviour.UnLockForced();
            behaviour.CreatePlacementModel(state);
        });

    /// <summary>Takes a character out of whatever seat it is in.</summary>
    public static void LeaveSeat(this ObjectBase character) =>
        character.Run<Snapper>(snapper => snapper.GetSnapperHolder()?.ForcedRelease(snapper));
}

/// <summary>The jet pack's harness, which swaps the pack for a larger one under a giant.</summary>
public class VikingsJetPackSnappperHolder : ScateboardSnapperHolder
{
    public Node m_STransform = null!;
    public Node m_XLTransform = null!;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        SetGiant(snapper.Node.Has<GiantCharacter>());
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        SetGiant(false);
    }

    public void SetGiant(bool g)
    {
        Run<JetPackBehaviourModel>(pack => pack.SetGiant(g));
        Show(m_STransform, !g);
        Show(m_XLTransform, g);
    }

    private void Show(Node look, bool shown)
    {
        look.SetActive(true);
        this.EnableBodiesBelow(look, shown);
        look.SetActive(shown);
    }
}
