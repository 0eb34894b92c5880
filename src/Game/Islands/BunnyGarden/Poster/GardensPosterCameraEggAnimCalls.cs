namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Lets a scene's clip give the egg on the poster its cue.</summary>
public class GardensPosterCameraEggAnimCalls : Component
{
    public GardensPoster m_Poster = null!;

    public void CallAnim(string animName) => m_Poster.GetObject()?.RunChilds<BeeAnimator>(body => body.Play(animName));
}
