namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A can for one kind of trash, which lights its lamp for the right kind and refuses any other.</summary>
public class RaftTrashCan : TrashCan
{
    public const string Hint = "TrashDynamic";
    private const float PraiseDelay = 1;

    public TrashType m_TrashType;
    public int m_Index;
    public RaftTablo m_Tablo = null!;
    public RaftEmotions m_Emotions = null!;

    public override void Snap(Snapper snapper)
    {
        if (snapper.Get<DynamicObject>()?.m_TrashType != m_TrashType)
        {
            Node.PlaySound(VikingSounds.Error);
            m_Emotions.TrashAdded(false);
            return;
        }

        base.Snap(snapper);
        m_Tablo.EnableLight(m_Index, on: true, silent: false);
        HintsManager.Instance.OrNull()?.FinalizeKey(Hint);
        StartRoutine(DelayedMethod(() => m_Emotions.TrashAdded(true), PraiseDelay));
    }
}
