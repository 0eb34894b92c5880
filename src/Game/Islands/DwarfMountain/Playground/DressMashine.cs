/*
 * A ball of yarn goes in through Snap, which clears the loom, and PlayEffects starts the clip
 * while Weave creates the dress, still masked. When the clip ends, AnimationFinalized calls
 * FinalizeYarn, which destroys the yarn and reveals the dress. FinalizeYarn also runs on
 * activation, after loading and before saving, so an interrupted weave ends with a finished dress.
 * The dress is kept in no field: it is whatever lies below m_ClothesPosition.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The loom: takes a ball of yarn and weaves a dress of its colour.</summary>
public class DressMashine : SnapperHolder
{
    public const string YarnHint = "YarnDynamic";
    public const string LoomHint = "YarnStatic";

    public ObjectInstanceCreatorNoClick m_InstanceCreator = null!;
    public Node m_ClothesPosition = null!;
    public OptiTwoStateAnimation m_Animator = null!;

    /// <summary>The thread.</summary>
    public LineView m_LineRenderer = null!;

    public Node[] m_ParticlePositions = [];

    public override void OnActivate() => FinalizeYarn();

    public override void PostLoad()
    {
        base.PostLoad();
        FinalizeYarn();
    }

    public override void PreSave()
    {
        base.PreSave();
        FinalizeYarn();
    }

    public override bool CanSnapOnlyObjectTest(Snapper snapper) => snapper.Node.Has<Yarn>();

    public override void Snap(Snapper snapper)
    {
        // A dress left on the loom must go first, or GetResultObject could take it for the new
        // one.
        if (GetResultObject() is { } last)
        {
            last.Run<Clothes>(dress => dress.EnablePackedObject(true));
            last.ForceInto(PlacementStates.PostDrag);
        }
        // Puts the loom back to its starting state at once, so that PlayEffects can run it forward
        // at normal speed.
        m_Animator.Play(false, fast: true);
        m_SnapTransforms.ForEach(spot => spot.LocalScale = Vec3.One);
        snapper.Run<Yarn>(yarn => yarn.ShowStick(false));
        HintsManager.Instance.OrNull()?.FinalizeKey(YarnHint);
        HintsManager.Instance.OrNull()?.FinalizeKey(LoomHint);
        base.Snap(snapper);
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        Node.PlaySound(MountainSounds.Floor3.Loom);
        m_Animator.Play(true, fast: false);
        m_Animator.SetAnimationEndMethod(AnimationFinalized);
        this.EnableBodiesBelow(snapper.Node, false);
        snapper.Run<Yarn>(Weave);
    }

    public DynamicObject? GetResultObject() => m_ClothesPosition.GetBelow<DynamicObject>(includeInactive: true);

    public void AnimationFinalized(bool forward)
    {
        // Must come before the sound below, because FinalizeYarn cuts off the sounds on this node
        // that do not loop.
        FinalizeYarn();
        Node.PlaySound(CastleSounds.MagicDust);
        foreach (var point in m_ParticlePositions)
        {
            ParticleManager.CreateEffect(ParticleType.MagicDust, point.Position, EffectSeconds);
        }
    }

    /// <summary>
    /// With neither yarn nor dress present this only moves the loom to its end state and stops its
    /// sounds, so callers need not check first.
    /// </summary>
    public void FinalizeYarn()
    {
        if (GetAnySnappedSnapper() is { Node.IsDoomed: false } yarn)
        {
            // Yarn that is still on its way in has no dress yet, and would be lost for nothing.
            yarn.Run<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
            SceneObjectHelper.SafeDestroyObject(yarn.Node);
        }
        // Looked up only now, since finishing the yarn's placement above may be what creates the
        // dress.
        if (GetResultObject() is { } dress)
        {
            ShowDress(dress.Node, finished: true);
        }
        m_Animator.Play(true, fast: true);
        SoundManager.Instance.OrNull()?.DestroyEveryNotLoopedAudio(Node);
    }

    private void Weave(Yarn yarn)
    {
        m_LineRenderer.StartColour = m_LineRenderer.EndColour = yarn.GetColor();
        // A list of one leaves the creator no choice but this yarn's dress.
        m_InstanceCreator.SetPossibleObjects([yarn.GetDress()]);
        var dress = m_InstanceCreator.CreateObject();
        dress.SetParent(m_ClothesPosition);
        dress.LocalPosition = Vec3.Zero;
        ShowDress(dress, finished: false);
    }

    /// <summary>
    /// An unfinished dress has its bodies off and is drawn only outside the mask; a finished one
    /// has both limits lifted.
    /// </summary>
    private void ShowDress(Node dress, bool finished)
    {
        StaticRun<Clothes>(dress, clothes => clothes.EnablePackedObject(false));
        this.EnableBodiesBelow(dress, finished);
        foreach (var picture in dress.GetAllBelow<Drawable>(includeInactive: true))
        {
            picture.Masking = finished ? Masking.None : Masking.Outside;
        }
    }
}

/// <summary>A ball of yarn, which tells the loom what dress to weave.</summary>
public class Yarn : InteractableObject
{
    public Node m_StickTransform = null!;
    public Node m_ColorTransform = null!;
    public Template m_DressToCreate = null!;
    public Rgba m_Color;

    /// <summary>
    /// Brings back the stick that the loom hides in Snap.
    /// </summary>
    public override void ResetState()
    {
        base.ResetState();
        ShowStick(true);
    }

    public void ShowStick(bool v) => m_StickTransform.SetActive(v);

    public Template GetDress() => m_DressToCreate;

    public Rgba GetColor() => m_Color;
}
