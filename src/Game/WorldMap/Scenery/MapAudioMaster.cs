namespace Marrowvale.Game.WorldMap;

/// <summary>Turns the map's ambience up or down, while its levels are being tuned.</summary>
public class MapAudioMaster : AdvancedBehaviour_Old
{
    private const float Louder = 1.1f;
    private const float Quieter = 0.9f;

    public void Inc()
    {
        RunChilds<AudioZone>(zone => zone.m_VolumeMul *= Louder);
        RunChilds<MultiAudioZone>(zone => zone.m_VolumeMul *= Louder);
    }

    public void Dec() => RunChilds<MultiAudioZone>(zone => zone.m_VolumeMul *= Quieter);
}
