/*
 * Builds the panel's rows at run time and keeps their fields in step with the values behind them.
 * AddButton and AddOption find or create the category's column, then spawn a row in it. Each
 * option adds its own refresh to _showValues, which runs when the panel opens and after a button
 * click.
 */
using System.ComponentModel;
using Component = Marrowvale.Engine.Tree.Component;

namespace Tumbocraft.Services.DevConsole;

/// <summary>The testers' list of buttons and editable options, by category.</summary>
public class DebugPanel : Component
{
    public PinPad Pad = null!;
    public Node Window = null!;
    public Node List = null!;

    /// <summary>A column whose first child is the heading.</summary>
    public Template CategoryRow = null!;
    public Template ButtonRow = null!;

    /// <summary>A label followed by an input field.</summary>
    public Template OptionRow = null!;

    private readonly Dictionary<string, Node> _categories = [];
    private Action? _showValues;

    public void Open()
    {
        _showValues?.Invoke();
        Window.SetActive(true);
    }

    public void Close() => Window.SetActive(false);

    public void AddButton(string title, string category, Action onClick)
    {
        var button = AddRow(ButtonRow, title, Category(category)).Get<UiButton>()!;
        button.Clicked.Add(onClick);
        button.Clicked.Add(() => _showValues?.Invoke());
    }

    /// <summary>
    /// The text converter comes from T, so T needs one that reads and writes strings. Conversion is
    /// culture-invariant: 1.5 is written with a point whatever the device's language.
    /// </summary>
    public void AddOption<T>(string title, string category, Func<T> getter, Action<T> setter)
    {
        var field = AddRow(OptionRow, title, Category(category)).GetBelow<UiInputField>(includeInactive: true)!;
        var converter = TypeDescriptor.GetConverter(typeof(T));
        _showValues += ShowValue;
        // Fills the new field now, since the panel may be open already and the next shared refresh
        // could be far off.
        ShowValue();
        field.EditEnded.Add(text =>
        {
            if (converter.IsValid(text))
            {
                setter((T)converter.ConvertFromInvariantString(text)!);
            }

            ShowValue();
        });

        void ShowValue() => field.Text = converter.ConvertToInvariantString(getter()) ?? "";
    }

    private static Node AddRow(Template template, string title, Node parent)
    {
        // The title serves twice, as the node's name and as the text of the first label found in
        // the row.
        var row = template.Spawn(parent, copy => copy.Name = title);
        row.GetBelow<UiLabel>(includeInactive: true)!.Text = title;
        return row;
    }

    private Node Category(string name) =>
        _categories.GetValueOrDefault(name) ?? (_categories[name] = AddRow(CategoryRow, name, List));
}
