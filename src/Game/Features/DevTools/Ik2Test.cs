namespace Marrowvale.Game.Features;

/// <summary>Finds jointed arms that are solved in every frame, and not only when their owner moves them.</summary>
public class Ik2Test : ObjectTestBase
{
    public override void Do(bool fix)
    {
        var arms = GetAllComponents<JointedArm>().ToList();
        foreach (var arm in arms)
        {
            var owner = SceneObjectHelper.GetParent<DynamicObject>(arm.Node)?.Name ?? arm.Name;
            WarnIf(arm.Enabled, "Ik2d found name = " + owner);
            arm.Enabled &= !fix;
        }

        EngineLog.Info($"         ... Ik2D test. {arms.Count} ik2d tested");
    }
}
