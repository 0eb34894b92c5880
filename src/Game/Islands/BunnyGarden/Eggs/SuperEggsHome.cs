namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A place where one super egg can rest, and the track by which it hops in.</summary>
public class SuperEggsHome : AutomaticsGardensTrack
{
    /// <summary>Whether the egg is mirrored as it hops in.</summary>
    public bool m_OnMoveFlip;

    /// <summary>Whether it is mirrored while it rests.</summary>
    public bool m_OnEndFlip;

    /// <summary>The egg that is on its way here, or rests here.</summary>
    protected SuperEggBehaviourModel? m_RegisteredModel;

    protected bool IsEggComing => m_RegisteredModel != null && m_RegisteredModel.GetCurModelType() == AnimalStates.Home;

    public virtual bool IsHomeEmpty() => m_RegisteredModel == null;

    public virtual void OnHomeTrackStart() { }

    public virtual void OnHomeIn() => m_RegisteredModel.OrNull()?.Run<SuperEggEmotions>(face => face.StopEmotions());

    public virtual SuperEgg? GetEgg() => GetAllBelow<SuperEgg>().LastOrDefault();

    public void RegisterEgg(SuperEggBehaviourModel model) => m_RegisteredModel = model;

    /// <summary>Frees the home, unless another egg has claimed it since.</summary>
    public void UnregisterEgg(SuperEggBehaviourModel model)
    {
        if (m_RegisteredModel == model)
        {
            m_RegisteredModel = null;
        }
    }

    public bool GetMoveFlip() => m_OnMoveFlip;

    public bool GetEndFlip() => m_OnEndFlip;
}
