namespace Marrowvale.Game.Creatures;

/// <summary>What a colour dragon is made of. The lists run in parallel, with a part before those that it holds.</summary>
public class ColorDragonMicroSaveData : StateMicroSaveData
{
    /// <summary>The parts' templates.</summary>
    public string[] Ids = [];

    /// <summary>Where each hangs, from the dragon's root; every part on the way is named "Part".</summary>
    public string[] Paths = [];

    /// <summary>The mark in each part that is laid on its place.</summary>
    public string[] DisplacementName = [];
    public ColorCompositionMicroSaaveData Colors = new();
}
