namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Changes a mushroom once it has chewed its meal.</summary>
public class RovidavMashroomEatResolve : MouthEaterResolve
{
    private const float ChewingSeconds = 2.5f;

    private int _meals;

    public override void Resolve()
    {
        _meals++;
        StartRoutine(EatMethod());
    }

    /// <summary>Chewing dies with the floor's activity, so it starts again.</summary>
    public override void OnActivate()
    {
        for (var i = 0; i < _meals; i++)
        {
            StartRoutine(EatMethod());
        }
    }

    /// <summary>The food is gone from the save, so what it does must be in it.</summary>
    public override void PreSave()
    {
        StopAllRoutines();
        while (_meals > 0)
        {
            Digest();
        }
    }

    public IEnumerator EatMethod() => Delayed(Digest, ChewingSeconds);

    private void Digest()
    {
        _meals--;
        GetParentObject()?.Run<RovidavMashroom>(mushroom => mushroom.Randomize());
    }
}
