namespace Marrowvale.Learning.Shell.Motion;

/// <summary>Shows and closes the shell's panels. Unlike the question screens' namesake, it grows from 60 %.</summary>
public class TweenPanel : FadingPanelTween;
