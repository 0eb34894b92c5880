namespace Marrowvale.Game.Props;

/// <summary>The hiding place under a box, whose guest stands up for good once the box is lifted.</summary>
public class UnderBoxHiderCharacterSnapperHolder : HiddenBushSnapperHolderAnimation
{
    /// <summary>The key by which the box finds it.</summary>
    public string m_ObjectKey = "";

    public override void Init()
    {
        base.Init();
        RegisterManager.Find<SpecificKeyRegistrator>()?.Register(m_ObjectKey, this);
    }

    public override StateMicroSaveData? GetState() => new BoolMicroSaveData { ValueB = m_Stand };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is BoolMicroSaveData saved)
        {
            m_Stand = saved.ValueB;
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        SetStand(m_Stand, silent: true);
    }
}
