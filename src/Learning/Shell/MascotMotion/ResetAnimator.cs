namespace Marrowvale.Learning.Shell;

/// <summary>The same reset under the name that the home screen knows.</summary>
public sealed class ResetAnimator : ResetAnimatorHandler;
