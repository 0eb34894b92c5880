namespace Marrowvale.Game.Characters;

/// <summary>The letters that drift up from a sleeper.</summary>
public class CharacterZzz : ParticlesController
{
    public override void Init()
    {
        base.Init();
        Enable(false, silent: true);
    }

    public override void ResetState()
    {
        base.ResetState();
        Enable(false, silent: true);
    }
}
