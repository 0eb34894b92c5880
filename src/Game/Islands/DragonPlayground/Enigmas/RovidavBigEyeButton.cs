/*
 * Sends each listed eye to its hovering anchor once the opening door passes 0.8, and back to its
 * start when closing begins or on a silent switch-off.
 */
namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The key that brings out the big eyes.</summary>
public class RovidavBigEyeButton : PeepingButton
{
    public RovidavBigEyeController[] m_Controller = [];

    protected override float WideEnough => 0.8f;

    protected override void Peep(bool outside)
    {
        foreach (var eye in m_Controller)
        {
            if (outside)
            {
                eye.SetAuto();
            }
            else
            {
                eye.SetStart();
            }
        }
    }
}
