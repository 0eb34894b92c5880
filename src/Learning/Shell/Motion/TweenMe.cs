namespace Marrowvale.Learning.Shell.Motion;

/// <summary>The older, plainer panel tween: one effect, with no fade beside it.</summary>
public class TweenMe : PanelTween;
