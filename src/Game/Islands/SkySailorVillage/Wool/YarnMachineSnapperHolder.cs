/*
 * Takes in a ball of wool, spins, and drops a garment made at the start of the spin. SnapSilent
 * creates the garment behind a mask, Wool_FullAnimEnd uses up the ball and reveals the garment,
 * and DelayedClothesUnsnap drops it a second later. The machine's bodies are off during the work,
 * so each way out has to turn them on again. QuickFinish is the short way out, taken on
 * activation, after loading and before saving.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The machine that knits a ball of wool into a garment.</summary>
public class YarnMachineSnapperHolder : SnapperHolder
{
    public const string ShortAnim = "ShortAnim";
    public const string FullAnim = "FullAnim";
    public const string ResetTrigger = "ResetState";
    public const string HintKey = "WoolMachineHint";

    private const float DustSeconds = 2;
    private const float SecondsOnShow = 1;

    public StateAnimator m_Animation = null!;
    public ObjectInstanceCreatorNoClick m_Creator = null!;
    public Node m_ClothesDropPosition = null!;

    /// <summary>The garment hangs here while it is knitted.</summary>
    public Node m_ClothesPosition = null!;
    public Node[] m_ParticlePositions = [];

    public override void OnActivate() => QuickFinish();

    public override void PostLoad()
    {
        base.PostLoad();
        QuickFinish();
    }

    public override void PreSave()
    {
        // The work must end before the base class prepares the save, so that no half-knitted
        // garment or used ball is left in the machine.
        QuickFinish();
        base.PreSave();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // Stays off until Wool_ShortAnimEnd, so a second touch or a ball does not break into the
        // short spin.
        this.EnableBodiesBelow(Node, false);
        Spin(ShortAnim, VikingSounds.WeaverSpin_Short);
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        this.EnableBodiesBelow(Node, false);
        var garment = m_Creator.CreateObject();
        garment.Get<Clothes>()!.EnablePackedObject(false);
        garment.SetParent(m_ClothesPosition);
        garment.LocalPosition = Vec3.Zero;
        // The garment did not exist yet when the machine's bodies were turned off above, so its
        // own need the same. Drop turns them on again.
        this.EnableBodiesBelow(garment, false);
        Mask(garment, Masking.Outside);
        Spin(FullAnim, VikingSounds.WeaverSpin_Long);
        HintsManager.Instance.FinalizeKey(HintKey);
    }

    public void Wool_ShortAnimEnd() => this.EnableBodiesBelow(Node, true);

    public void Wool_FullAnimEnd()
    {
        // The ball lasts until the spin is over, so a QuickFinish during the spin still finds it
        // and uses it up.
        UseUpBall(atOnce: false);
        Node.PlaySound(CastleSounds.MagicDust);
        foreach (var place in m_ParticlePositions)
        {
            ParticleManager.CreateEffect(ParticleType.MagicDust, place.Position, DustSeconds);
        }

        if (GetResultObject() is { } garment)
        {
            Mask(garment.Node, Masking.None);
            garment.Get<Clothes>()!.EnablePackedObject(false);
        }

        // This ends the work without a garment, too, or the machine would never answer again.
        StartRoutine(DelayedClothesUnsnap());
    }

    /// <summary>Ends any knitting at once, with the garment on the ground.</summary>
    public void QuickFinish()
    {
        // Stops a pending DelayedClothesUnsnap, which would otherwise drop the garment a second
        // time.
        StopAllRoutines();
        // A work trigger that is still set could start a spin after the reset.
        m_Animation.ResetTrigger(FullAnim);
        m_Animation.ResetTrigger(ShortAnim);
        m_Animation.SetTrigger(ResetTrigger);
        this.EnableBodiesBelow(Node, true);
        UseUpBall(atOnce: true);
        if (GetResultObject() is { } garment)
        {
            Mask(garment.Node, Masking.None);
            Drop(garment).InstantFinalization();
        }
    }

    /// <summary>
    /// No field remembers the garment: lying below m_ClothesPosition is what marks it as
    /// unfinished. Null means that there is nothing to drop.
    /// </summary>
    public DynamicObject? GetResultObject() => m_ClothesPosition.GetBelow<DynamicObject>();

    /// <summary>
    /// Inactive sprites are included, so a part that is shown later has the right masking too.
    /// </summary>
    private static void Mask(Node garment, Masking masking) =>
        Array.ForEach(garment.GetAllBelow<SpriteView>(includeInactive: true), sprite => sprite.Masking = masking);

    private void Spin(string trigger, SoundType sound)
    {
        // QuickFinish may have left this trigger set, and it could cut the new spin short.
        m_Animation.ResetTrigger(ResetTrigger);
        m_Animation.SetTrigger(trigger);
        Node.PlaySound(sound);
    }

    private IEnumerator DelayedClothesUnsnap()
    {
        yield return Wait.Seconds(SecondsOnShow);
        // Looked up after the wait, since the garment may be gone by then; the bodies come back on
        // either way.
        if (GetResultObject() is { } garment)
        {
            Drop(garment);
        }

        this.EnableBodiesBelow(Node, true);
    }

    private BehaviourModelBase Drop(DynamicObject garment)
    {
        this.EnableBodiesBelow(garment.Node, true);
        garment.Get<Clothes>()!.EnablePackedObject(true);
        var model = garment.Get<BehaviourModelBase>()!;
        model.UnLockForced();
        model.CreatePlacementModel(
            PlacementStates.UnMountForced,
            "",
            new StandardForcedUnmountPlacementModelParams(m_ClothesDropPosition.Position)
        );
        return model;
    }

    private void UseUpBall(bool atOnce)
    {
        if (GetAnySnappedSnapper() is { } ball)
        {
            // Released first, so that the holder does not keep hold of a destroyed ball.
            ForcedRelease(ball);
            SceneObjectHelper.SafeDestroyObject(ball.Node, atOnce);
        }
    }
}
