using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Marrowvale.Engine.Tree;

/// <summary>
/// Which fields of a class a copy gets, compiled because templates are copied during play. Compiling is slow, so classes
/// share what they inherit.
/// </summary>
[ProcessWide]
internal sealed class CopyPlan
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, CopyPlan> ForComponents = [];
    private static readonly Dictionary<Type, CopyPlan> ForData = [];
    private static readonly MethodInfo CopyValue = typeof(TreeCopier).GetMethod(nameof(TreeCopier.CopyValue))!;

    private readonly CopyPlan? _inherited;
    private readonly Action<object, object, TreeCopier>? _apply;

    private CopyPlan(Type type, List<FieldInfo> fields, CopyPlan? inherited)
    {
        _apply = fields.Count == 0 ? null : Compile(type, fields);
        _inherited = inherited;
    }

    /// <summary>What content can set: public fields and auto-properties, and fields that are marked.</summary>
    public static CopyPlan ForComponent(Type type) => Find(ForComponents, type, typeof(Component), IsAuthored)!;

    /// <summary>Plain data is copied whole, private fields too.</summary>
    public static CopyPlan ForPlainData(Type type) => Find(ForData, type, typeof(Identified), static _ => true)!;

    /// <summary>Whether a value of this type can be taken over as it is.</summary>
    public static bool IsFlat(Type type) =>
        type.IsPrimitive
        || type.IsEnum
        || type.IsPointer
        || type == typeof(string)
        || type.IsAssignableTo(typeof(IShared))
        || (type.IsValueType && type.GetFields(Declared).All(field => IsFlat(field.FieldType)));

    public void Apply(object from, object to, TreeCopier copier)
    {
        _inherited?.Apply(from, to, copier);
        _apply?.Invoke(from, to, copier);
    }

    private static CopyPlan? Find(
        Dictionary<Type, CopyPlan> plans,
        Type? type,
        Type stopAt,
        Predicate<FieldInfo> isCopied
    )
    {
        if (type is null || type == stopAt)
        {
            return null;
        }
        if (!plans.TryGetValue(type, out var plan))
        {
            var fields = type.GetFields(Declared)
                .Where(field => !IsTransient(field) && !IsTransient(field.FieldType) && isCopied(field))
                .ToList();
            var inherited = Find(plans, type.BaseType, stopAt, isCopied);
            plan = fields.Count == 0 && inherited is not null ? inherited : new(type, fields, inherited);
            plans[type] = plan;
        }
        return plan;
    }

    private static bool IsTransient(MemberInfo member) => member.IsDefined(typeof(TransientAttribute), inherit: true);

    private static bool IsAuthored(FieldInfo field) =>
        field.IsPublic
        || field.IsDefined(typeof(AuthoredAttribute))
        || PropertyBackedBy(field) is { GetMethod.IsPublic: true, SetMethod: null or { IsPublic: true } };

    private static PropertyInfo? PropertyBackedBy(FieldInfo field) =>
        field.IsDefined(typeof(CompilerGeneratedAttribute))
        && field.Name.Split('<', '>') is ["", var name, "k__BackingField"]
            ? field.DeclaringType!.GetProperty(name, Declared)
            : null;

    private static Action<object, object, TreeCopier> Compile(Type type, List<FieldInfo> fields)
    {
        var method = new DynamicMethod(
            $"Copy{type.Name}",
            null,
            [typeof(object), typeof(object), typeof(TreeCopier)],
            typeof(CopyPlan).Module,
            skipVisibility: true
        );
        var il = method.GetILGenerator();
        var open = type.IsValueType ? OpCodes.Unbox : OpCodes.Castclass;
        foreach (var field in fields)
        {
            // to.field = flat ? from.field : (T)copier.CopyValue(from.field)
            var flat = IsFlat(field.FieldType);
            il.Emit(OpCodes.Ldarg_1);
            il.Emit(open, type);
            if (!flat)
            {
                il.Emit(OpCodes.Ldarg_2);
            }
            il.Emit(OpCodes.Ldarg_0);
            il.Emit(open, type);
            il.Emit(OpCodes.Ldfld, field);
            if (!flat)
            {
                il.Emit(OpCodes.Box, field.FieldType);
                il.Emit(OpCodes.Call, CopyValue);
                il.Emit(OpCodes.Unbox_Any, field.FieldType);
            }
            il.Emit(OpCodes.Stfld, field);
        }
        il.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, object, TreeCopier>>();
    }
}
