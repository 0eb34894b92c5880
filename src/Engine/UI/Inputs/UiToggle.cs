namespace Marrowvale.Engine.UI.Inputs;

/// <summary>A control that a tap switches on or off.</summary>
public class UiToggle : UiControl, IClickListener
{
    [Authored]
    private bool _isOn;

    [Authored]
    private UiToggleGroup? _group;

    /// <summary>A change from code raises <see cref="Changed"/> just as a tap does.</summary>
    public bool IsOn
    {
        get => _isOn;
        set => Set(value, raise: true);
    }

    /// <summary>A node that is active exactly while the toggle is on.</summary>
    public Node? OnMark { get; set; }

    /// <summary>A node that is active exactly while the toggle is off.</summary>
    public Node? OffMark { get; set; }

    public UiToggleGroup? Group
    {
        get => _group.OrNull();
        set
        {
            Group?.Members.Remove(this);
            _group = value;
            if (IsRunning)
            {
                JoinGroup();
            }
        }
    }

    public Signal<bool> Changed { get; } = new();

    public void SetSilently(bool on) => Set(on, raise: false);

    public override void OnActivate()
    {
        ShowMarks();
        JoinGroup();
    }

    public override void OnDeactivate()
    {
        base.OnDeactivate();
        Group?.Members.Remove(this);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!IsUsable)
        {
            return;
        }

        // Tapping the chosen one of a group chooses it again.
        if (_isOn && Group is { AllowsNone: false })
        {
            Changed.Raise(true);
            return;
        }

        IsOn = !_isOn;
    }

    private void Set(bool on, bool raise)
    {
        if (_isOn == on)
        {
            return;
        }

        _isOn = on;
        ShowMarks();
        if (on)
        {
            Group?.SwitchOffAllBut(this, raise);
        }

        if (raise)
        {
            Changed.Raise(on);
        }
    }

    private void JoinGroup()
    {
        Group?.Members.Add(this);
        if (_isOn)
        {
            Group?.SwitchOffAllBut(this, raise: true);
        }
    }

    private void ShowMarks()
    {
        OnMark?.SetActive(_isOn);
        OffMark?.SetActive(!_isOn);
    }
}
