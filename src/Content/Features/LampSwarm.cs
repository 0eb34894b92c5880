namespace Marrowvale.Content.Features;

/// <summary>Lets a lamp's moths come and go with its light.</summary>
internal sealed class LampSwarm : Component
{
    public Simple2StatesObject Lamp = null!;
    public RandomZigZagFlyHub Hub = null!;

    private bool? _lit;

    public override void OnActivate() => _lit = null;

    public override void OnFrame()
    {
        if (_lit != Lamp.m_On)
        {
            _lit = Lamp.m_On;
            Hub.Enable(Lamp.m_On, "lamp");
        }
    }
}
