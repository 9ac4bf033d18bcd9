namespace Ondrel.Engine;

/// <summary>Seconds of rest after an ordinary character, the end of a sentence and the end of a clause.</summary>
/// <param name="RestsAtLineBreaks">There is a rest at the end of a line that goes on below.</param>
public readonly record struct TypingPace(float Character, float Sentence, float Clause, bool RestsAtLineBreaks)
{
    public static TypingPace Spoken => new(.03f, .6f, .2f, RestsAtLineBreaks: true);

    public static TypingPace Hurried => new(.015f, .015f, .015f, RestsAtLineBreaks: false);
}

/// <summary>
/// Shows the text of the label beside it letter by letter, resting after sentences and clauses. A new text starts anew;
/// game time alone counts, so a pause holds it.
/// </summary>
public sealed class Typewriter : Component
{
    private const string SentenceEnds = ".!?…。！？",
        ClauseEnds = ",;:—、，；：",
        Closers = "\"'”’»)]」』）】》";

    private Label? label;
    private string text = "";
    private int typed;
    private float wait;
    private bool isPlaying,
        isFinished = true;

    public TypingPace Pacing { get; set; } = TypingPace.Spoken;

    /// <summary>Off, a new text stays hidden until <see cref="Play"/>.</summary>
    public bool StartsByItself { get; set; } = true;

    /// <summary>More letters are about to come.</summary>
    public bool IsTyping => isPlaying;

    /// <summary>Everything is there.</summary>
    public bool IsFinished => isFinished && text == Label.Text;

    public event Action? Finished;

    private Label Label => label ??= Object.Get<Label>() ?? throw new InvalidOperationException($"{Object.Name} has no label to type.");

    /// <summary>Types the text from its first character.</summary>
    public void Play()
    {
        Hide();
        isPlaying = true;
    }

    /// <summary>Shows all of it at once.</summary>
    public void Skip()
    {
        if (IsFinished)
            return;
        text = Label.Text;
        Finish();
    }

    protected internal override void LateStep()
    {
        if (text != Label.Text)
        {
            Hide();
            isPlaying = StartsByItself;
        }
        if (!isPlaying)
            return;
        wait -= World.Clock.Delta;
        var characters = Label.PlainText;
        for (; wait <= 0 && typed < characters.Length; typed++)
            wait += PauseAfter(characters, typed);
        Label.VisibleCharacters = typed;
        if (typed == characters.Length)
            Finish();
    }

    private void Hide()
    {
        text = Label.Text;
        typed = 0;
        wait = 0;
        isPlaying = false;
        isFinished = false;
        Label.VisibleCharacters = 0;
    }

    private void Finish()
    {
        isPlaying = false;
        isFinished = true;
        Label.VisibleCharacters = int.MaxValue;
        Finished?.Invoke();
    }

    /// <summary>Of several marks in a row only the last one counts, and the point in "1.5" is no end.</summary>
    private float PauseAfter(string characters, int at)
    {
        if (at == characters.Length - 1)
            return 0;
        if (characters[at] == '\n')
            return Pacing.RestsAtLineBreaks ? Pacing.Character : 0;
        var next = characters[at + 1];
        if (SentenceEnds.Contains(next) || ClauseEnds.Contains(next) || Closers.Contains(next))
            return Pacing.Character;
        while (at > 0 && Closers.Contains(characters[at]))
            at--;
        var mark = characters[at];
        if (mark < 128 && !char.IsWhiteSpace(next))
            return Pacing.Character;
        return SentenceEnds.Contains(mark) ? Pacing.Sentence
            : ClauseEnds.Contains(mark) ? Pacing.Clause
            : Pacing.Character;
    }
}
