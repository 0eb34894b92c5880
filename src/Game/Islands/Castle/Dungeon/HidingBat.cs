namespace Marrowvale.Game.Islands.Castle;

/// <summary>A wall with dark niches: while the bat is inside, its eyes blink now in one, now in another.</summary>
public class HidingBat : InteractableObject
{
    public const string Blink = "Blink";

    private const float DarkSeconds = 3;
    private const float EyesSeconds = 5.5f;

    /// <summary>The niches, each with an animator that knows <see cref="Blink"/>.</summary>
    public Node[] m_Nisos = [];

    /// <summary>Where a tap counts, niche by niche.</summary>
    public PhysicsSingleCircle[] m_Collider = [];
    public float m_ColliderSize;
    public bool m_BatInside;

    public override void OnActivate() => SetBatInside(m_BatInside);

    public override StateMicroSaveData? GetState() => new BoolMicroSaveData { ValueB = m_BatInside };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is BoolMicroSaveData saved)
        {
            SetBatInside(saved.ValueB);
        }
    }

    public bool HasBat() => m_BatInside;

    public void SetBatInside(bool inside)
    {
        m_BatInside = inside;
        StopAllRoutines();

        // A round of blinking that was cut short would leave its zone open in the dark, even with the bat inside.
        Array.ForEach(m_Nisos, niche => niche.Get<StateAnimator>()?.SetBool(Blink, false));
        Array.ForEach(m_Collider, zone => zone.SetRadius(0));
        if (inside)
        {
            StartRoutine(EyeShowAndBlink());
        }
    }

    private IEnumerator EyeShowAndBlink()
    {
        while (true)
        {
            yield return Wait.Seconds(DarkSeconds);
            var niche = Rng.Range(0, m_Nisos.Length);
            ShowEyes(niche, true);
            yield return Wait.Seconds(EyesSeconds);
            ShowEyes(niche, false);
        }
    }

    private void ShowEyes(int niche, bool show)
    {
        m_Nisos[niche].Get<StateAnimator>()?.SetBool(Blink, show);
        m_Collider[m_Collider.Length < m_Nisos.Length ? 0 : niche].SetRadius(show ? m_ColliderSize : 0);
    }
}

/// <summary>A bat sits in any holder as other creatures do, but shrinks away into its own hole.</summary>
public class BatSnapper : PrimitiveCharacterSnapper
{
    private const float FinalScale = 0.05f;

    public override void SetPlacementOnSnaped(SnapperHolder snapperHolder, Node parent, bool effect)
    {
        if (snapperHolder is not HidingBatHole)
        {
            base.SetPlacementOnSnaped(snapperHolder, parent, effect);
            return;
        }

        var position = GetPositionOffset(snapperHolder);
        var rotation = GetRotationOffset(snapperHolder);
        var target = new StandardMoveShrinkDestroyPlacementModelParams(
            parent,
            position,
            rotation,
            FinalScale,
            Vanished
        );
        Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.ShrinkDestroy, "", target));

        void Vanished()
        {
            if (effect)
            {
                PlayEffects(snapperHolder);
                snapperHolder.PlayEffects(this);
            }
        }
    }
}

/// <summary>The hole through which the bat goes back into its wall.</summary>
public class HidingBatHole : SnapperHolder
{
    public HidingBat m_BatHide = null!;

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        m_BatHide.SetBatInside(true);
    }

    /// <summary>Called by the clip of the eyes.</summary>
    public void PlayBlinkSound() => Node.PlaySound(CastleSounds.Floor1.BatBlink);
}

/// <summary>Pulls the bat out of its wall and into the finger that tapped its eyes.</summary>
public class HidingBatInstantiator : ObjectInstanceCreator
{
    private const float PuffSeconds = 3;

    public HidingBat m_Bat = null!;

    public override Node? CreateObjectInstance(Vec3 mousePosition, int fingerIndex)
    {
        if (!m_Bat.HasBat())
        {
            return null;
        }

        m_Bat.SetBatInside(false);
        var bat = base.CreateObjectInstance(mousePosition, fingerIndex)!;
        ParticleManager.CreateEffect(ParticleType.BatAppearing, bat.Position, PuffSeconds);
        Node.PlaySound(CastleSounds.Floor1.BatFlyOut);
        return bat;
    }
}
