namespace Marrowvale.Game.Features;

/// <summary>Finds clip players that no driver rests, and driven ones that do not start by themselves.</summary>
public class AnimationTest : ObjectTestBase
{
    public override void Do(bool fix)
    {
        foreach (var player in GetAllComponents<ClipPlayer>())
        {
            var driver =
                player.Get<Tumbocraft.Services.Utils.OptiAnimationBase>()
                ?? (Component?)player.Get<OptiAnimationBase>();
            var path = SceneObjectHelper.GetSceneObjectPath(player.Node);
            WarnIf(driver is null, "Animation dont have opti name = " + path);
            WarnIf(
                driver is OptiMomentFactorAnimation or OptiTwoStateAnimation && !player.PlaysOnActivate,
                "Animation type is not playing automaticaly name = " + path
            );
        }
    }
}
