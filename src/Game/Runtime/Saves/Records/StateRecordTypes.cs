namespace Marrowvale.Game.Runtime;

/// <summary>Knows every state record by its class name. A save can have nothing else created.</summary>
public static class StateRecordTypes
{
    [ProcessWide]
    private static Dictionary<string, Type>? _byName;

    public static Type? Named(string name)
    {
        _byName ??= typeof(StateMicroSaveData)
            .Assembly.GetTypes()
            .Where(type => type.IsAssignableTo(typeof(StateMicroSaveData)))
            .ToDictionary(type => type.Name);
        return _byName.GetValueOrDefault(name);
    }
}
