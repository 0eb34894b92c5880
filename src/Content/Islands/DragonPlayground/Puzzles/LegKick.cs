namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>Makes a rope that is let go of swing out, most at its end.</summary>
internal sealed class LegKick : InteractableObject
{
    /// <summary>How far the end moves in the first step: to the left, where there is room in the niche.</summary>
    private const float Push = 0.04f;

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        var atoms = Get<VerletController>()!.m_System.GetAllBelow<VerletAtom>();
        for (var i = 1; i < atoms.Length; i++)
        {
            atoms[i].Position += Vec2.Left * (Push * i / (atoms.Length - 1));
        }
    }
}
