namespace Marrowvale.Engine.UI.Inputs;

/// <summary>Keeps at most one of its toggles on.</summary>
public sealed class UiToggleGroup : Component
{
    /// <summary>Whether a tap may switch the chosen toggle off again.</summary>
    public bool AllowsNone { get; set; }

    public UiToggle? Chosen => Array.Find(Members.ToArray(), toggle => toggle.IsOn);

    internal ActiveList<UiToggle> Members { get; } = new();

    internal void SwitchOffAllBut(UiToggle chosen, bool raise)
    {
        foreach (var toggle in Members)
        {
            if (toggle == chosen)
            {
                continue;
            }

            if (raise)
            {
                toggle.IsOn = false;
            }
            else
            {
                toggle.SetSilently(false);
            }
        }
    }
}
