namespace Marrowvale.Game.Islands.Castle;

/// <summary>A chest's lid: a touch opens or shuts it, and what is inside can be seen and reached only while it is open.</summary>
public class ChestState : InteractableObject
{
    public const string BodyKey = "chest";
    private const float SecondsToShow = 0.2f;
    private const float SecondsToHide = 0.3f;

    /// <summary>Carries the contents.</summary>
    public Node m_ObjectsSH = null!;

    /// <summary>Runs forward to close the lid.</summary>
    public OptiTwoStateAnimation m_Animator = null!;
    public bool m_IsOpen = true;

    private Routine? _pendingScale;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_IsOpen = !m_IsOpen;
        ToggleChestSilent(m_IsOpen, silent: false);
    }

    // A change of floor ends the wait, which would leave an open chest looking empty.
    public override void OnDeactivate()
    {
        if (_pendingScale is not null)
        {
            ShowContents(m_IsOpen);
        }
    }

    public override void ResetState()
    {
        StopAllRoutines();
        _pendingScale = null;
    }

    public override StateMicroSaveData? GetState() => new BoolMicroSaveData { ValueB = m_IsOpen };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is BoolMicroSaveData saved)
        {
            m_IsOpen = saved.ValueB;
            ToggleChestSilent(m_IsOpen, silent: true);
        }
    }

    public virtual void ToggleChestSilent(bool open, bool silent)
    {
        StopRoutine(_pendingScale);
        if (silent)
        {
            ShowContents(open);
            CalcColliders(open);
        }
        else
        {
            _pendingScale = StartRoutine(DelayedMethod(() => ShowContents(open), open ? SecondsToShow : SecondsToHide));
            CalcColliders(open);
            Node.PlaySound(open ? CastleSounds.ChestOpen : CastleSounds.ChestClose);
        }

        m_Animator.Play(direction: !open, fast: silent);
    }

    public void CalcColliders(bool open) => m_ObjectsSH.EnableBodies(open, BodyKey);

    public void Close()
    {
        m_IsOpen = false;
        ToggleChestSilent(open: false, silent: false);
    }

    public bool IsOpen() => m_IsOpen;

    private void ShowContents(bool open)
    {
        _pendingScale = null;
        m_ObjectsSH.LocalScale = open ? Vec3.One : Vec3.Zero;
    }
}

/// <summary>Shuts a chest that goes into the tray.</summary>
public class ChestSelectificator : SelificatorBase
{
    public override void SetGui() => RunChilds<ChestState>(chest => chest.Close());
}
