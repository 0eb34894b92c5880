/*
 * Turns a hold on the cannon into paint on the poster, and moves the gun and its pots. Pressing
 * shows the aim, holding steers it, and a shot leaves on release or, in auto mode, on a timer.
 * MakeShotIfPossible checks the poster and the socket, Shoot takes a dose of paint and starts the
 * flight, and Land hands place and colour to the poster. The socket class sees to the pots, the
 * placement models drag the gun and roll it back, and the buttons order pots and switch the mode.
 */
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The little cannon that shoots the paint of its pot at the poster.</summary>
public class GardensPosterGun : InteractableObject
{
    public const string LoadClip = "PosterCannon_Load";
    public const string FireClip = "PosterCannon_Fire";

    private const float FirstAutoShotSeconds = 0.1f;
    private const float AutoShotSeconds = 1;
    /// <summary>
    /// What one shot takes from the fill rate. From a rate of 1, ten automatic doses add up to 1.01
    /// and six manual ones to 1.002, so the last shot reaches zero without leaving a sliver.
    /// </summary>
    private const float AutoDose = 0.101f;
    private const float ManualDose = 0.167f;
    private const float FlightSeconds = 0.125f;
    private const float SputterDelay = 1;
    private const float SputterAlpha = 0.5f;

    public Node m_PosterMinEdge = null!;
    public Node m_PosterMaxEdge = null!;

    /// <summary>The aim mark, a child of the poster's lower left corner.</summary>
    public Node m_Trigger = null!;
    public Node m_CenterPosition = null!;
    public Node m_DragPosition = null!;
    public GardensPoster m_Poster = null!;

    /// <summary>The flying shot.</summary>
    public Node m_Partiscles = null!;
    public Node m_BulletPosition = null!;
    public GardensPosterGunSH m_SnapperHolder = null!;
    public SoundType m_ShootSound;
    public SoundType[] m_DropSound = [];

    /// <summary>The scale and the shift of the aim's height.</summary>
    public Vec2 m_YMulFix;
    public ClipPlayer m_Anim = null!;
    public ParticleEmitter m_FuzeParticles = null!;
    public ParticleEmitter m_SmokeParticles = null!;
    public ParticleEmitter m_EndParticles1 = null!;
    public ParticleEmitter m_EndParticles2 = null!;

    /// <summary>It fires for as long as it is held, not when it is let go.</summary>
    public bool m_AutoMode;

    private float m_Time;
    private AudioElement? m_BurnAudio;

    public override void Init()
    {
        base.Init();
        m_Trigger.SetActive(false);
        m_Partiscles.SetActive(false);
        m_BurnAudio = Node.PrepareLoop(CastleSounds.Floor3.CannonWickBurn);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        Log.Info("PosterCannon  pick");
        base.ActionDown(mousePosition, index);
        m_Trigger.SetActive(true);
        // The first automatic shot waits a tenth of a second after the press; later ones come a
        // second apart.
        m_Time = FirstAutoShotSeconds;
        m_Anim.Play(LoadClip);
        Node.PlaySound(DropSounds.Metal);
        m_BurnAudio?.Pause(false);
        m_FuzeParticles.Play();
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        m_Trigger.LocalPosition = CalcTargetPosition();
        // The wait starts again before the shot is tried, so an attempt that is turned down by a
        // busy poster or an empty socket still costs a full second.
        if (m_AutoMode && (m_Time -= Clock.Delta) <= 0)
        {
            m_Time = AutoShotSeconds;
            MakeShotIfPossible();
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        Log.Info("PosterCannon  drop");
        base.ActionUp(mousePosition);
        m_BurnAudio?.Pause(true);
        m_FuzeParticles.Stop();
        if (!m_AutoMode)
        {
            // Fires while the mark is still shown where the player aimed; it is hidden and moved
            // only afterwards.
            MakeShotIfPossible();
        }
        m_Trigger.SetActive(false);
        m_Time = 0;
        m_Trigger.LocalPosition = CalcTargetPosition();
    }

    /// <summary>
    /// Works in the middle of a hold too, since ActionStay and ActionUp read the mode afresh each
    /// time.
    /// </summary>
    public void InvertAutoMode() => m_AutoMode = !m_AutoMode;

    /// <summary>
    /// Gives the mark's place relative to its parent, the poster's corner: half the poster's extent
    /// plus the pull of the gun away from its centre. With m_YMulFix at (2, 0.5), a pull of (1, 1)
    /// puts the mark (1, 2.5) from the middle.
    /// </summary>
    public Vec3 CalcTargetPosition()
    {
        var middle = (m_PosterMaxEdge.Position - m_PosterMinEdge.Position) / 2;
        var pull = m_DragPosition.Position - m_CenterPosition.Position;
        return middle + new Vec3(pull.X, m_YMulFix.X * pull.Y + m_YMulFix.Y);
    }

    public void MakeShotIfPossible()
    {
        if (m_Poster.IsBusy() || m_SnapperHolder.GetAnySnappedSnapper() is not { } pot)
        {
            return;
        }
        Log.Info("PosterCannon  fire");
        Node.PlaySound(CastleSounds.Floor3.CannonFire);
        m_Anim.Play(FireClip);
        m_SmokeParticles.Play();
        pot.Run<Acrylics>(Shoot);
    }

    private void Shoot(Acrylics pot)
    {
        // Read once and handed on to the landing, so the splash does not depend on which pot is in
        // the socket by then.
        var colour = pot.GetColor();
        m_Partiscles.SetActive(true);
        // One node serves for every shot, so it goes back to the muzzle and is tinted anew each
        // time.
        m_Partiscles.Position = m_BulletPosition.Position;
        m_Partiscles.TintParticles(colour);
        StaticRunChilds<ParticleEmitter>(m_Partiscles, trail => trail.Play());
        m_Partiscles.GetAllBelow<SpriteView>().TintSprites(colour);

        pot.ChangeFillRate(m_AutoMode ? -AutoDose : -ManualDose);
        // Tested after the dose is taken, so the shot that empties the pot is the one that
        // sputters, and it still flies.
        if (pot.GetFillRate() <= 0)
        {
            Sputter(colour);
        }
        Node.PlaySound(m_ShootSound);

        // Held in a local because ActionUp moves the mark while the shot is in the air; the flight
        // and the landing must use the same point.
        var target = m_Trigger.Position;
        TweenAdaptive
            .Begin(m_Partiscles)
            .Stop()
            .Position(target, FlightSeconds)
            .FinishMethod(() => Land(target, colour))
            .Go();
    }

    /// <summary>
    /// The puffs start at once at half alpha, while the sound follows a second later.
    /// </summary>
    private void Sputter(Rgba colour)
    {
        Node.PlaySound(GardensSounds.SprayEnd, SputterDelay);
        foreach (var puff in (ParticleEmitter[])[m_EndParticles1, m_EndParticles2])
        {
            Misc.SetStartColor(puff, colour.WithAlpha(SputterAlpha));
            puff.Play();
        }
    }

    private void Land(Vec3 target, Rgba colour)
    {
        Node.PlayOneOf(m_DropSound);
        m_Poster.Drop(target, colour);
        m_Partiscles.SetActive(false);
    }
}

/// <summary>The socket of a gun or a sprayer, from which a pot only comes out when another goes in.</summary>
public class GardensPosterGunSH : ExchangableSnepperHolder
{
    /// <summary>
    /// Bodies are switched off on snapping and on again on dropping under this one key, so both
    /// calls must use the same.
    /// </summary>
    private const string BodyKey = "sprayer";
    private const float SprayAlpha = 0.45f;
    private const float Scatter = 2;
    private const float LowestThrow = 1.5f;

    public ParticleEmitter?[] m_SprayParticles = [];

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.Node.EnableBodies(false, BodyKey);
        snapper.Run<Acrylics>(pot =>
        {
            // Slots of the array may be empty, and OfType skips the nulls.
            foreach (var spray in m_SprayParticles.OfType<ParticleEmitter>())
            {
                Misc.SetStartColor(spray, pot.GetColor().WithAlpha(SprayAlpha));
            }
        });
    }

    /// <summary>
    /// Deals with the old pot when a new one takes its place. A dry pot is destroyed and never
    /// thrown. One with paint left gets its bodies back and drops up to 2 to either side and up to
    /// 2 higher, with a throw value between 1.5 and 2.5.
    /// </summary>
    public override void DropObject(Snapper obj, Snapper newSnapper)
    {
        if (obj.Get<Acrylics>() is { IsDry: true } empty)
        {
            empty.DestroyAcrylic();
            return;
        }
        obj.Node.EnableBodies(true, BodyKey);
        var target = obj.Node.Position + new Vec3(Rng.Range(-Scatter, Scatter), Rng.Range(0, Scatter));
        ForceState(
            obj,
            PlacementStates.Drop,
            new ObjectDropPlacementModelParams(target, Rng.Range(0f, 1f) + LowestThrow)
        );
    }

    /// <summary>
    /// False for a dry pot, but also for an empty socket or a thing without Acrylics.
    /// </summary>
    public bool CanBeSprayed() => GetAnySnappedSnapper()?.Get<Acrylics>() is { IsDry: false };
}

/// <summary>The states of the paint gun: steered on its hose, or rolled back to its rail.</summary>
public class GardensGunBehaviourModel : TubeBehaviourModel
{
    /// <summary>The gun keeps as far from the finger as this lies from the gun.</summary>
    public Node m_DragCenter = null!;

    public override void Init()
    {
        base.Init();
        // The drag model casts its parent to this class to reach the drag centre, so it cannot
        // serve another behaviour.
        Add(
            PlacementStates.InputDown,
            typeof(GardensGunDragPlacementModel),
            new VerletDraggingPlacementModelParams(m_Origin, m_Distance, m_ControllerTransforms)
        );
        Add(PlacementStates.PostDrag, typeof(GardensPosterGunBackPlacementModel));
    }

    public Vec3 GetDragCenterPosition() => m_DragCenter.Position;
}

/// <summary>The paint gun follows the finger, within a box around the end of its hose.</summary>
public class GardensGunDragPlacementModel : TubeDragPlacementModel
{
    private const float HeightShare = 0.6f;
    private const float FollowSeconds = 0.05f;

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        var gun = (GardensGunBehaviourModel)m_Parent;
        var origin = gun.m_Origin.Position.XY;
        var reach = new Vec2(1, HeightShare) * gun.m_Distance;
        // Adds the offset from gun to drag centre to the finger's place. The result is then
        // clamped around the hose's origin: with m_Distance at 5, the gun may go 5 to either side
        // but only 3 up or down.
        var wanted = (mousePosition + gun.GetDragCenterPosition() - GetTransform().Position).XY;
        var target = Vec2.Min(Vec2.Max(wanted, origin - reach), origin + reach);
        TweenAdaptive.Begin(GetTransform()).Position(target.WithZ(m_DragParent!.Position.Z), FollowSeconds).Go();
    }
}

/// <summary>The paint gun slides straight back onto its rail.</summary>
public class GardensPosterGunBackPlacementModel : PlacementModelBase
{
    private const float Speed = 7;

    public override void Construct()
    {
        var place = GetTransform().LocalPosition;
        // The time depends on the height alone, which keeps the speed even: from a height of 3.5
        // the slide takes half a second. X stays as it is, and the bodies are refreshed once the
        // gun has arrived.
        TweenAdaptive
            .Begin(GetTransform())
            .Stop()
            .LocalPosition(new(place.X, 0, 0), MathF.Abs(place.Y) / Speed)
            .FinishMethod(() => RunChilds<PhysicsBody>(body => body.Refresh()))
            .Go();
    }
}

/// <summary>The button that gives another pot of paint.</summary>
public class GardensPosterButtonMoreAcrylics : PushUpInsideDoubleImageButton
{
    public PosterAcrylicsGather m_Creator = null!;

    public override void Do() => m_Creator.CreateObject();
}

/// <summary>Drops a full pot of some colour beside the poster.</summary>
public class PosterAcrylicsGather : ObjectInstanceCreator
{
    public Node m_GatherPosition = null!;

    /// <summary>How far to either side a pot may fall.</summary>
    public float m_Distance;
    public Rgba[] m_ColorTable = [];

    public override Node CreateObject()
    {
        var pot = base.CreateObject();
        pot.Position = m_GatherPosition.Position + Vec3.Right * (Rng.Range(-1f, 1f) * m_Distance);
        StaticRun<BehaviourModelBase>(pot, behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
        // The remainder keeps the index within the table, whatever its length, but the table needs
        // at least one colour, as a remainder by zero throws.
        StaticRun<Acrylics>(pot, paint => paint.FillWith(m_ColorTable[Rng.Range(0, 10_000) % m_ColorTable.Length]));
        return pot;
    }
}

/// <summary>Switches the paint gun between single shots and one after another.</summary>
public class GardensPosterModeButton : PushUpInsideDoubleImageButton
{
    public GardensPosterGun m_Gun = null!;

    public override void Do() => m_Gun.InvertAutoMode();
}
