/*
 * Stores which garment of each kind is worn and how it is coloured, and passes dressing and
 * undressing on to ConstructableClothesManager, while CreateObject turns the set into a thing in
 * the scene.
 */
using Marrowvale.Game.Kits;

namespace Marrowvale.Game.Characters;

/// <summary>A set of garments and their colours, as worn and saved. An id of -1 means none of that kind.</summary>
public class ConstructableClothesMicroSaveData : CharacterClothesMicroSaveDataBase
{
    /// <summary>
    /// The default must be -1, because 0 is the first garment in the catalogue.
    /// </summary>
    public int BodyId = -1;
    public int HandsId = -1;
    public int LegsId = -1;
    public int ScarfId = -1;
    public int ShuesId = -1;
    public int BodyColor;
    public ClothesColoringModel? BodyModel;
    public int HandsColor;
    public ClothesColoringModel? HandsModel;
    public int LegsColor;
    public ClothesColoringModel? LegsModel;
    public int ScarfColor;
    public ClothesColoringModel? ScarfModel;
    public int ShuesColor;
    public ClothesColoringModel? ShoesModel;

    public override void ApplyClothes(CharacterClothes c) => ConstructableClothesManager.Instance.ApplyClothes(c, this);

    public override void RemoveClothes(CharacterClothes c) =>
        ConstructableClothesManager.Instance.RemoveClothes(c, this);

    public override Node? CreateObject(Node destination)
    {
        if (TemplatesManager.Instance.GetTemplate(ClothesGroup.TemplateName) is not { } template)
        {
            return null;
        }

        var group = ObjectInstanceCreator.StaticCreateObject(template, destination.Position, Quat.Identity, 1);
        // The group is handed this very object, not a copy. Hat and face keep their defaults,
        // since a worn set knows nothing of them.
        group.Get<ClothesGroup>()!.SetData(new ClothesGroupMicroSaveData { ConstructableClothes = this });
        return group;
    }
}
