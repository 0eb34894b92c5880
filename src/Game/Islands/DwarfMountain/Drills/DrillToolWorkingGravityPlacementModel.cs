namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Who holds on to the falling drill.</summary>
public class DrillToolWorkingGravityPlacementModelParams(CharacterBase character) : PlacementModelBaseParams
{
    public CharacterBase Character = character;
}

/// <summary>A ground drill that falls upright into place, with a character on its handle.</summary>
public class DrillToolWorkingGravityPlacementModel : StandardGravityPlacementModel
{
    internal const float UprightSeconds = 0.15f;

    private DrillBehaviourModel Tool => (DrillBehaviourModel)m_Parent;

    public override void Construct()
    {
        // The underside is that of a drill lying on its side; now it lands on its tip.
        var bottom = m_Parent.Get<ObjectBottom>()!;
        var lying = bottom.GetOffset(ObjectBottomType.Ground);
        bottom.SetOffset(-Tool.GetDisplacement());
        base.Construct();
        m_Rotation = Vec3.Zero;
        TweenAdaptive.Begin(GetTransform()).LocalRotation(m_Rotation, UprightSeconds).Go();
        Tool.PoseCharacter((m_Parameters as DrillToolWorkingGravityPlacementModelParams)?.Character.Node);
        bottom.SetOffset(lying);
    }

    public override void LateUpdate() => Tool.LevelCharacter();

    public override void FallFinished() => AllTweensFinished();

    public override void Finalization()
    {
        base.Finalization();
        // A character that was taken off during the fall found the drill locked, and could not stop it.
        m_Parent.CreatePlacementModel(
            Tool.IsCharacterSnapped() ? DrillBehaviourModel.DrillIdle : PlacementStates.PostDrag
        );
    }
}
