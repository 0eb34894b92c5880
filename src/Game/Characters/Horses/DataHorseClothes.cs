namespace Marrowvale.Game.Characters;

/// <summary>Where the three parts of a set of clothes sit on the bones of one kind of horse.</summary>
public class HorseClothesParameters
{
    public string m_HorseName = "";
    public TransformStruct m_HeadTransform = new();
    public TransformStruct m_NeckTransform = new();
    public TransformStruct m_BodyTransform = new();
}

/// <summary>How a set of horse clothes fits each horse.</summary>
public class DataHorseClothes : DataSnapper
{
    public List<HorseClothesParameters> m_ClothesData = [];

    public HorseClothesParameters GetParameter(string name) =>
        m_ClothesData.Find(fit => fit.m_HorseName == name) ?? new HorseClothesParameters();

    public void SetParameter(HorseClothesParameters prm)
    {
        var index = m_ClothesData.FindIndex(fit => fit.m_HorseName == prm.m_HorseName);
        if (index < 0)
        {
            m_ClothesData.Add(prm);
            Log.Info("add " + prm.m_HorseName);
        }
        else
        {
            m_ClothesData[index] = prm;
            Log.Info("set " + prm.m_HorseName);
        }
    }

    /// <summary>Keeps the parts' present poses as the fit for a horse.</summary>
    public void Save(string name, Node head, Node neck, Node body) =>
        SetParameter(
            new()
            {
                m_HorseName = name,
                m_HeadTransform = new(head),
                m_NeckTransform = new(neck),
                m_BodyTransform = new(body),
            }
        );
}
