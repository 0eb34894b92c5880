namespace Marrowvale.Game.Characters;

public enum CharacterSize
{
    Small = 0,
    Normal = 1,
    Big = 2,
}

/// <summary>Marks an object as somebody: a person or animal that lives either in the world or in the tray.</summary>
public partial class CharacterBase : ObjectToGUIBase
{
    private static readonly DataCharacterBase Defaults = new();

    public DataCharacterBase? Parameters => GetConvertedParameters<DataCharacterBase>();

    public CharacterSize GetCharacterSizeType() => CharacterSize.Normal;

    public override void ResetState()
    {
        base.ResetState();
        m_InGui = false;
    }

    public override float GetSelectionWidth() => (Parameters ?? Defaults).m_WidthInGUI;

    public override Vec3 GetSelectionScale(bool drag)
    {
        if (Parameters is null)
        {
            Log.Error("HIDDEN. CharacterBase params == null", "Target", Name);
        }

        var zoom = drag && CameraControll.Instance != null ? CameraControll.Instance.GetOrthoFinalScale() : 1;
        return Vec3.One * ((Parameters?.m_ScaleInGUI ?? 1) / zoom);
    }

    public override Vec3 GetSelectionCenter() =>
        (Parameters ?? Defaults).m_PositionInGUICorrection
        - (Get<ObjectBottom>()?.GetOffset(ObjectBottomType.Body) ?? Vec3.Zero) * GetSelectionScale(drag: false);

    public override Vec3 GetSelectionRotation() => Get<DynamicObject>()?.GetIdleRotation() ?? Vec3.Zero;

    public override bool CanObjctBeDragedInGui() => true;
}
