namespace Quorvan;

/// <summary>
/// Plays a cutscene. Its timeline says when each line begins; a line is typed out, and then the timeline waits at its end for a tap.
/// Whoever shows a story creates its layout, waits for <see cref="CoInit"/> and calls <see cref="Play"/>.
/// </summary>
public sealed class Story : Component
{
    /// <summary>Letters a second.</summary>
    public const float TYPING_SPEED = 30;

    /// <summary>A line waits this long before its clip's end, where it still shows.</summary>
    public const float END_SPACE = 0.05f;

    private const string NoSprite = "_";

    [Bind(From.Self)] private readonly Timeline Director = null!;
    [Bind] private readonly Node LineBG = null!;
    [Bind] private readonly Text LineText = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Node Circle = null!;
    [Bind] private readonly Image CharacterImage = null!;
    [Bind] private readonly Node TextTypingEnd = null!;
    [Bind] private readonly Text? CenterText = null;
    [Bind] private readonly Text TitleText = null!;
    [Bind] private readonly Button PassButton = null!;
    [Bind] private readonly Button SkipButton = null!;

    private readonly List<StoryLineData> CenterDataList = [];
    private readonly List<StoryLineData> LineDataList = [];
    private readonly Dictionary<string, Sprite?> CharacterSprites = [];

    private float CurrentTime;
    private float Duration;
    private float noPassTime;
    private bool IsTypingEnd = true;
    private bool IsPause;
    private bool IsCenterText;

    /// <summary>Where the running line will wait; null once that moment is reached.</summary>
    public float? ClipEndTime { get; private set; }

    public bool IsStarted => Director.Time > 0;

    /// <summary>A story that has played to its end rewinds.</summary>
    public bool IsEnded => Director.Time == 0;

    /// <summary>In the scene where stories are tried out.</summary>
    public bool IsDev => Node.Scene.Name == "StoryDev";

    private bool Passable => CurrentTime >= noPassTime;
    private Text TypedText => IsCenterText ? CenterText! : LineText;

    public IEnumerator<Wait> CoInit(StoryData story)
    {
        Init(story, DataTable.I.GetStoryLineDataList());
        foreach (var line in LineDataList.Where(line => line.SpriteName != NoSprite))
            CharacterSprites[line.SpriteName] = GameDef.GetSprite(line.SpriteName);
        yield break;
    }

    public void Init(StoryData story, IEnumerable<StoryLineData> allLines)
    {
        TitleText.Key = story.TitleKey;
        foreach (var line in allLines.Where(line => line.StoryTID == story.TID))
            (line.IsCenter ? CenterDataList : LineDataList).Add(line);
    }

    public void Play()
    {
        ClipEndTime = null;
        Director.Play();
    }

    /// <summary>The player's tap: it finishes the typing, or goes on from a finished line.</summary>
    public void Pass()
    {
        if (!IsTypingEnd)
            OnCompleteTyping();
        else if (Passable)
            Director.Resume();
    }

    public void OnClickSkip() => Popup.I.ShowOkCancel("popup_story_skip", () => GameDef.Release(this));

    public void ShowSkipButton() => SkipButton.SetActive(!IsDev);

    /// <summary>Forgets the spoken lines, so that changed ones can be read in.</summary>
    public void Reload() => LineDataList.Clear();

    public void ShowLine(bool isShown) => LineBG.SetActive(isShown);

    public void StartLine(StoryClip clip)
    {
        if (LineDataList.Count == 0 || (clip.IsCenterText && CenterText is null))
            return;

        IsCenterText = clip.IsCenterText;
        var line = (IsCenterText ? CenterDataList : LineDataList)[clip.Step - 1];
        if (!IsCenterText)
            ShowSpeaker(line);

        IsTypingEnd = IsCenterText && !clip.IsTyping;
        TypedText.Key = line.LineKey;
        TypedText.VisibleLetters = IsTypingEnd ? int.MaxValue : 0;
        TextTypingEnd.SetActive(false);

        IsPause = IsCenterText || clip.IsPause;
        noPassTime = IsCenterText ? 0 : clip.NoPassTime;
        ClipEndTime = clip.End - END_SPACE;
        CurrentTime = 0;
        Duration = clip.Duration - END_SPACE;
    }

    /// <summary>The timeline has reached the line's end. It waits there only for a line that is still being typed.</summary>
    public void SetClipEnd()
    {
        if (!IsTypingEnd && IsPause)
            WaitAtClipEnd();
        ClipEndTime = null;
    }

    protected override void OnCreated()
    {
        Node.Get<AudioSource>()?.IsMuted = SoundManager.I.SFX.IsMuted;
        LineBG.SetActive(false);
        TextTypingEnd.SetActive(false);
        SkipButton.SetActive(false);
        SkipButton.Clicked += OnClickSkip;
        PassButton.Clicked += Pass;
    }

    protected override void Update()
    {
        CurrentTime += Clock.RealDelta;
        if (!IsTypingEnd)
            Type();
        if (Director.Time >= Director.Duration)
            Director.Time = 0;
    }

    private void ShowSpeaker(StoryLineData line)
    {
        NameText.Key = line.NameKey;
        Circle.SetActive(line.SpriteName != NoSprite);
        CharacterImage.Sprite = CharacterSprites.GetValueOrDefault(line.SpriteName);
    }

    private void Type()
    {
        TypedText.VisibleLetters = (int)(CurrentTime * TYPING_SPEED);
        if (TypedText.VisibleLetters >= TypedText.LetterCount)
            OnCompleteTyping();
    }

    private void OnCompleteTyping()
    {
        TypedText.VisibleLetters = int.MaxValue;
        IsTypingEnd = true;
        TextTypingEnd.SetActive(true);
        if (IsPause && Passable && CurrentTime < Duration)
            WaitAtClipEnd();
    }

    /// <summary>Sets the time also where it has been reached, since a long frame may have carried it into the next clip.</summary>
    private void WaitAtClipEnd()
    {
        if (ClipEndTime is not { } end)
            return;

        ClipEndTime = null;
        Director.Pause();
        Director.Time = end;
    }
}
