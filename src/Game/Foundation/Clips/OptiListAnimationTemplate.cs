namespace Tumbocraft.Services.Utils;

/// <summary>Carries one clip of a list animation on a template under "Animations/".</summary>
public class OptiListAnimationTemplate : Component
{
    public MotionClip? Clip;
}
