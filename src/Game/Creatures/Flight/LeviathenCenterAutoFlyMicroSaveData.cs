namespace Marrowvale.Game.Creatures;

/// <summary>A saved flight: the id of the object that called.</summary>
public class LeviathenCenterAutoFlyMicroSaveData : StateMicroSaveData
{
    public string Caller = "";
}
