/*
 * Turns single cuts into flecks, sound and, after enough of them, a ball of wool. A press resets
 * the count, and each CutMade call raises it, shows flecks in the fleece's colour and restarts the
 * timer that ends them. Past three quarters of the tufts, DropBall creates the ball, sends it to
 * the animal's feet and colours it through WoolResult, which saves and restores that colour.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The shears, which drop a ball of wool once most of a fleece has come off in one go.</summary>
public class WoolCutObject : InteractableObject
{
    private const float FleckSeconds = 1;
    private const float BallOffset = -0.3f;

    public Node m_ParticlesTransform = null!;
    public Template m_WoolSourceObject = null!;

    private int m_CutCounter;
    private AudioElement? m_AudioLoop;
    private AudioElement? m_AudioLoopSlow;

    /// <summary>A finger holds them.</summary>
    public bool IsCutting => m_Pressed;

    public override void Init()
    {
        base.Init();
        // The fast loop does not exist yet, so this only stops the particles.
        ToggleCutFX(false);
        m_AudioLoop = Node.PrepareLoop(
            MountainSounds.Floor2.LawnMover,
            new AudioPitch(1.3f),
            new PauseStopTime(0.03f),
            new Volume(1.5f)
        );
        m_AudioLoopSlow = Node.PrepareLoop(
            MountainSounds.Floor2.LawnMoverSlow,
            new AudioPitch(2.3f),
            new PauseStopTime(0.01f),
            new Volume(0.5f)
        );
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // The count lasts for one press only: cuts made before letting go do not help towards the
        // next ball.
        m_CutCounter = 0;
        m_AudioLoopSlow?.Pause(false);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_AudioLoopSlow?.Pause(true);
        StopAllRoutines();
        ToggleCutFX(false);
    }

    public void ToggleCutFX(bool on)
    {
        StaticRunChilds<ParticleEmitter>(m_ParticlesTransform, flecks => flecks.Emitting = on);
        m_AudioLoop?.Pause(!on);
    }

    public void ToggleCutFXWithColor(bool on, Rgba colour) => ToggleCutFXWithColor(on, [colour]);

    public void ToggleCutFXWithColor(bool on, Rgba[] gradient)
    {
        StaticRunChilds<ParticleEmitter>(m_ParticlesTransform, flecks => flecks.Palette = gradient);
        ToggleCutFX(on);
    }

    public void CutMade(CharacterBase character)
    {
        // Drops the countdown of the previous cut, so the flecks end one second after the last cut
        // and do not flicker during a run of them.
        StopAllRoutines();
        StartRoutine(Particles_Method(FleckSeconds));
        m_CutCounter++;
        var fleece = character.Get<WoolEffect>()!;
        ToggleCutFXWithColor(true, fleece.GetColor());
        // The product is divided as whole numbers: 10 tufts give 30 / 4 = 7, so the eighth cut
        // drops the ball.
        if (m_CutCounter > fleece.GetEntitiesCount() * 3 / 4)
        {
            DropBall(character, fleece.GetColor());
            m_CutCounter = 0;
        }
    }

    private void DropBall(CharacterBase character, Rgba colour)
    {
        var at = Node.Position + Vec3.Right * BallOffset;
        var ball = ObjectInstanceCreator.StaticCreateObject(m_WoolSourceObject, at, Quat.Identity, 0);
        var feet = character.Node.Position;
        character.Run<ObjectBottom>(bottom => feet += bottom.GetOffset(ObjectBottomType.Body));
        // The target has the height of the animal's feet but the ball's own x, so the ball does
        // not drift sideways to the middle of the animal.
        var fall = new StandardForcedUnmountPlacementModelParams(feet.WithX(at.X));
        StaticRun<BehaviourModelBase>(
            ball,
            model => model.CreatePlacementModel(PlacementStates.UnMountForced, "", fall)
        );
        StaticRun<WoolResult>(ball, wool => wool.SetColor(colour));
    }

    private IEnumerator Particles_Method(float seconds)
    {
        yield return Wait.Seconds(seconds);
        ToggleCutFX(false);
    }
}

/// <summary>A ball of wool, which keeps the colour of its sheep.</summary>
public class WoolResult : InteractableObject
{
    public Rgba m_Color = Rgba.White;

    public void SetColor(Rgba c)
    {
        // Kept apart from the sprites' tint because GetState saves this field; loading comes back
        // through here and tints the sprites again.
        m_Color = c;
        RunChilds<SpriteView>(sprite => sprite.Tint = c);
    }

    public override StateMicroSaveData GetState() =>
        new UIntMicroSaveData { ValueUI = ColorConverter.Convert(m_Color) };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is UIntMicroSaveData saved)
        {
            SetColor(ColorConverter.Convert(saved.ValueUI));
        }
    }
}
