/*
 * Stages a visit to a shrine. Initialize sets up figure, sound and music, and after a delay
 * ShowPrayers fills the buttons, opens their screen and lets the player's dialogue box speak.
 * EventButtonPressed takes the buttons and the speech away, while the shrine itself stays until
 * OnGoToMap stops its sound and stores it. Build makes all the parts once for each object, and
 * later visits only refill them.
 */
namespace Ondrel;

/// <summary>A shrine, and the prayers of which the player may say one there.</summary>
public sealed class ShrineProp : RewardsProp
{
    public const int MostPrayers = 4,
        PrayersPerLine = 2;

    private const string PrayForOndrelID = "PrayForOndrelID";

    private const float DelayToShowDialogueBox = .7f,
        DelayToPlayShrineSFXLoop = .5f,
        DelayToNavigation = .4f;

    private FigureRenderer figure = null!;
    private Screen screen = null!;
    private DialogueBox dialogueBox = null!;
    /// <summary>
    /// Kept so that OnGoToMap can stop the loop that Initialize started.
    /// </summary>
    private SoundInstance? shrineSFXLoopSFXEventInstance;

    public static Template Template { get; } = new(nameof(ShrineProp), static thing => thing.Add<ShrineProp>().Build());

    /// <summary>
    /// Always MostPrayers buttons once built; those without a prayer are inactive.
    /// </summary>
    public IReadOnlyList<EventButton> EventButtons { get; private set; } = [];

    /// <summary>What the player says before the prayer.</summary>
    public SceneObject Question => dialogueBox.Object;

    /// <param name="loop">A broken shrine is silent.</param>
    public void Initialize(ButtonCustomEventSetup buttonCustomEventSetup, string skeletonData, SoundEvent? loop)
    {
        RewardReferences.Instance.ShrineProp.Set(Object);
        figure.Freeze(skeletonData);
        figure.Play(AssetsReference.Asset<Clip>("ShrineIdle"), isLooping: true);
        if (loop is not null)
            this.Invoke(DelayToPlayShrineSFXLoop, () =>
                SFXHandler.InstanceOrNull?.PlayLoopableSFX(ref shrineSFXLoopSFXEventInstance, loop)
            );
        RewardChannels.Current.OnPlayShrineBGM.Raise();
        BattleHandler.Instance.OnHideHeartIcon.Raise();
        // The prayers are asked for when the delay is over, not when Initialize is called, so they
        // reflect the state at that moment.
        this.Invoke(DelayToShowDialogueBox, () => ShowPrayers(buttonCustomEventSetup.GetEventButtonDatas()));
    }

    public void EventButtonPressed()
    {
        screen.Close();
        // The box is switched off only in the callback, as doing so at once would cut its hiding
        // short.
        dialogueBox.HideDialogueBox(() => dialogueBox.Object.SetActive(false));
    }

    public override void OnGoToMap()
    {
        base.OnGoToMap();
        // The sound stops at once, whereas the base class keeps the shrine visible for
        // DelayToStoreObject.
        SFXHandler.InstanceOrNull?.StopSFX(shrineSFXLoopSFXEventInstance);
    }

    private void ShowPrayers(IReadOnlyList<EventButtonData> prayers)
    {
        // Every button is set on each visit, because a pooled shrine keeps its old ones. With 3
        // prayers, buttons 0 to 2 are filled and button 3 is switched off; prayers beyond
        // MostPrayers get no button.
        for (var i = 0; i < EventButtons.Count; i++)
        {
            EventButtons[i].Object.SetActive(i < prayers.Count);
            if (i < prayers.Count)
                EventButtons[i].InitializeShrine(prayers[i], this);
        }
        screen.Open();
        var player = BattleHandler.Instance.PlayerSceneObject!;
        dialogueBox.Object.SetActive(true);
        // Placed anew each time, above wherever the player's figure stands now.
        dialogueBox.Transform.Position = player.Transform.Position + player.Get<UnitDialogue>()!.DialogueBoxPosition;
        dialogueBox.PopulateShowDialogueBox(LocalizationManager.Instance.GetLocalizedString(PrayForOndrelID));
        PlayerData.Instance.CurrentCharacter.CharacterSFXData?.PlayerTalkingSFX();
        // Navigation starts .4 seconds after the prayers appear, which is 1.1 seconds after
        // Initialize.
        RoutineHost.Instance.Invoke(DelayToNavigation, () =>
            InputManager.Instance.Lead<ShrineJoystickInput>(lead => lead.Initialize(this))
        );
    }

    private void Build()
    {
        figure = PropFigure.Add(Object.NewChild("Shrine"), out _);
        var speech = Widgets.NewScreen("Speech", Layers.Feedbacks);
        // Speech and prayers lie on layers of their own, but as children of the shrine they are
        // stored along with it.
        speech.SetParent(Object);
        dialogueBox = DialogueBox.CharacterTemplate.Create(speech).Get<DialogueBox>()!;
        dialogueBox.Object.SetActive(false);
        screen = Screen.Over("Prayers", Layers.Node);
        screen.Object.SetParent(Object);
        // Below the effects of the sentinels.
        var prayers = screen.At(684, 780, 1188, 248);
        prayers.Object.Add<GridLayoutGroupEx>(static lines =>
        {
            // Four buttons at two per line make two lines.
            lines.ConstraintCount = PrayersPerLine;
            lines.Spacing = new(28);
        });
        EventButtons = [.. Enumerable.Range(0, MostPrayers).Select(_ => EventButton.Add(prayers))];
    }
}
