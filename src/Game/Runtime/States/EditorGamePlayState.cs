namespace Marrowvale.Game.Runtime;

/// <summary>Authoring: plays the scene that is already open, and neither loads nor saves.</summary>
public class EditorGamePlayState : GamePlayState
{
    public EditorGamePlayState(string worldName)
        : base(worldName) { }

    public EditorGamePlayState(string worldName, int floor, float side)
        : base(worldName, floor, side, false) { }

    public override void Start() { }

    public override void Update() { }

    public override void OnMap() { }

    public override void AutoSave() { }
}
