namespace Marrowvale.Game.Features;

/// <summary>Lists the things that draw vector art as triangles, which costs more than a baked picture.</summary>
public class SvgTest : ObjectTestBase
{
    public override void Do(bool fix)
    {
        var found = 0;
        var examined = 0;
        foreach (var template in TemplateRoots().Where(root => !root.Has<CharacterBase>()))
        {
            examined++;
            if (template.GetAllBelow<MeshView>(includeInactive: true) is [.., var last] views)
            {
                found += views.Length;
                EngineLog.Info($"{found} / {examined} {template.Name}{new string(' ', 22)}{last.Name}");
            }
        }

        Sum($"Svg in dynamic objects test. {found + Stage.FindAll<MeshView>().Length} svg renderers found");
    }
}
