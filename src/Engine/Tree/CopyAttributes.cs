namespace Marrowvale.Engine.Tree;

/// <summary>A non-public field of a component that content sets, and that a copy must therefore get too.</summary>
/// <remarks>On a property, write <c>[field: Authored]</c>.</remarks>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>
/// Run-time state that a copy must not inherit: on a field, that field; on a class, every field that holds one.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class)]
public sealed class TransientAttribute : Attribute;
