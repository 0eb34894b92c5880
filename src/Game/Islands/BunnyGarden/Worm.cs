namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A worm from under a stone, which birds can find for as long as it is there.</summary>
public class Worm : StoneHoleTimer
{
    public override void Init()
    {
        base.Init();
        RegisterManager.Find<WormRegistrator>()?.Register(this.HashKey(), this);
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        SafeRun(() => RegisterManager.Find<WormRegistrator>()?.Unregister(this.HashKey()));
    }
}
