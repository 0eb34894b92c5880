namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The states of the jelly monster: a jelly that is dragged like a character, and does not float.</summary>
public class JellyMonsterBehaviourModel : JellyBehaviourModel
{
    public JellyMonsterBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(JellyMonsterDraggingPlacementModel));
        Add(PlacementStates.IdlePool, typeof(StandardIdlePlacementModel));
    }
}

/// <summary>The drag of the jelly monster, which glows in the hand and holds still over the tray.</summary>
public class JellyMonsterDraggingPlacementModel : InputCharacterDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        Glow(true);
    }

    public override void Destruct()
    {
        base.Destruct();
        Glow(false);

        // A monster that is let go before it has grown back would stay stiff.
        if (!m_Gui)
        {
            this.SetWobbling(true);
        }
    }

    public override void MoveToGui()
    {
        base.MoveToGui();
        this.SetWobbling(false);
        Glow(false);
    }

    public override void MoveToGame()
    {
        base.MoveToGame();
        TweenAdaptive.Begin(GetTransform()).FinishMethod(AllTweensFinishedScaleOut).Go();
        Glow(true);
    }

    public void AllTweensFinishedScaleOut()
    {
        AllTweensFinished();
        this.SetWobbling(true);
    }

    private void Glow(bool on) =>
        Run<JellyMonsterParticles>(glow =>
            glow.Active(GetHashCode(), on, on ? JellyMonsterParticles.Lively : JellyMonsterParticles.Calm)
        );
}

/// <summary>The jelly monster's glow, which lasts for as long as anybody asks for it.</summary>
public class JellyMonsterParticles : InteractableObject
{
    public const float Calm = 0.5f;
    public const float Lively = 2;

    public ParticleEmitter m_Particles = null!;
    private readonly HashSet<int> m_Enabled = [];

    public override void ResetState()
    {
        base.ResetState();
        m_Enabled.Clear();
        Active(0, false, Calm);
    }

    /// <param name="key">Who asks.</param>
    /// <param name="on">Whether they want the glow.</param>
    /// <param name="emission">Particles a second, if they do.</param>
    public void Active(int key, bool on, float emission)
    {
        if (on)
        {
            m_Enabled.Add(key);
            Misc.EmitionRateOverTime(m_Particles, emission);
        }
        else
        {
            m_Enabled.Remove(key);
        }
        Misc.EnableEmission(m_Particles, m_Enabled.Count > 0);
    }
}

/// <summary>The jelly monster's place in the depth order.</summary>
public class BushMonsterPosition : DynamicPosition;

/// <summary>A face with a second pair of brows for being cross.</summary>
public class EyebrowsCharacterEmotions : CharacterEmotions
{
    public Node m_NormalEyeBrow = null!;
    public Node m_MadEyeBrow = null!;

    public override void PlayAnimation(ClipPlayer animation, MotionClip clip, ExpressionType type)
    {
        base.PlayAnimation(animation, clip, type);
        var mad = type is ExpressionType.Mad or ExpressionType.Mad_NoSound;
        m_MadEyeBrow.SetActive(mad);
        m_NormalEyeBrow.SetActive(!mad);
    }
}

/// <summary>Seats the jelly monster, whose glow gives it away when it hides in its own bush.</summary>
public class JellyMonsterSnapper : PrimitiveCharacterSnapper
{
    public const string OwnBush = "HiddenBush3";

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        if (snapperHolder.GetParentObject() is { } place && RegistratorNamesAndIds.TruncateId(place.GetId()) == OwnBush)
        {
            Glow(true);
        }
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        Glow(false);
    }

    private void Glow(bool on) =>
        Run<JellyMonsterParticles>(glow => glow.Active(GetHashCode(), on, JellyMonsterParticles.Calm));
}
