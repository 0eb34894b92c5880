namespace Tumbocraft.Services.Utils;

/// <summary>The one object of a plain class, made when first asked for.</summary>
public class Singleton<T>
    where T : class, new()
{
    private static T? instance;

    public static T Instance => instance ??= new T();
}
