namespace Marrowvale.Game.Scene;

/// <summary>Eases back from a station's close-up, then puts the resting zoomer back.</summary>
public class CameraZoomerOut : CameraZoomer
{
    public override void OnFrame()
    {
        if (SizeHere == m_PrevOrthoSize)
        {
            Island.ChangeZoomer<CameraZoomer>();
        }
        else
        {
            StepTowards(SizeHere);
        }
    }
}
