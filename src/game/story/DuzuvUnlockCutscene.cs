/*
 * Plays the scene in which the figure of Duzuv takes the place of his crystal. Start hides him and
 * the circles, and the three public methods then follow the story in order. The first crossfades
 * crystal and figure and afterwards starts the dialogue, the second brings the orb's tableau and
 * its sound once the first talk is over, and the third stops the music and shows the unlocked
 * character.
 */
namespace Ondrel;

/// <summary>The crystal dissolves. Duzuv talks, takes back his last orb, and is announced as a new character.</summary>
public sealed class DuzuvUnlockCutscene : Component
{
    private const string CircleAlpha = "_SpriteAlpha";

    private const float SecondsBeforeTalk = 2;

    /// <summary>How long every fade of the scene takes.</summary>
    public float FadeInCircleDuration { get; set; }

    public Curve FadeInCircleCurve { get; set; } = RoutineUtility.LinearCurve();

    public FigureRenderer DuzuvSkeletonMeshRenderer { get; set; } = null!;

    public SpriteRenderer ShadowSpriteRenderer { get; set; } = null!;

    public IReadOnlyList<SpriteRenderer> CircleSpriteRenderers { get; set; } = [];

    public SpriteRenderer CastCircle { get; set; } = null!;

    public SpriteRenderer CrystallizedDuzuv { get; set; } = null!;

    public UnitDialogue DuzuvUnitDialogue { get; set; } = null!;

    public SceneObject DuzuvDecrystallyzingVFX { get; set; } = null!;

    public Transform KarmicOrbTransform { get; set; } = null!;

    public SceneObject OrbsHolder { get; set; } = null!;

    public UnlockablesPanel UnlockablesPanel { get; set; } = null!;

    public Character DuzuvCharacter { get; set; } = null!;

    public DialogueHandler DialogueHandler { get; set; } = null!;

    public Tableau KarmicOrbInstanceMoveToDuzuv { get; set; } = null!;

    public SoundEvent? DuzuvReceivingLastOrbAndDecrystallyzingSFX { get; set; }

    public float DelayToPlayDuzuvReceivingLastOrbAndDecrystallyzingSFX { get; set; } = .1f;

    public void StartDuzuvCrystalRemoveAnimation()
    {
        DuzuvDecrystallyzingVFX.SetActive(true);
        // Both fades share one duration and curve, so they keep in step though they run on
        // different hosts. The crystal gets 1 - way: at .3 the figure has alpha .3 and the crystal
        // .7.
        Fade(RoutineHost.Instance, way =>
        {
            DuzuvSkeletonMeshRenderer.SetAlpha(way);
            ShadowSpriteRenderer.SetAlpha(way);
            CastCircle.SetAlpha(way);
            CrystallizedDuzuv.SetAlpha(1 - way);
        });
        Fade(this, way =>
        {
            foreach (var circle in CircleSpriteRenderers)
                circle.Block!.SetFloat(CircleAlpha, way);
        });
        KarmicOrbTransform.Object.SetParent(OrbsHolder);
        // Counted from the start of the fade: with a duration of 3 the talk begins after 3 + 2 = 5
        // seconds.
        this.Invoke(FadeInCircleDuration + SecondsBeforeTalk, DialogueHandler.UnlockAndPlayNextDialogue);
    }

    public void FirstDialogueSequenceEnded()
    {
        KarmicOrbInstanceMoveToDuzuv.Object.SetActive(true);
        // By default the sound comes .1 second after the orb's tableau is switched on. Without an
        // SFXHandler the scene goes on in silence.
        this.Invoke(DelayToPlayDuzuvReceivingLastOrbAndDecrystallyzingSFX, () =>
            SFXHandler.InstanceOrNull?.PlaySFX(DuzuvReceivingLastOrbAndDecrystallyzingSFX)
        );
    }

    public void SecondDialogueSequenceEnded()
    {
        BackgroundMusic.InstanceOrNull?.OnStopCurrentBGM();
        UnlockablesPanel.InitializeCharacterUnlockedOnly(DuzuvCharacter);
    }

    protected override void Start()
    {
        DuzuvUnitDialogue.InitializeCharacter(DuzuvCharacter);
        DuzuvSkeletonMeshRenderer.SetAlpha(0);
        ShadowSpriteRenderer.SetAlpha(0);
        CastCircle.SetAlpha(0);
        foreach (var circle in CircleSpriteRenderers)
        {
            // Gives each circle its own block before the alpha is written to it.
            // StartDuzuvCrystalRemoveAnimation writes to the same blocks and so relies on Start
            // having run.
            circle.Apply(new());
            circle.Block!.SetFloat(CircleAlpha, 0);
        }
    }

    private void Fade(Component host, Action<float> show) =>
        host.Run(RoutineUtility.CurveRoutine(FadeInCircleDuration, FadeInCircleCurve, (_, way) => show(way)));
}
