/*
 * Keeps a string with two indices into it, the caret and the selection's other end, and draws both
 * around the text that the label lays out. Setting Text shortens the value, stores it, collapses
 * the selection and refreshes the label before Changed is raised. UiEventSystem.Selected decides
 * who has the keyboard, so focus can go without a call here; OnLateFrame notices that and ends the
 * edit through Unfocus. The scroll offset shifts the drawing and is taken off again when a pointer
 * position becomes a caret index.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Marrowvale.Engine.UI.Inputs;

/// <summary>A box to type in, with a caret, a selection, a placeholder and masking for passwords.</summary>
public partial class UiInputField : UiControl, IDragListener
{
    private const char MaskCharacter = '•';
    private const float CaretWidth = 4;
    private const float BlinkSeconds = 1.1f;

    private readonly List<Rect> _selectionBoxes = [];

    [Authored]
    private string _text = "";

    [Authored]
    private bool _masked;

    private int _caret;
    /// <summary>
    /// The end that stays put while a selection grows. It may lie before or after the caret.
    /// </summary>
    private int _selectionStart;
    private float _caretMovedAt;
    private bool _isEditing;
    private Vec2 _scroll;

    /// <summary>Shows the text, or its mask.</summary>
    public UiLabel Label { get; set; } = null!;

    /// <summary>Shows while the field is empty.</summary>
    public UiLabel? Placeholder { get; set; }

    public Rgba SelectionColour { get; set; } = new(0.3f, 0.6f, 0.8f, 0.35f);

    /// <summary>The most characters that it holds; 0 is no limit.</summary>
    public int CharacterLimit { get; set; }

    public bool DigitsOnly { get; set; }

    public bool Multiline { get; set; }

    /// <summary>A change from code raises <see cref="Changed"/> just as typing does.</summary>
    [AllowNull]
    public string Text
    {
        get => _text;
        set
        {
            var text = Shortened(value ?? "", CharacterLimit > 0 ? CharacterLimit : int.MaxValue);
            // Setting the same text again keeps the caret but drops the selection; new text puts
            // the caret at its end.
            Change(text, text == _text ? _caret : text.Length);
        }
    }

    /// <summary>Shows dots in place of the text, and keeps it off the clipboard.</summary>
    public bool Masked
    {
        get => _masked;
        set
        {
            _masked = value;
            Show();
        }
    }

    public bool IsFocused => UiEventSystem.Selected == Node && IsUsable;

    public Signal<string> Changed { get; } = new();

    /// <summary>The field lost the keyboard, in whatever way.</summary>
    public Signal<string> EditEnded { get; } = new();

    /// <summary>Enter was pressed.</summary>
    public Signal<string> Submitted { get; } = new();

    /// <summary>
    /// Puts the two ends in order: caret 2 with selection start 5 gives (2, 3).
    /// </summary>
    private (int Start, int Length) Selection =>
        (Math.Min(_caret, _selectionStart), Math.Abs(_caret - _selectionStart));

    /// <summary>Takes the keyboard, with all the text selected.</summary>
    public void Focus()
    {
        UiEventSystem.Selected = Node;
        SelectAll();
    }

    public void Unfocus()
    {
        // Another control may hold the keyboard by now, and clearing Selected would take it away.
        if (UiEventSystem.Selected == Node)
        {
            UiEventSystem.Selected = null;
        }

        if (_isEditing)
        {
            // Cleared before the signal, so a handler that calls Unfocus again raises no second
            // EditEnded.
            _isEditing = false;
            EditEnded.Raise(_text);
        }
    }

    public override void OnActivate()
    {
        Label.Editor = this;
        Label.RichText = false;
        Label.BestFit = false;
        Label.Wraps = Multiline;
        Show();
    }

    public override void OnDeactivate()
    {
        base.OnDeactivate();
        Unfocus();
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (IsUsable)
        {
            var caret = CaretAt(pointer.Position);
            UiEventSystem.Selected = Node;
            MoveCaret(caret, selecting: Keyboard.IsHeld(Key.Shift));
        }
    }

    public void OnDrag(PointerEvent pointer) => MoveCaret(CaretAt(pointer.Position), selecting: true);

    public override void OnLateFrame()
    {
        if (!IsFocused)
        {
            Unfocus();
            _scroll = Vec2.Zero;
            return;
        }

        _isEditing = true;
        KeepCaretInView();
    }

    internal void DrawText(Painter painter, in Matrix4x4 matrix, Rgba colour)
    {
        var layout = Label.Layout;
        // The scroll is the left factor, so it counts in the label's own units before the matrix
        // applies. The clip takes the unscrolled matrix and stays put.
        var scrolled = Matrix4x4.CreateTranslation(_scroll.X, _scroll.Y, 0) * matrix;
        painter.PushClip(Label.Rect.Area.Grown(CaretWidth), matrix);
        layout.GetBoxes(Selection.Start, IsFocused ? Selection.Length : 0, _selectionBoxes);
        foreach (var box in _selectionBoxes)
        {
            painter.DrawQuad(null, box, default, scrolled, SelectionColour.WithAlpha(SelectionColour.A * colour.A));
        }

        layout.Draw(painter, scrolled, colour);
        // Lit for the first 0.55 of each 1.1 seconds since the last move, so a moved caret shows
        // at once.
        if (IsFocused && (Clock.RealTime - _caretMovedAt) % BlinkSeconds < BlinkSeconds / 2)
        {
            var caret = layout.CaretBox(_caret);
            painter.DrawQuad(
                null,
                Rect.FromCenter(caret.Center, new(CaretWidth, caret.Height)),
                default,
                scrolled,
                colour
            );
        }

        painter.PopClip();
    }

    /// <summary>
    /// Keeps surrogate pairs whole: for a letter and an emoji (three chars) cut to 2, text[2] is
    /// the low half, so only the letter stays.
    /// </summary>
    private static string Shortened(string text, int length) =>
        text.Length <= length ? text : text[..(length > 0 && char.IsLowSurrogate(text[length]) ? length - 1 : length)];

    private int CaretAt(Vec2 screenPoint) => Label.Layout.CaretAt(Label.Rect.ToLocal(screenPoint) - _scroll);

    private void SelectAll()
    {
        _selectionStart = 0;
        _caret = _text.Length;
    }

    private void MoveCaret(int to, bool selecting)
    {
        _caret = Math.Clamp(to, 0, _text.Length);
        _selectionStart = selecting ? _selectionStart : _caret;
        _caretMovedAt = Clock.RealTime;
    }

    private void Change(string text, int caret)
    {
        var changed = text != _text;
        _text = text;
        // Comes after the assignment because MoveCaret clamps to the new text's length.
        MoveCaret(caret, selecting: false);
        Show();
        if (changed)
        {
            Changed.Raise(text);
        }
    }

    private void Show()
    {
        // One mask character for each char keeps caret indices the same in the text and the
        // label's layout.
        Label?.Text = _masked ? new string(MaskCharacter, _text.Length) : _text;
        Placeholder?.Enabled = _text == "";
    }

    private void KeepCaretInView()
    {
        var window = Label.Rect.Area;
        var caret = Label.Layout.CaretBox(_caret);
        // The union with the window leaves a text that fits inside it no room to scroll.
        var text = Label.Layout.Bounds.Union(window);

        // First no further than the text reaches, then far enough for the caret.
        _scroll = Vec2.Min(Vec2.Max(_scroll, window.Max - text.Max), window.Min - text.Min);
        // With a window from 0 to 100 and a caret box from 200 to 204, a scroll of 0 becomes -104,
        // which brings the caret's right edge to 100.
        _scroll = Vec2.Min(Vec2.Max(_scroll, window.Min - caret.Min), window.Max - caret.Max);
        _scroll.Y = Multiline ? _scroll.Y : 0;
    }
}
