namespace Marrowvale.Game.Features;

/// <summary>For developers: checks the open scene and all templates, and writes what it finds to the log.</summary>
public class ObjectValidityTests
{
    private List<ObjectTestBase> m_Tests = [];

    public void DoTest()
    {
        m_Tests =
        [
            new SnapperHoldersTest(),
            new TemplatesObjectsTest(),
            new MountsTest(),
            new SnappersTest(),
            new PhysicsTest(),
            new CharacterTest(),
            new InteractablesTest(),
            new AudioControllerTest(),
        ];
        EngineLog.Info("Validation test ...");
        foreach (var test in m_Tests)
        {
            test.Do();
            test.Do(fix: false);
        }
    }

    /// <summary>Repairs the ids of the scene's movable objects.</summary>
    public void RuntimeFix()
    {
        m_Tests = [new DynamicObjectNameTest()];
        EngineLog.Info("Validation ...");
        m_Tests[0].Do(fix: true);
    }

    public void RefreshAllPhysicBodies() => Array.ForEach(Stage.FindAll<PhysicsBody>(), body => body.Refresh());
}

/// <summary>One check of the content. It overrides whichever of the two <c>Do</c>s it needs.</summary>
public class ObjectTestBase
{
    protected const string TemplatesFolder = "Templates";
    private const string Lithuanian = "ąčęėįšųūžĄČĘĖĮŠŲŪŽ";
    private const string Latin = "aceeisuuzACEEISUUZ";

    public virtual void Do() { }

    public virtual void Do(bool fix) { }

    public static string FixName(string name) =>
        string.Concat(name.Select(letter => Lithuanian.IndexOf(letter) is >= 0 and var i ? Latin[i] : letter));

    /// <summary>The paths of the templates below a folder, its own first.</summary>
    public static List<string> GetListing(string folder) =>
        [.. Catalog.Paths<Template>(folder).OrderBy(path => path.Count('/'))];

    /// <summary>Those of the open scene, then those of every template.</summary>
    public static List<T> GetAllComponents<T>()
        where T : class =>
        [.. Stage.FindAll<T>(), .. TemplateRoots().SelectMany(root => root.GetAllBelow<T>(includeInactive: true))];

    protected static IEnumerable<Node> TemplateRoots() =>
        GetListing(TemplatesFolder).Select(path => Catalog.Load<Template>(path)?.Root).OfType<Node>();

    protected static void WarnIf(bool wrong, string message)
    {
        if (wrong)
        {
            EngineLog.Warning(message);
        }
    }

    protected static void Sum(string message) => EngineLog.Info("         ... " + message);
}

/// <summary>Finds holders without parameters or spots.</summary>
public class SnapperHoldersTest : ObjectTestBase
{
    public override void Do()
    {
        foreach (var holder in GetAllComponents<SnapperHolder>())
        {
            WarnIf(holder.m_ParameterObject is null, "Snapper holder dont have parameters name = " + holder.Name);
            WarnIf(
                holder.m_SnapTransforms.Count == 0,
                "Snapper holder dont have snap transforms name = " + holder.Name
            );
            holder.m_SnapTransforms.ForEach(spot =>
                WarnIf(spot == null, "Snapper holder entity is null name = " + holder.Name)
            );
        }
    }
}

/// <summary>What must hold of every saved object: one id, used by no other.</summary>
public class ObjectTest : ObjectTestBase
{
    protected bool m_Fix;
    protected int m_Count;

    private readonly HashSet<string> m_Ids = [];
    private readonly HashSet<string> m_Names = [];

    public override void Do(bool fix) => m_Fix = fix;

    protected void StartAfresh()
    {
        m_Ids.Clear();
        m_Names.Clear();
    }

    protected void Check(ObjectBase thing)
    {
        var id = thing.GetId();
        var path = thing.GetSavePath();
        WarnIf(thing.GetAll<ObjectBase>().Length > 1, $"Object too many on name = {path} / {id}");
        WarnIf(id == "", $"Object name = {id} has no id");
        WarnIf(!m_Ids.Add(id), $"Object id duplicate id = {id} id = {id}");
        var isNamesake = !m_Names.Add(thing.Name);
        WarnIf(isNamesake, $"Object name duplicate name = {path} / {thing.Name}");
        if (isNamesake && m_Fix && !thing.Name.Contains('%'))
        {
            thing.Node.Name += $"%0{m_Count}";
        }

        WarnIf(thing is DynamicObject { m_ParameterObject: null }, $"Dynamic object name = {id} has no parameters");
    }
}

/// <summary>Checks that every template is a sound movable object.</summary>
public class TemplatesObjectsTest : ObjectTest
{
    public override void Do()
    {
        StartAfresh();
        foreach (var path in GetListing(TemplatesFolder))
        {
            if (Catalog.Load<Template>(path) is not { } template)
            {
                EngineLog.Info(path + " skipped");
            }
            else if (template.Get<DynamicObject>() is { } movable)
            {
                Check(movable);
            }
            else
            {
                EngineLog.Warning($"Template name = {path} has no dynamic object");
            }
        }
    }
}

/// <summary>Walks all mounts. It has no rules, and fails only if a template cannot be built.</summary>
public class MountsTest : ObjectTestBase
{
    public override void Do() => GetAllComponents<Mount>();
}

/// <summary>Finds snappers without parameters.</summary>
public class SnappersTest : ObjectTestBase
{
    public override void Do() =>
        GetAllComponents<Snapper>()
            .ForEach(snapper =>
                WarnIf(snapper.m_ParameterObject is null, "Snapper don have parameters name = " + snapper.Name)
            );
}

/// <summary>Finds capsules that lack an end.</summary>
public class PhysicsTest : ObjectTestBase
{
    public override void Do() =>
        GetAllComponents<PhysicsCapsule>()
            .ForEach(body =>
                WarnIf(body.m_AObject == null || body.m_BObject == null, "Physics capsule a or b == null" + body.Name)
            );
}

/// <summary>Finds characters that lack parameters, voices or parts.</summary>
public class CharacterTest : ObjectTestBase
{
    public override void Do()
    {
        foreach (var character in GetAllComponents<CharacterBase>())
        {
            WarnIf(character.Parameters is null, "Character base test : parameters == null");
            CheckVoice(character.Parameters ?? new(), character.Name);
            WarnIf(
                character.CanObjctBeDragedInGui() && !character.Node.Has<ObjectDragger>(),
                "Character dragger == null " + character.Name
            );
            WarnIf(
                character.Get<CharacterScelet>() is { } skeleton && skeleton.m_Top == null,
                character.Name + " has no top in scelet"
            );
        }
    }

    private static void CheckVoice(DataCharacterBase data, string name)
    {
        foreach (var takes in data.m_EmotionSound)
        {
            WarnIf(takes is null, "Character base test emotion sound == null " + name);
            takes?.m_Sounds.ForEach(take =>
                WarnIf(take is null, "Character base test emotion sound entity == null " + name)
            );
        }

        Array.ForEach(
            data.m_EmotionSoundNames,
            names => WarnIf(names is null, "Character base test  emotion sound names == null " + name)
        );
    }
}

/// <summary>Finds parts that belong to no object, and whose state is therefore never saved.</summary>
public class InteractablesTest : ObjectTestBase
{
    public override void Do()
    {
        foreach (var part in Stage.FindAll<InteractableObject>())
        {
            var path = part.GetPathToParentObjectIncludingThis(addObjectId: true);
            WarnIf(
                !path.StartsWith('('),
                $"Interactable object on {SceneObjectHelper.GetSceneObjectPath(part.Node)}   {part.Name} has no object base"
            );
        }
    }
}

/// <summary>Lists the sounds that are in the scene.</summary>
public class AudioControllerTest : ObjectTestBase
{
    public override void Do() =>
        Array.ForEach(
            Stage.FindAll<AudioController>(),
            sound => EngineLog.Warning("Audio controller found " + sound.Name)
        );
}

/// <summary>Finds movable objects whose ids have foreign letters or no suffix, and can rename them.</summary>
public class DynamicObjectNameTest : ObjectTestBase
{
    public override void Do(bool fix)
    {
        var things = Stage.FindAll<DynamicObject>();
        foreach (var thing in things)
        {
            var id = FixName(thing.GetId());
            id = id.Contains('%') ? id : RegistratorNamesAndIds.GenerateId(id);
            if (id == thing.GetId())
            {
                continue;
            }

            EngineLog.Info($"Name fix {thing.GetId()} to {id}");
            if (fix)
            {
                thing.SetId(id);
            }
        }

        Sum($"Dynamic objects name test. {things.Length} transforms in scene tested");
    }
}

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

/// <summary>Checks the ids of the scene's objects, and can set namesakes apart.</summary>
public class SceneObjectsTest : ObjectTest
{
    public override void Do(bool fix)
    {
        base.Do(fix);
        StartAfresh();
        m_Count = 0;
        var things = Stage.FindAll<ObjectBase>();
        Array.ForEach(things, Check);
        Sum($"Scene objects test. {things.Length} objects in scene tested");
    }
}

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
