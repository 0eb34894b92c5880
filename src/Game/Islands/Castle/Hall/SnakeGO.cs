/*
 * Links a fife player to the snakes through a shared registry. Snakes enter SnakeFluteLogic on
 * activation and leave it on deactivation or when put in the tray, and the registry answers
 * changes with MoveOut or MoveIn. These only store the target and set the animator; OnFrame then
 * does the turning and the gaze. The fife starts its tune and reports to the character's decision,
 * and the pot's selectificator tells snakes whether they are in the GUI.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The snake in the charmer's pot, which rises to a fife and follows it with its eyes.</summary>
public class SnakeGO : InteractableObject
{
    private const float TurningMargin = 0.1f;

    public float m_EyeRadius = 0.1f;
    public Node m_Snake = null!;
    public Node m_SnakeEye1 = null!;
    public Node m_SnakeEye2 = null!;
    public StateAnimator m_Animator = null!;

    private bool m_Active;
    private bool m_Fliped;
    private Node? m_Fife;
    private bool m_IsInGui;

    /// <summary>
    /// Looked up afresh on each use; with no registry found, registering and unregistering do
    /// nothing.
    /// </summary>
    private static SnakeFluteLogic? Charmers => RegisterManager.Find<SnakeFluteLogic>();

    public override void OnActivate() => Register();

    public override void OnDeactivate() => Charmers?.Unregister(this);

    public override void ResetState()
    {
        base.ResetState();
        MoveIn();
    }

    public override void OnFrame()
    {
        if (m_Active && m_Fife != null)
        {
            // The direction comes first, because the eyes read the flip that it sets.
            ProcessDirrection(m_Fife.Position);
            ProcessEyes(m_Fife.Position);
        }
    }

    public void MoveOut(Node fife) => RefreshSnakeState(fife);

    public void MoveIn() => RefreshSnakeState(null);

    public void RefreshSnakeState(Node? fife)
    {
        m_Fife = fife;
        m_Active = fife != null;
        m_Animator.SetBool("Out", m_Active);
    }

    public void Register()
    {
        // Activation inside the tray must not enter the snake, or a player's tune would raise it
        // there.
        if (!m_IsInGui)
        {
            Charmers?.Register(this);
        }
    }

    public void SnakeSetInGUI(bool inTray)
    {
        // Unregistering gives orders only to the snakes still in the set, so this one has to be
        // drawn in by hand. On the way back to the game, Register comes last and raises it again
        // if somebody is playing.
        MoveIn();
        m_IsInGui = inTray;
        if (inTray)
        {
            Charmers?.Unregister(this);
        }
        else
        {
            Register();
        }
    }

    private void ProcessDirrection(Vec3 fife)
    {
        var beyond = m_Snake.Position.X - fife.X;
        // Within the margin the snake keeps its last facing, which stops it flickering when the
        // fife is almost straight above. With the snake at X 2, a fife at 1.5 gives 0.5 and flips
        // it; one at 1.95 gives 0.05 and changes nothing.
        if (MathF.Abs(beyond) > TurningMargin)
        {
            m_Fliped = beyond > 0;
            m_Snake.LocalScale = new Vec3(m_Fliped ? -1 : 1, 1, 1);
        }
    }

    private void ProcessEyes(Vec3 fife)
    {
        foreach (var pupil in (Node[])[m_SnakeEye1, m_SnakeEye2])
        {
            var gaze = (fife - pupil.Position).XY;
            // Well to either side, the local X comes out negative: a gaze of 2 to the right is
            // negated, and one of -2 to the left is kept because the snake is flipped. The limit
            // then holds the pupil within the eye's radius.
            pupil.LocalPosition = (m_Fliped ? gaze : gaze.WithX(-gaze.X)).LimitedTo(m_EyeRadius);
        }
    }
}

/// <summary>The characters who play a charmer's fife, and the snakes that rise to the first of them.</summary>
public class SnakeFluteLogic : CharacterRegistratorBase
{
    private readonly HashSet<SnakeGO> m_Snakes = [];

    public void Register(SnakeGO snake) => RefreshIf(m_Snakes.Add(snake));

    public void Unregister(SnakeGO snake) => RefreshIf(m_Snakes.Remove(snake));

    public override bool Register(CharacterBase character) => RefreshIf(base.Register(character));

    public override bool Unregister(CharacterBase character) => RefreshIf(base.Unregister(character));

    public void RefreshSnake()
    {
        // All the snakes follow the same character; when that one leaves, the refresh hands them
        // the next one, or none.
        var player = m_ObjectsDic.Values.FirstOrDefault(character => character != null);
        foreach (var snake in m_Snakes)
        {
            if (player == null)
            {
                snake.MoveIn();
            }
            else
            {
                snake.MoveOut(player.Node);
            }
        }
    }

    private bool RefreshIf(bool changed)
    {
        if (changed)
        {
            RefreshSnake();
        }

        // The answer is passed through, so callers of the character overrides still learn whether
        // the base accepted the change.
        return changed;
    }
}

/// <summary>The snake charmer's fife, which has a tune of its own and calls every snake out of its pot.</summary>
public class SnakeFifeAM : DepartableAM, InvokeGameGuiInterface
{
    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        PrepareTune();
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Audio?.Stop();
        PrepareTune();
    }

    public override void PlaySound(CharacterTrigger trigger) { }

    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        if (CanBePerformedBy(trigger))
        {
            SetPlaying(trigger, true);
        }
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        if (IsInteractable(ct))
        {
            SetPlaying(ct, false);
        }
    }

    public void InvokeGui() => m_Audio?.Pause(true);

    public void InvokeGame()
    {
        // Closing the GUI resumes the tune only if IsAllDeparted holds; otherwise it stays paused.
        if (IsAllDeparted())
        {
            m_Audio?.Pause(false);
        }
    }

    private void PrepareTune() => m_Audio = Node.PrepareLoop(m_Sound, new RandomTime(true));

    private void SetPlaying(CharacterTrigger trigger, bool playing)
    {
        m_Audio?.Pause(!playing);
        // A trigger without a parent character still switches the sound, but no decision is made.
        trigger.GetParentCharacter()?.Decide<SnakeFluteDecisionType>(playing);
    }
}

/// <summary>Keeps the charmer's snake in its pot.</summary>
public class SnakePotSelectificator : SelificatorBase
{
    public override void SetGui() => RunChilds<SnakeGO>(snake => snake.SnakeSetInGUI(true));

    public override void SetGame() => RunChilds<SnakeGO>(snake => snake.SnakeSetInGUI(false));
}
