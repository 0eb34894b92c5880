/*
 * Runs the pool's colour, from the thing laid in the green hand to the tint of the water, its
 * splashes and what lies in it. GardensGreenHandSH passes a pot's colour to Colorify, whose
 * routine uses up the pot, blends the water and later clears it; a thing taken only to be tossed
 * starts the throw clip instead. Clip events return through GardensGreenAnimHelper to let the
 * thing go and to make the hand reachable again. The target colour m_Color is shared: the blend
 * moves towards it, and the pool and the saved state read it.
 */
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The plant hand at the pool: it dips a pot of paint, and the water has that colour for a while.</summary>
public class GreenHandCenter : InteractableObject
{
    public const string GoInClip = "GreenHandGoIn";
    public const string IdleClip = "GreenHandIdle";
    public const string ThrowAwayClip = "GreenHandThrowAway";
    public const string ThrowKey = "GreenHandThrowAway";

    private const float ReachSeconds = 1;
    private const float StirSeconds = 2;
    private const float ColouringSpeed = 2;
    private const float ClearingSpeed = 1;
    private const float SqueakVolume = 0.8f;

    private static readonly (float Delay, float Pitch)[] Squeaks = [(0.5f, 0.9f), (0.9f, 1.2f)];

    public SnapperHolder m_Holder = null!;
    public SpriteView m_WaterSprite = null!;

    /// <summary>The gleam on the water, which keeps its own alpha.</summary>
    public SpriteView m_WaterSprite2 = null!;
    public ClipPlayer m_Animation = null!;
    public ParticleEmitter m_Particles1 = null!;
    public ParticleEmitter m_Particles2 = null!;
    public GroundSubLayerColor m_GroundLayer = null!;
    public WaterpoolColoringPositionHub m_Waterpool = null!;
    public Rgba m_OriginalColor;

    /// <summary>The colour that the water is turning to.</summary>
    public Rgba m_Color;
    public float m_UncolorTime = 20;

    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(CastleSounds.WaterLoop);
    }

    public override void OnActivate() => StartRoutine(Delayed(TakeUpWork, 0));

    public override void OnDeactivate()
    {
        m_Audio?.Pause(true);
        ShowAtOnce(m_OriginalColor);
        // Set separately, because ShowAtOnce covers only the particles and the two water sprites.
        m_GroundLayer.SetColor(m_OriginalColor);
    }

    public override void PostLoad() => StartRoutine(Delayed(TakeUpWork, 0));

    /// <summary>
    /// Saves the target and not the tint on show, so a save in the middle of a blend keeps the full
    /// colour.
    /// </summary>
    public override StateMicroSaveData? GetState() =>
        new UIntMicroSaveData { ValueUI = ColorConverter.Convert(m_Color) };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is UIntMicroSaveData saved)
        {
            ShowAtOnce(ColorConverter.Convert(saved.ValueUI));
        }
    }

    public Rgba GetColor() => m_Color;

    public Rgba GetOriginalColor() => m_OriginalColor;

    /// <summary>
    /// Starts a new paint job in place of any earlier one. Stopping the routines also drops a
    /// pending clearing, which would otherwise set m_Color back during the new job. GetColor gives
    /// the new colour from here on, though the water starts to turn only three seconds later.
    /// </summary>
    public void Colorify(Rgba c)
    {
        Perform(GoInClip, this.HashKey(), reachable: false);
        m_Color = c;
        StopAllRoutines();
        StartRoutine(Colorify_Method1());
    }

    public void DropAway() => Perform(ThrowAwayClip, ThrowKey, reachable: false);

    public void EndMethod_GoIn() => Perform(IdleClip, this.HashKey(), reachable: true);

    public void EndMethod_ThrowAway() => Perform(IdleClip, ThrowKey, reachable: true);

    public void PassParticleColor(Rgba c)
    {
        Misc.SetStartColor(m_Particles1, c);
        Misc.SetStartColor(m_Particles2, c);
    }

    public void PassSpriteColor(Rgba c)
    {
        m_WaterSprite.Tint = c;
        m_WaterSprite2.Tint = c.WithAlpha(m_WaterSprite2.Tint.A);
    }

    /// <summary>
    /// Bodies are switched under a key, so a clip that puts the hand out of reach has to be ended
    /// by the method that uses the same key.
    /// </summary>
    private void Perform(string clip, string key, bool reachable)
    {
        m_Animation.Play(clip);
        Node.EnableBodies(reachable, key);
    }

    private void ShowAtOnce(Rgba colour)
    {
        PassParticleColor(m_Color = colour);
        PassSpriteColor(colour);
    }

    /// <summary>A change of floor ends the clips without their events, and may leave something in the palm.</summary>
    private void TakeUpWork()
    {
        // Either clip may have been cut short, so both ends are run, each undoing the switch made
        // under its own key.
        EndMethod_GoIn();
        EndMethod_ThrowAway();
        if (m_Holder.GetAnySnappedSnapper() is not { } held)
        {
            return;
        }
        if (held.TryGet<Acrylics>(out var pot))
        {
            Colorify(pot.GetColor());
        }
        else
        {
            DropAway();
        }
    }

    /// <summary>
    /// The pot is gone after one second and the stirring ends after three; then the water blends.
    /// The wait before clearing counts from the end of that blend, not from the dip.
    /// </summary>
    private IEnumerator Colorify_Method1()
    {
        foreach (var (delay, pitch) in Squeaks)
        {
            // The calls only queue the sounds, so both delays count from the start of the dip.
            Node.PlaySound(CastleSounds.Floor2.MousePeekOut, delay, new AudioPitch(pitch), new Volume(SqueakVolume));
        }
        PassParticleColor(m_Color);
        yield return Wait.Seconds(ReachSeconds);

        m_Audio?.Pause(false);
        if (m_Holder.GetAnySnappedSnapper() is { } pot)
        {
            m_Holder.ReleaseForced(pot);
            SceneObjectHelper.SafeDestroyObject(pot.Node);
        }
        yield return Wait.Seconds(StirSeconds);

        m_Audio?.Pause(true);
        yield return WaterColoringMethod(ColouringSpeed);
        yield return Colorify_Reset();
    }

    private IEnumerator WaterColoringMethod(float speed)
    {
        // Recolours what already lies in the pool as the blend begins. On the clearing pass
        // m_Color is the original colour, for which the hub does nothing, so things keep their
        // paint.
        m_Waterpool.ChangeChildrenColor();
        while (!m_WaterSprite.Tint.Matches(m_Color))
        {
            // Closes a share of the remaining gap each frame: at speed 2 and a frame of 0.02
            // seconds, 4 percent. The change slows towards its end, and the loop stops when the
            // colours match, not after a set time.
            var colour = Rgba.Lerp(m_WaterSprite.Tint, m_Color, speed * Clock.Delta);
            PassSpriteColor(colour);
            m_GroundLayer.SetColor(colour);
            yield return null;
        }
    }

    private IEnumerator Colorify_Reset()
    {
        yield return Wait.Seconds(m_UncolorTime);
        // Must come before the blend, which reads m_Color as its target.
        m_Color = m_OriginalColor;
        yield return WaterColoringMethod(ClearingSpeed);
    }
}

/// <summary>Water whose splashes have its colour.</summary>
public class GroundSubLayerColor : GroundSubLayer
{
    public Rgba m_Color;

    public void SetColor(Rgba c) => m_Color = c;

    public override Node? DoEffects(Node objectTransform, Vec3 colliderPosition)
    {
        if (base.DoEffects(objectTransform, colliderPosition) is not { } splash)
        {
            return null;
        }
        AdvancedBehaviour_Old.StaticRunChilds<ParticleWidthWithColor>(splash, drops => drops.SetColor(m_Color));
        return splash;
    }
}

/// <summary>What lies in the paint pool, and takes its colour while there is paint in the water.</summary>
public class WaterpoolColoringPositionHub : PositionHub
{
    public GreenHandCenter m_GreenHand = null!;
    public GardensPosterProgress m_PosterProgress = null!;

    public override void OnRegister(PositionBase p, bool leviathating)
    {
        base.OnRegister(p, leviathating);
        // Catches things that arrive while the paint is in; those already here are reached by
        // ChangeChildrenColor.
        ChangeColor(p.Node);
    }

    /// <summary>
    /// A paint receiver below the thing takes precedence. Only without one is a super egg coloured,
    /// and its colour is then also noted for the poster under the node's name.
    /// </summary>
    public void ChangeColor(Node thing)
    {
        var colour = m_GreenHand.GetColor();
        if (colour.Matches(m_GreenHand.GetOriginalColor()))
        {
            return;
        }
        if (thing.GetBelow<AcrylicsPaintReceiver>() is { } receiver)
        {
            receiver.ChangeColor(colour);
        }
        else if (thing.TryGet<SuperEgg>(out var egg))
        {
            egg.ColorifyOverTime(colour);
            ApplyEggStatusInProgress(thing, colour);
        }
    }

    /// <summary>
    /// Goes through a snapshot, so a child that comes or goes meanwhile does not upset the loop.
    /// </summary>
    public void ChangeChildrenColor() => Array.ForEach(Node.ChildrenSnapshot(), ChangeColor);

    public void ApplyEggStatusInProgress(Node egg, Rgba colour) =>
        m_PosterProgress.SetEggStatus(egg.Name, colour, true);
}

/// <summary>Hears the events of the green hand's clips.</summary>
public class GardensGreenAnimHelper : Component
{
    public GreenHandCenter m_HandCenter = null!;
    public GardensGreenHandSH m_HandSH = null!;

    public void HandGoInFinished() => m_HandCenter.EndMethod_GoIn();

    public void ThrowAwayInFinished() => m_HandCenter.EndMethod_ThrowAway();

    public void DropHeldObj() => m_HandSH.ForceDropHeldObj();
}

/// <summary>The green hand's palm: it takes pots of paint, and tosses other big things onto the bank.</summary>
public class GardensGreenHandSH : KeyLegSH
{
    public const string HintKey = "GardenGreenHandHint";

    private const float LowestThrow = 1;
    private const float HighestThrow = 2;

    public GreenHandCenter m_Center = null!;

    /// <summary>Where thrown things land.</summary>
    public PhysicsBody m_DropPos = null!;

    private bool snapToThrowOut;

    /// <summary>
    /// Besides answering, this decides what Snap will do, so it has to run first. The palm and its
    /// rival holders must all be empty. If the base accepts the thing, the flag stays false; if
    /// not, a thing with an ArmsUpMount is taken all the same, with the flag set so that it is
    /// tossed.
    /// </summary>
    public override bool CanSnap(Snapper snapper)
    {
        // Another holder may win the thing, so an earlier answer must not linger.
        snapToThrowOut = false;
        if (m_ConcurentSnapperHolders.Append(this).Any(holder => holder.GetAnySnappedSnapper() != null))
        {
            return false;
        }
        return base.CanSnap(snapper) || (snapToThrowOut = snapper.Node.Has<ArmsUpMount>());
    }

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        if (snapToThrowOut)
        {
            ThrowOut();
            return;
        }
        HintsManager.Instance.FinalizeKey(HintKey);
        snapper.Run<Acrylics>(pot => m_Center.Colorify(pot.GetColor()));
    }

    /// <summary>
    /// Releases the thing before forcing it into the drop state, which carries it to a random point
    /// of the bank.
    /// </summary>
    public override void ForcedRelease(Snapper snapper)
    {
        Release(snapper);
        var toBank = new ObjectDropPlacementModelParams(
            m_DropPos.GetRandomPoint(),
            Rng.Range(LowestThrow, HighestThrow)
        );
        ForceState(snapper, PlacementStates.Drop, toBank);
    }

    /// <summary>A pot is as good as used. Anything else is the child's, and is saved in the palm to be thrown later.</summary>
    public override void PreSave()
    {
        if (snapToThrowOut)
        {
            ThrowOut();
        }
        else if (GetAnySnappedSnapper() is { } held && held.Node.Has<Acrylics>())
        {
            // Destroyed immediately, so that the pot is already gone when this method returns.
            SceneObjectHelper.SafeDestroyObject(held.Node, immediate: true);
        }
    }

    public void DropHeldObj() => m_Center.DropAway();

    public void ForceDropHeldObj()
    {
        if (GetAnySnappedSnapper() is { } held)
        {
            // Uses the key under which DropAway switched the hand's bodies off, so the thing can
            // be touched again once tossed.
            held.Node.EnableBodies(true, GreenHandCenter.ThrowKey);
            ForcedRelease(held);
        }
    }

    /// <summary>
    /// Only starts the clip; the thing stays in the palm until the clip's event calls
    /// ForceDropHeldObj. Clearing the flag keeps PreSave from starting the throw again.
    /// </summary>
    private void ThrowOut()
    {
        DropHeldObj();
        snapToThrowOut = false;
    }
}
