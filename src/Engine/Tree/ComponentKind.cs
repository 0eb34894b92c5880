using System.Reflection;

namespace Marrowvale.Engine.Tree;

/// <summary>The callbacks that come often enough to be worth skipping. Each is named after its method.</summary>
[Flags]
public enum Callbacks
{
    None = 0,
    OnFirstFrame = 1,
    OnPhysicsStep = 2,
    OnFrame = 4,
    OnLateFrame = 8,
    OnBeforeRender = 16,
    OnAboutToBeDrawn = 32,
    OnBecameVisible = 64,
    OnBecameInvisible = 128,
}

/// <summary>What the engine has found out about one component class, once.</summary>
[ProcessWide]
internal sealed class ComponentKind
{
    private const BindingFlags AnyInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<Type, ComponentKind> Known = [];

    private readonly Type _type;
    private readonly Dictionary<string, MethodInfo[]> _methods = [];

    private ComponentKind(Type type)
    {
        _type = type;
        foreach (var callback in Enum.GetValues<Callbacks>())
        {
            if (MethodsNamed(callback.ToString()).Any(method => method.DeclaringType != typeof(Component)))
            {
                Callbacks |= callback;
            }
        }
        _methods.Clear();
    }

    public Callbacks Callbacks { get; }

    public CopyPlan CopyPlan => field ??= CopyPlan.ForComponent(_type);

    public static ComponentKind Of(Type type) => Known.TryGetValue(type, out var kind) ? kind : Known[type] = new(type);

    public Component Construct() => (Component)Activator.CreateInstance(_type)!;

    /// <summary>The overload that takes the argument, or else the one that takes none.</summary>
    public MethodInfo? FindMethod(string name, object? argument)
    {
        var methods = MethodsNamed(name);
        return Array.Find(
                methods,
                method => method.GetParameters() is [var only] && only.ParameterType.IsInstanceOfType(argument)
            ) ?? Array.Find(methods, method => method.GetParameters() is []);
    }

    private MethodInfo[] MethodsNamed(string name)
    {
        if (!_methods.TryGetValue(name, out var methods))
        {
            var found = new List<MethodInfo>();
            for (var type = _type; type is not null; type = type.BaseType)
            {
                found.AddRange(
                    type.GetMember(name, MemberTypes.Method, AnyInstance | BindingFlags.DeclaredOnly).Cast<MethodInfo>()
                );
            }
            methods = _methods[name] = [.. found];
        }
        return methods;
    }
}
