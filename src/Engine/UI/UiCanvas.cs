namespace Marrowvale.Engine.UI;

/// <summary>
/// The root of a screen's UI: it covers the screen and scales what is on it. Inside another canvas it only gives a
/// branch its own sorting order or switches its touches.
/// </summary>
public sealed class UiCanvas : Component
{
    [Authored]
    private Vec2 _referenceSize = Screen.Size;

    [Authored]
    private float _match;

    /// <summary>Higher orders lie on top. Of equal ones, the canvas made later does.</summary>
    public int SortingOrder { get; set; }

    /// <summary>Makes a canvas inside another use its own order, free of the masks above it.</summary>
    public bool OverridesSorting { get; set; }

    public bool TakesTouches { get; set; } = true;

    /// <summary>Hides the touches that begin on this canvas's elements from <see cref="Touches.All"/>.</summary>
    public bool SwallowsTouches { get; set; }

    /// <summary>If set, the canvas shows only while this camera runs.</summary>
    public Camera? Camera { get; set; }

    /// <summary>The screen size that the content was laid out for.</summary>
    public Vec2 ReferenceSize
    {
        get => _referenceSize;
        set
        {
            _referenceSize = value;
            CoverScreen();
        }
    }

    /// <summary>Whether the reference's width (0) or its height (1) is made to fit the screen, or a blend.</summary>
    public float Match
    {
        get => _match;
        set
        {
            _match = value;
            CoverScreen();
        }
    }

    public UiCanvas Root => Node.Parent?.GetAbove<UiCanvas>(includeInactive: true)?.Root ?? this;

    /// <summary>Screen pixels for one unit of the canvas.</summary>
    public float ScaleFactor =>
        IsRoot
            ? MathF.Pow(Screen.Width / _referenceSize.X, 1 - _match)
                * MathF.Pow(Screen.Height / _referenceSize.Y, _match)
            : Root.ScaleFactor;

    internal bool IsRoot => ReferenceEquals(Root, this);

    /// <summary>Whether it is drawn and hit by its own order, not as a part of the canvas above.</summary>
    internal bool IsLayer => OverridesSorting || IsRoot;

    internal bool IsShown => IsRunning && (Camera == null || Camera.IsRunning) && (IsRoot || Root.IsShown);

    public override void OnCreate() => CoverScreen();

    public override void OnActivate() => UiSystem.Canvases.Add(this);

    public override void OnDeactivate() => UiSystem.Canvases.Remove(this);

    internal void CoverScreen()
    {
        // A template does not know yet whether its copies will be roots.
        if (!IsRoot || !Node.IsActive)
        {
            return;
        }

        var rect = Node.UiRect;
        var scale = Vec3.One * ScaleFactor;
        if (Node.LocalScale != scale || rect.Size != Screen.Size / scale.X || Node.Position.XY != Screen.Center)
        {
            rect.Size = Screen.Size / scale.X;
            Node.LocalScale = scale;
            Node.Position = Screen.Center;
        }
    }
}
