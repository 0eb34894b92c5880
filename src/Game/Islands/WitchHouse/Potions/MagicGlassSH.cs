/*
 * Gathers ingredients into one MagicLiquidParameters recipe and offers it to the glass holder.
 * SnapSilent does the work for each arrival: it drops any rival of the same kind, writes the part
 * into the recipe, refreshes the holder and puts the floating ingredients in order of depth.
 * Colours and types dissolve and stay in the recipe, while the other parts are unset again by
 * Release. The recipe object is shared with the holder, and m_SnapTimes keeps the order of
 * arrival. A colour also starts a gradual fade of the liquid's materials.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The brewing glass: colours and animals dissolve in it, sprouts float in it, and together they make the recipe.</summary>
public class MagicGlassSH : WaterSnapperHolder
{
    public const string HintKey = "MagicAnimalIngradient";
    public const string BrewClip = "Glass1";
    public const string PressClip = "Glass1_Press";

    private const float SoundDelay = 0.3f;
    private const float DissolvedScale = 0.05f;
    private const float Translucent = 0.4f;
    private const float Brightening = 1.4f;
    private const float SecondsBeforeTurning = 0.5f;
    private const float MainStep = 0.05f;
    private const float LightStep = 0.01f;

    public MagicPotSnapperHolder m_GlassHolder = null!;

    /// <summary>The local z of the oldest ingredient's spot, and the step to each later one.</summary>
    public float m_IniZet;
    public float m_StepZet;
    public ClipPlayer m_Animation = null!;
    public ParticleEmitter m_ParticlesSplash = null!;
    public ParticleEmitter m_ParticleSteam = null!;
    public ParticleEmitter m_ParticleStars = null!;
    public SpriteView[] m_LogoMesh = [];

    // The liquid's main, second and light materials, and the views that get this glass's copies of them.
    public Material m_MaterialD = null!;
    public Material m_MaterialD2 = null!;
    public Material m_MaterialL = null!;
    public Drawable[] m_MaterialDMeshes = [];
    public Drawable[] m_MaterialD2Meshes = [];
    public Drawable[] m_MaterialLMeshes = [];
    public Rgba m_MainColorTarget;
    public Rgba m_LightColorTarget;

    /// <summary>The order in which the ingredients came, by their hash codes.</summary>
    private readonly Dictionary<int, int> m_SnapTimes = [];
    private MagicLiquidParameters m_LiquidParameters = new();
    /// <summary>
    /// The next arrival number. It only ever grows, even over a reset, because just the order of
    /// the numbers matters and not their size.
    /// </summary>
    private int m_Count;
    private Rgba m_MainColor;
    private Rgba m_LightColor;

    private IEnumerable<Snapper> Ingredients => GetSnappedSnappers().OfType<Snapper>();

    public override void Init()
    {
        // The copies must exist before any colour is written, or PassColors would tint materials
        // that other views may share.
        TakeOwnMaterials();
        base.Init();
        SetBrew(new MagicLiquidParameters());
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // A press doesn't cut short a clip that is already playing, such as the brewing one.
        if (!m_Animation.IsAnyPlaying)
        {
            m_Animation.Play(PressClip);
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        SetBrew(new MagicLiquidParameters());
        m_SnapTimes.Clear();
    }

    /// <summary>
    /// Saves the recipe alone, with its type name, which ApplyState needs to read it back.
    /// </summary>
    public override StateMicroSaveData? GetState() =>
        new LiquidContainerMicroSaveData
        {
            LiquidParameters = RecordJson.Write(m_LiquidParameters),
            LiquidParametersType = nameof(MagicLiquidParameters),
        };

    public override void ApplyState(StateMicroSaveData data)
    {
        // Data of another kind, or a recipe that doesn't read back as a magic one, leaves the
        // glass as it is.
        if (
            data is LiquidContainerMicroSaveData saved
            && LiquidParameters.Read(saved.LiquidParametersType, saved.LiquidParameters) is MagicLiquidParameters brew
        )
        {
            SetBrew(brew);
            TurnTo(brew.Color);
            ShowLogo();
        }
    }

    public override void PostLoad()
    {
        m_SnapTimes.Clear();
        foreach (var ingredient in Ingredients)
        {
            // Hash codes belong to the living objects, so the order is built anew from the snapped
            // ingredients, in the order in which the holder lists them.
            m_SnapTimes[ingredient.GetHashCode()] = m_Count++;
        }

        base.PostLoad();
    }

    public override bool CanSnapOnlyObjectTest(Snapper snapper) => Parameters.m_SnapTags.Contains(snapper.Node.Tag);

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        // Stopped first, so that the brewing clip starts from its beginning even when the last one
        // is still playing.
        m_Animation.Stop();
        m_Animation.Play(BrewClip);
        m_ParticleSteam.Play();
        m_ParticlesSplash.Play();
        m_ParticleStars.Play();
        Node.PlaySound(ForestSounds.Floor2.GlassMagic, SoundDelay);
        HintsManager.Instance.OrNull()?.FinalizeKey(HintKey);
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        // Each snapper let in must carry a MagicIngradient. CanSnapOnlyObjectTest looks at the tag
        // alone, so a tagged object without one would fail here.
        var ingredient = snapper.Get<MagicIngradient>()!;
        var kind = ingredient.GetMagicType();
        var value = ingredient.GetMagicValue();
        if (Dissolves(kind))
        {
            Dissolve(snapper);
        }

        // One ingredient per kind: a second pair of ears destroys the first. The rival's order
        // entry goes too, so it no longer counts in the depth order.
        foreach (var rival in Ingredients.Where(other => other != snapper && KindOf(other) == kind))
        {
            m_SnapTimes.Remove(rival.GetHashCode());
            SceneObjectHelper.SafeDestroyObject(rival.Node);
        }

        if (kind == MagicIngradientType.Color)
        {
            TurnTo(value);
        }

        // Written after the rivals are gone, so that a Release caused by their removal could not
        // unset the new value.
        m_LiquidParameters.Set(kind, value);
        Serve();
        // The newcomer needs its number before OrderInDepth runs, which passes over ingredients
        // without one.
        m_SnapTimes[snapper.GetHashCode()] = m_Count++;
        OrderInDepth();
        ShowLogo();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_SnapTimes.Remove(snapper.GetHashCode());
        // A dissolved colour or type is part of the liquid by now, so its leaving changes nothing
        // in the recipe. Taking out wings, for example, sets Wings back to NotSet.
        if (!Dissolves(KindOf(snapper)))
        {
            m_LiquidParameters.Set(KindOf(snapper), MagicLiquidParameters.NotSet);
        }

        Serve();
    }

    private static MagicIngradientType KindOf(Snapper ingredient) => ingredient.Get<MagicIngradient>()!.GetMagicType();

    private static bool Dissolves(MagicIngradientType kind) =>
        kind is MagicIngradientType.Color or MagicIngradientType.Type;

    /// <summary>
    /// Hands the ingredient to a placement state that shrinks it, with 0.05 as the scale. Its value
    /// outlives it, because SnapSilent records the kind and value that it read beforehand.
    /// </summary>
    private void Dissolve(Snapper ingredient)
    {
        this.EnableBodiesBelow(ingredient.Node, false);
        ForceState(
            ingredient,
            PlacementStates.ShrinkDestroy,
            new StandardMoveShrinkDestroyPlacementModelParams(
                ingredient.Node.Parent,
                Vec3.Zero,
                Vec3.Zero,
                DissolvedScale
            )
        );
    }

    /// <summary>
    /// The glass and its holder get the same object, so a later Set on the recipe is seen by both.
    /// Unlike Serve, this doesn't refresh what is snapped to the holder.
    /// </summary>
    private void SetBrew(MagicLiquidParameters brew) => m_GlassHolder.m_LiquidPars = m_LiquidParameters = brew;

    private void Serve()
    {
        m_GlassHolder.m_LiquidPars = m_LiquidParameters;
        m_GlassHolder.RefreshSnaped();
    }

    /// <summary>Only what is in the glass counts, or every dissolved ingredient would push the later ones further out.</summary>
    private void OrderInDepth()
    {
        var floating = Ingredients.Where(ingredient => m_SnapTimes.ContainsKey(ingredient.GetHashCode()));
        foreach (
            var (rank, ingredient) in floating.OrderBy(ingredient => m_SnapTimes[ingredient.GetHashCode()]).Index()
        )
        {
            var spot = ingredient.Node.Parent!;
            // With a start of 1 and a step of 0.5, three ingredients lie at 1, 1.5 and 2, oldest
            // first. When the oldest goes, the others move up at the next arrival.
            var z = m_IniZet + m_StepZet * rank;
            // The ingredient's parent must be one of the snap transforms, as the index is used
            // unchecked. The stored position gets the same z as the spot, to keep the two in step.
            var index = m_SnapTransforms.IndexOf(spot);
            spot.LocalPosition = spot.LocalPosition.WithZ(z);
            m_Positions[index] = m_Positions[index].WithZ(z);
        }
    }

    private void ShowLogo() =>
        Array.ForEach(
            m_LogoMesh,
            logo => logo.Sprite = MagicAnimalLocalManager.Instance.GetLogo(m_LiquidParameters.Type)
        );

    // The liquid, which slowly takes on the colour of the animal to come.

    private bool HasTurned => AreAlike(m_MainColor, m_MainColorTarget) && AreAlike(m_LightColor, m_LightColorTarget);

    /// <summary>
    /// Jumps straight to the target colours, with no fade, when the glass becomes active.
    /// </summary>
    public override void OnActivate()
    {
        m_MainColor = m_MainColorTarget;
        m_LightColor = m_LightColorTarget;
        PassColors();
    }

    public void PassColors()
    {
        m_MaterialD.Colour = m_MainColor;
        m_MaterialD2.Colour = m_MainColor.WithAlpha(Translucent);
        m_MaterialL.Colour = (m_LightColor * Brightening).WithAlpha(Translucent);
    }

    public void StartTowardsColorIfNeeded()
    {
        // A new target replaces the running fade, half-second wait included. The colours go on
        // from where they had got to.
        StopAllRoutines();
        if (!HasTurned)
        {
            StartRoutine(Turn());
        }
    }

    /// <summary>
    /// Sums the squared differences of the four channels. A gap of 0.001 in one channel gives 1e-6,
    /// still too much; one of 0.000001 gives 1e-12 and counts as equal.
    /// </summary>
    private static bool AreAlike(Rgba a, Rgba b) => (a - b) * (a - b) is var d && d.R + d.G + d.B + d.A < 1e-10f;

    private static Material CopyFor(Drawable[] views, Material material)
    {
        // One copy serves all the given views, so a single colour change reaches them together.
        var copy = material.Copy();
        Array.ForEach(views, view => view.Material = copy);
        return copy;
    }

    private void TakeOwnMaterials()
    {
        m_MaterialD = CopyFor(m_MaterialDMeshes, m_MaterialD);
        m_MaterialD2 = CopyFor(m_MaterialD2Meshes, m_MaterialD2);
        m_MaterialL = CopyFor(m_MaterialLMeshes, m_MaterialL);
    }

    private void TurnTo(int colour)
    {
        m_MainColorTarget = MagicAnimalManager.Instance.GetBodyColor(colour);
        m_LightColorTarget = MagicAnimalManager.Instance.GetBodyLightColor(colour);
        // The holder gets the final colour at once, while the liquid in this glass is still fading
        // towards it.
        m_GlassHolder.SetLiquidColor(m_MainColorTarget);
        StartTowardsColorIfNeeded();
    }

    private IEnumerator Turn()
    {
        yield return Wait.Seconds(SecondsBeforeTurning);
        while (!HasTurned)
        {
            m_MainColor += (m_MainColorTarget - m_MainColor) * MainStep;
            // At a fifth of the main colour's step, the light colour trails behind: after 10
            // frames, about 60% of the main gap is left, but 90% of this one.
            m_LightColor += (m_LightColorTarget - m_LightColor) * LightStep;
            PassColors();
            yield return null;
        }
    }
}
