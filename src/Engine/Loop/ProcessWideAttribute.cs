namespace Marrowvale.Engine.Loop;

/// <summary>
/// Marks a cache that belongs to the process and not to one world, so tests leave it alone between worlds: on a static
/// field, that field; on a class, its static fields and all its instances. It must hold no node or component.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class)]
public sealed class ProcessWideAttribute : Attribute;
