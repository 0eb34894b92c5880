using System.Reflection;

namespace Marrowvale.Content.Building;

/// <summary>A toy that has no method of its own, as one of a family made from a table.</summary>
internal sealed record ToyRecipe(string Name, Func<Toy> Build);

/// <summary>
/// Marks a static class of toys. Each public method without parameters that returns a <see cref="Toy"/> becomes a
/// template of the method's name; one that returns <see cref="ToyRecipe"/>s, a template for each.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
internal sealed class ToyBoxAttribute : Attribute;

/// <summary>Makes every toy a template that any island can load, since any toy may arrive by ship.</summary>
internal static class Toys
{
    private static readonly Dictionary<string, string> Paths = [];

    public static IEnumerable<string> Names => Paths.Keys;

    /// <summary>Registers the toys of every <see cref="ToyBoxAttribute"/> class of an assembly.</summary>
    public static void Install(Assembly assembly)
    {
        var toys = assembly
            .GetTypes()
            .Where(type => type.IsDefined(typeof(ToyBoxAttribute)))
            .SelectMany(box => RecipesOf(box).Select(recipe => (Box: box.Name, Recipe: recipe)));
        foreach (var namesakes in toys.GroupBy(toy => toy.Recipe.Name))
        {
            if (namesakes.ToList() is not [var (box, recipe)])
            {
                throw new ContentException(
                    $"{string.Join(" and ", namesakes.Select(toy => toy.Box))} each have a toy named {namesakes.Key}."
                );
            }
            Add(recipe.Name, recipe.Build, box);
        }
    }

    public static void Add(string name, Func<Toy> build, string folder = "Toys") =>
        Catalog.AddTemplate(Paths[name] = $"Templates/{folder}/{name}", () => build().Finish());

    /// <summary>The name of the template that a toy's method stands for.</summary>
    public static string NameOf(Func<Toy> toy) =>
        toy.Method.DeclaringType!.IsDefined(typeof(ToyBoxAttribute)) && toy.Method.IsPublic
            ? toy.Method.Name
            : throw new ContentException($"{toy.Method.Name} must be a public method of a [ToyBox] class.");

    /// <summary>A toy's template, for a component that makes copies of it.</summary>
    public static Template Template(Func<Toy> toy) => Template(NameOf(toy));

    /// <inheritdoc cref="Template(Func{Toy})"/>
    public static Template Template(string name) =>
        Paths.TryGetValue(name, out var path)
            ? Catalog.Load<Template>(path)!
            : throw new ContentException($"There is no toy named {name}. Is its class marked [ToyBox]?");

    private static IEnumerable<ToyRecipe> RecipesOf(Type box) =>
        box.GetMethods(BindingFlags.Public | BindingFlags.Static)
            .Where(method => method is { IsSpecialName: false, IsGenericMethod: false } && method.GetParameters() is [])
            .SelectMany(method =>
                method.ReturnType.IsAssignableTo(typeof(Toy))
                    ? [new ToyRecipe(method.Name, method.CreateDelegate<Func<Toy>>())]
                : method.ReturnType.IsAssignableTo(typeof(IEnumerable<ToyRecipe>))
                    ? method.CreateDelegate<Func<IEnumerable<ToyRecipe>>>()()
                : []
            );
}
