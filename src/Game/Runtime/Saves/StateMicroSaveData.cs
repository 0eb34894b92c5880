namespace Marrowvale.Game.Runtime;

/// <summary>What one component saves of itself. A subclass's name and public fields are the save format.</summary>
public class StateMicroSaveData;

/// <summary>A saved switch.</summary>
public class BoolMicroSaveData : StateMicroSaveData
{
    public bool ValueB;
}

/// <summary>A saved colour.</summary>
public class ColorMicroSaveData : StateMicroSaveData
{
    public Rgba ValueC;
}

/// <summary>Two saved whole numbers.</summary>
public class DoubleIntMicroSaveData : StateMicroSaveData
{
    public int Value1;
    public int Value2;
}

/// <summary>A saved amount.</summary>
public class FloatMicroSaveData : StateMicroSaveData
{
    public float ValueF;
}

/// <summary>A saved whole number.</summary>
public class IntMicroSaveData : StateMicroSaveData
{
    public int ValueI;
}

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

/// <summary>A saved text.</summary>
public class StringMicroSaveData : StateMicroSaveData
{
    public string ValueS = "";
}

/// <summary>A saved unsigned number, often a packed colour.</summary>
public class UIntMicroSaveData : StateMicroSaveData
{
    public uint ValueUI;
}

/// <summary>A saved vector, not rounded.</summary>
public class Vector3MicroSaveData : StateMicroSaveData
{
    public Vec3 ValueV;

    public Vector3MicroSaveData() { }

    public Vector3MicroSaveData(float x, float y, float z) => ValueV = new Vec3(x, y, z);
}
