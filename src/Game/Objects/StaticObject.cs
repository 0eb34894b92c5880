namespace Marrowvale.Game.Objects;

/// <summary>A fixed prop whose parts are saved under its id and reset before every load.</summary>
public class StaticObject : ObjectBase
{
    public override void OnActivate() => RegisterManager.Find<StaticObjectsRegistrator>()?.Register(this);

    public override void OnTearDown() => RegisterManager.Find<StaticObjectsRegistrator>()?.Unregister(this);
}
