namespace Marrowvale.Game.Foundation;

/// <summary>Keeps costly parts, such as ropes, in play only while the picture on this node is on screen.</summary>
public class EnableOnVisible : KeyedRoutineBehaviourOld
{
    private const float SettlingSeconds = 1;

    public List<Node> m_Object = [];

    /// <summary>The parts first get a moment in play whether seen or not, to set themselves up.</summary>
    public bool m_PreInitialization;

    private bool m_Visible;
    private bool m_Initialization;

    public override void OnActivate()
    {
        base.OnActivate();
        SetVisible(m_PreInitialization);
        if (m_PreInitialization)
        {
            m_Initialization = true;
            StartRoutine("initialization", DelayedMethod(EndInitialization, SettlingSeconds));
        }
    }

    public override void OnBecameVisible() => OnShown();

    public override void OnBecameInvisible() => OnHidden();

    public void OnShown() => SetVisible(true);

    public void OnHidden() => SetVisible(false);

    public bool IsVisible() => m_Visible;

    /// <summary>Authoring: lists the line strips of the object that this belongs to.</summary>
    public void AutoLineFound() =>
        m_Object = [
            .. InteractableObject
                .StaticGetParentObject(Node)!
                .GetAllBelow<ColorDragonAdvancedLineOnTransforms>()
                .Select(line => line.Node),
        ];

    private void EndInitialization()
    {
        m_Initialization = false;
        SetVisible(m_Visible);
    }

    private void SetVisible(bool visible)
    {
        m_Visible = visible;
        if (!m_Initialization)
        {
            m_Object.ForEach(part => part.SetActive(visible));
        }
    }
}
