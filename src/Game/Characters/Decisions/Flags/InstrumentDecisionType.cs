namespace Marrowvale.Game.Characters;

/// <summary>Only instruments of one kind play in step.</summary>
public enum InstrumentMusicType
{
    MedievalOrchestra = 0,
    SingleFlute = 1,
    RockBand = 2,
}

/// <summary>The character plays the instrument on its body.</summary>
public class InstrumentDecisionType : BoolDecisionType
{
    public InstrumentMusicType m_MusicType;

    public InstrumentMusicType GetMusicType() => m_MusicType;

    public override void SetOn(bool e)
    {
        base.SetOn(e);
        RefreshThroughCentral();
    }

    public void SetOn(bool e, InstrumentMusicType musicType)
    {
        m_MusicType = musicType;
        SetOn(e);
    }

    public void RefreshIfItsOn()
    {
        if (m_On)
        {
            SetOn(false);
            SetOn(true);
        }
    }
}
