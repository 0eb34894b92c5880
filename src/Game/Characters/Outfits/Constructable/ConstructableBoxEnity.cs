namespace Marrowvale.Game.Characters;

/// <summary>The clothes in a gift box that has not been opened.</summary>
public class ConstructableBoxMicroSaveData : CharacterClothesMicroSaveDataBase
{
    public ClothesGroupMicroSaveData Clothes = new();
}

/// <summary>The contents of the clothes kit's gift box: one set of clothes, which grows out of it and drops.</summary>
public class ConstructableBoxEnity : GiftBoxEntity
{
    public ConstructableBoxMicroSaveData m_Data = new();

    public void SetData(ConstructableBoxMicroSaveData d) => m_Data = d;

    public override StateMicroSaveData GetState() => m_Data;

    public override void ApplyState(StateMicroSaveData data) =>
        m_Data = data as ConstructableBoxMicroSaveData ?? m_Data;

    public override Node[] Unpack(Node parent)
    {
        var set = TakeOut(TemplatesManager.Instance.GetTemplate(m_MainObject)!, parent);
        set.Get<ClothesGroup>()!.SetData(m_Data.Clothes);
        return [Drop(set)];
    }
}
