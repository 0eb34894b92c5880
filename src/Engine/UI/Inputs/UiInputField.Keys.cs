/*
 * Turns key strokes into edits, caret moves and changes of focus for a text field. Apply chooses
 * the action. Typed and pasted text passes through Insert, which filters and shortens it;
 * inserting, erasing and cutting all end in ReplaceSelection, which hands Change the new text and
 * caret.
 */
using System.Globalization;

namespace Marrowvale.Engine.UI.Inputs;

public partial class UiInputField
{
    // Keeps a careless paste from stalling the game.
    private const int MostTypedCharacters = 10_000;

    internal static void FocusFirst() =>
        Array.Find(Stage.FindAll<UiInputField>(), static field => field.IsWithinReach())?.Focus();

    internal void Apply(KeyStroke stroke)
    {
        _isEditing = true;
        switch (stroke)
        {
            case { Key: Key.None }:
                Insert(stroke.Text);
                break;
            case { Key: Key.A, Control: true }:
                SelectAll();
                break;
            case { Key: Key.C or Key.X, Control: true }:
                Copy(cut: stroke.Key == Key.X);
                break;
            case { Key: Key.V, Control: true }:
                Insert(Clipboard.Text);
                break;
            case { Key: Key.Backspace or Key.Delete }:
                Erase(backwards: stroke.Key == Key.Backspace);
                break;
            case { Key: Key.Enter } when Multiline:
                Insert("\n");
                break;
            case { Key: Key.Enter }:
                // Unfocusing comes first, so that it cannot undo a focus set by a listener of
                // Submitted.
                Unfocus();
                Submitted.Raise(_text);
                break;
            case { Key: Key.Escape }:
                Unfocus();
                break;
            case { Key: Key.Tab }:
                FocusNeighbour(stroke.Shift ? -1 : 1);
                break;
            case var _ when CaretAfter(stroke) is { } caret:
                MoveCaret(caret, stroke.Shift);
                break;
        }
    }

    /// <summary>
    /// Null for a key that moves no caret, which Apply then ignores. With 2 to 5 selected and no
    /// Shift, Left gives 2 and Right gives 5.
    /// </summary>
    private int? CaretAfter(KeyStroke stroke)
    {
        var collapses = Selection.Length > 0 && !stroke.Shift;
        var box = Label.Layout.CaretBox(_caret);
        return stroke.Key switch
        {
            Key.Left => collapses ? Selection.Start : Neighbour(backwards: true),
            Key.Right => collapses ? Selection.Start + Selection.Length : Neighbour(backwards: false),
            Key.Up => Label.Layout.CaretAt(box.Center + Vec2.Up * box.Height),
            Key.Down => Label.Layout.CaretAt(box.Center + Vec2.Down * box.Height),
            Key.Home => 0,
            Key.End => _text.Length,
            _ => null,
        };
    }

    /// <summary>The caret's next place, a whole letter away even where that is several code units.</summary>
    private int Neighbour(bool backwards)
    {
        // For "a" and then an emoji of two code units the starts are 0 and 1, so going forwards
        // from 1 finds none and gives the length, 3.
        var starts = StringInfo.ParseCombiningCharacters(_text);
        return backwards
            ? starts.LastOrDefault(start => start < _caret)
            : starts.FirstOrDefault(start => start > _caret, _text.Length);
    }

    private void Insert(string typed)
    {
        // Selected text is about to go, so it counts as room: a limit of 10 with 8 characters, 3
        // of them selected, leaves 5.
        var room = (CharacterLimit > 0 ? CharacterLimit : MostTypedCharacters) - _text.Length + Selection.Length;
        var accepted = Shortened(string.Concat(typed.Where(Accepts)), Math.Max(room, 0));
        // When nothing is accepted the selection stays as it was, instead of being replaced by
        // nothing.
        if (accepted != "")
        {
            ReplaceSelection(accepted);
        }
    }

    private bool Accepts(char character) =>
        DigitsOnly ? char.IsAsciiDigit(character) : !char.IsControl(character) || (Multiline && character == '\n');

    private void Erase(bool backwards)
    {
        // With no selection, one is first stretched over the neighbouring letter, so that both
        // cases delete alike.
        if (Selection.Length == 0)
        {
            MoveCaret(Neighbour(backwards), selecting: true);
        }

        ReplaceSelection("");
    }

    private void Copy(bool cut)
    {
        // A masked field puts nothing on the clipboard, and a cut there removes nothing either.
        if (_masked || Selection.Length == 0)
        {
            return;
        }

        Clipboard.Text = _text.Substring(Selection.Start, Selection.Length);
        if (cut)
        {
            ReplaceSelection("");
        }
    }

    private void ReplaceSelection(string text)
    {
        var (start, length) = Selection;
        Change(_text.Remove(start, length).Insert(start, text), start + text.Length);
    }

    // Fields of a screen that lies behind this one are out of reach.
    private void FocusNeighbour(int step)
    {
        // This field is kept even if out of reach, so that IndexOf can find it.
        var fields = Array.FindAll(
            Node.Root.GetAllBelow<UiInputField>(),
            field => field == this || field.IsWithinReach()
        );
        // Adding the length keeps a step back from the first field above zero: of 3 fields, (0 - 1
        // + 3) % 3 is 2.
        fields[(Array.IndexOf(fields, this) + step + fields.Length) % fields.Length].Focus();
    }

    /// <summary>
    /// The element found at the field's centre must belong to it, so a field covered there by
    /// something else does not count.
    /// </summary>
    private bool IsWithinReach() =>
        IsUsable && UiSystem.ElementAt(Node.UiRect.ScreenArea.Center)?.Node.IsWithin(Node) == true;
}
