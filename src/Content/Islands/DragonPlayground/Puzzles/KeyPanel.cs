using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>A panel of glowing keys, as it is being wired to its attractions.</summary>
internal sealed class KeyPanel(Prop panel)
{
    private readonly EnigmaButtonsManager _manager = panel.Add<EnigmaButtonsManager>();

    /// <summary>Makes a key of a part of the panel, which plays a clip of its attraction forward and back.</summary>
    /// <param name="name">The part.</param>
    /// <param name="semitones">The key's note, above the lowest.</param>
    /// <param name="door">The player of the clip.</param>
    public T AddKey<T>(string name, int semitones, ClipPlayer door)
        where T : EnigmaButton, new()
    {
        var key = panel.Part(name).Touchable();
        key.Add(() =>
            new ShiverOnTouch
            {
                Shiver = key.Root.CanPlay(new MotionClip("Press", 0.35f).Scale("Cap", 1, 0.84, 1.06, 1)),
            }
        );
        var button = key.Add(() =>
            new T
            {
                m_Parent = _manager,
                m_NotePitch = MathF.Pow(2, semitones / 12f),
                m_OpenSound = RovidavSounds.HoleOpen,
                m_CloseSound = RovidavSounds.HoleClose,
                m_Glow = key["Glow"].AsMesh(),
                m_Highlight = key["Highlight"].Get<SpriteView>()!,
                m_Particles = key["Sparkle"].Sparkles().Stream(6).Off(),
                m_Animation = key.Add(() => new OptiTwoStateAnimation { m_Animation = door }),
            }
        );
        _manager.m_Buttons = [.. _manager.m_Buttons, button];
        return button;
    }
}
