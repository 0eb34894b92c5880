namespace Tumbocraft.Services.Utils;

/// <summary>A component with one live instance: the last one created, until any of them is destroyed.</summary>
public class InstanceBehaviour<T> : AdvancedBehaviour
    where T : InstanceBehaviour<T>
{
    public static T? Instance;

    public override void OnCreate() => Instance = (T)this;

    public override void OnTearDown() => Instance = null;
}
