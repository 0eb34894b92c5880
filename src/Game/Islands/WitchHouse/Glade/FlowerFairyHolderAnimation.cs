namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The fairy's flower, which bends after the finger and is open for as long as it is held.</summary>
public class FlowerFairyHolderAnimation : VerletInteractableObject
{
    public OptiTwoStateAnimation m_Animation = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Open();
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);

        // The holder feels for fairies around this node, which the finger may have taken far from the flower.
        Node.Position = m_Controller.GetAtom().Node.Position;
        Close();
    }

    public void Open() => m_Animation.Play(true, fast: false);

    public void Close() => m_Animation.Play(false, fast: false);

    public void SetAnimationEvent(OptiTwoStateAnimationDelegate end) => m_Animation.SetAnimationEndMethod(end);
}
