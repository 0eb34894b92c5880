/*
 * Finds sound sources among the node's children and starts or stops them. Effects go through a
 * fixed table from sound name to child name, while voice-overs are children of the "VoiceOver"
 * node, made from a downloaded bundle and looked up by clip name. Most requests first pass
 * Announce, which checks PlaySound and tells the listeners. OnCreate must run before the static
 * Instance or the voice-over lookup is used, and a bundle must be loaded before a voice can be
 * found.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Shell;

/// <summary>Plays the learning screens' effects and spoken prompts by name.</summary>
public sealed class BrindleAudioManager : Component
{
    private const string GetAGrownUp = "get_a_grownup";
    private const string Ollop = "Intro_Ollop_Short";

    // The child that holds each effect's source.
    private static readonly Dictionary<string, string> EffectNodes = new()
    {
        ["buttonclick"] = "ButtonClick",
        ["answer_right"] = "AnswerRight",
        ["answer_wrong"] = "AnswerWrong",
        ["subquestion"] = "Subquestion",
        ["coin_collect"] = "CoinCollect",
        ["highscore_win"] = "HighscoreWin",
        ["PokeSFX"] = "PokeSFX",
        ["commandclick"] = "CommandClick",
        [Ollop] = Ollop,
        ["hittingwall"] = "HittingWall",
        ["loosinglife"] = "LoosingLife",
        ["refreshbutton"] = "RefreshButton",
        ["deletebutton"] = "DeleteButton",
        ["tutorialbutton"] = "TutorialButton",
        ["playbutton"] = "PlayButton",
        ["revive"] = "CompleteRevive",
        ["shop"] = "CompleteShop",
        ["compulsory"] = "CompleteUnlock",
        ["generalError"] = "GeneralError",
        ["textbox"] = "InputKeyboard",
        ["bar"] = "InputMoveBar",
        ["Tutorial_Intro"] = "Tutorial_Intro",
        ["Tutorial_Intro2"] = "Tutorial_Intro2",
        ["WordBalloon"] = "WordBalloon",
        ["Pobble_Video_Game"] = "Pobble_Video_Game",
        ["PobbleImpatient"] = "PobbleImpatient",
        ["Button_pressed"] = "Button_pressed",
    };

    /// <summary>
    /// Null until the first OnCreate, despite the type; DownloadedSoundsAssetbundle relies on it
    /// being set.
    /// </summary>
    public static BrindleAudioManager Instance = null!;
    public static bool IN_UI = true;
    public static bool PlayMusic = true;

    /// <summary>While false, nothing is played or stopped.</summary>
    public static bool PlaySound = true;

    /// <summary>The voice-over that was last asked for is not in the loaded bundle.</summary>
    public static bool SoundNotFound;

    public Template BrindleAudioClip = null!;
    public SoundSource commonSource = null!;

    private Node _voiceOver = null!;

    public event Action<string>? PlaySoundEvent;

    /// <summary>Replaces all voice-overs. Their names are the sound, "_" and the language.</summary>
    public static void DownloadedSoundsAssetbundle(BundleRequest request)
    {
        // Old voices are destroyed at once, before new ones are added, so a lookup by name cannot
        // meet an old child. The loop runs over a snapshot because destroying changes the
        // children.
        Array.ForEach(Instance._voiceOver.ChildrenSnapshot(), old => old.DestroyNow());
        foreach (var clip in request.Clips)
        {
            var voice = Instance.BrindleAudioClip.Spawn(Instance._voiceOver);
            voice.Get<SoundSource>()!.Clip = clip;
            // Voice searches by this name, so the clip's name has to match what InLanguage builds.
            voice.Name = clip.Name;
        }
    }

    public override void OnCreate()
    {
        // An instance that is already there stays; a later manager still sets up its own
        // voice-over node.
        Instance = Instance.OrNull() ?? this;
        _voiceOver = Node["VoiceOver"];
    }

    public void Play(string sound)
    {
        if (Announce(sound))
        {
            // A name missing from the table plays nothing, but the listeners have been told of it
            // already.
            Effect(sound)?.Play();
        }
    }

    /// <summary>Plays a clip, unless the last one is still playing.</summary>
    public void PlayOneTime(SoundClip? clip)
    {
        // A request that comes while the shared source is busy is dropped, not queued.
        if (PlaySound && !commonSource.IsPlaying)
        {
            commonSource.Clip = clip;
            commonSource.Play();
        }
    }

    public void StopOllop()
    {
        if (PlaySound)
        {
            Effect(Ollop)?.Stop();
        }
    }

    public void PlayVoiceOverSound(string sound, string subtopicID, string questionID, string operation, int sublevel)
    {
        // With sound off, Announce returns false and the rest is skipped, so the warning means a
        // missing clip and never a muted one.
        if (Announce(sound) && !Speak(InLanguage(sound)))
        {
            EngineLog.Warning(
                $"failed to find voice audio: {sound}  &&    subtopic id :::  {subtopicID}  &&    question id ::: {questionID}  &&    operation  is ::: {operation}  &&    sublevel is ::: {sublevel}"
            );
        }
    }

    /// <summary>Asks the child to fetch a grown-up.</summary>
    public void PlayVoiceOverSound()
    {
        EngineLog.Info($"Play sound value is :  {PlaySound}");
        if (Announce(GetAGrownUp))
        {
            Speak(InLanguage(GetAGrownUp));
        }
    }

    /// <summary>
    /// Takes the complete clip name, language included, because nothing is appended here, unlike in
    /// PlayVoiceOverSound.
    /// </summary>
    public void PlayVoiceOver(string voiceOverName)
    {
        EngineLog.Info(voiceOverName);
        if (Announce(voiceOverName) && Speak(voiceOverName))
        {
            EngineLog.Info("PlayVoiceOver  " + voiceOverName);
        }
    }

    public void StopVoiceOverSound(string sound)
    {
        // Stopping raises PlaySoundEvent as well, so a listener cannot tell a start from a stop by
        // the event alone.
        if (!Announce(sound))
        {
            return;
        }

        if (Voice(InLanguage(sound)) is { } voice)
        {
            voice.Stop();
        }
        else
        {
            EngineLog.Warning("failed to find voice audio: " + sound);
        }
    }

    public string GetLanguage() => Family.ConvertedLang();

    public SoundSource? GetVideoAudio()
    {
        var source = Node.Find("VideoAudio")?.Get<SoundSource>();
        // Looping follows whether this component is enabled at the moment of the call; without a
        // source nothing is assigned and null is returned.
        source?.Loop = Enabled;
        return source;
    }

    private bool Announce(string sound)
    {
        if (PlaySound)
        {
            PlaySoundEvent?.Invoke(sound);
        }

        // Read again after the listeners have run, so a listener that switches PlaySound off also
        // prevents this sound.
        return PlaySound;
    }

    /// <summary>
    /// For example, "revive" leads to the child "CompleteRevive"; an unknown name, a missing child
    /// or a child without a source gives null.
    /// </summary>
    private SoundSource? Effect(string sound) =>
        EffectNodes.TryGetValue(sound, out var child) ? Node.Find(child)?.Get<SoundSource>() : null;

    private SoundSource? Voice(string name) => _voiceOver.Find(name)?.Get<SoundSource>();

    /// <summary>
    /// With the language "en", "get_a_grownup" becomes "get_a_grownup_en".
    /// </summary>
    private string InLanguage(string sound) => $"{sound}_{GetLanguage()}";

    private bool Speak(string name)
    {
        var voice = Voice(name);
        voice?.Play();
        // Written on success too, which clears an earlier miss. When sound is off this method is
        // not reached, and the flag keeps its last value.
        SoundNotFound = voice == null;
        return !SoundNotFound;
    }
}
