namespace Marrowvale.Game.Objects;

/// <summary>What a liquid is beyond its colour, such as a potion's spell. A subclass's name and public fields are saved.</summary>
public class LiquidParameters
{
    private const int PlainLiquid = -9;

    [ProcessWide]
    private static Dictionary<string, Type>? _kinds;

    public virtual LiquidParameters GetCopy() => this;

    public virtual int GetLiquidType() => PlainLiquid;

    /// <summary>Reads saved contents. A name that is not one of the game's liquids gives none.</summary>
    public static LiquidParameters? Read(string kind, string json)
    {
        _kinds ??= typeof(LiquidParameters)
            .Assembly.GetTypes()
            .Where(type => type.IsAssignableTo(typeof(LiquidParameters)))
            .ToDictionary(type => type.Name);
        return json.Length > 0 && _kinds.TryGetValue(kind, out var known)
            ? (LiquidParameters)RecordJson.Read(json, known)
            : null;
    }
}

/// <summary>Sits beside a container and hears what kind of liquid it has been given.</summary>
public class LiquidContainerParameterHandler : AdvancedBehaviour_Old
{
    public virtual void ProcessLiquidParameters(LiquidParameters? parameters) { }
}
