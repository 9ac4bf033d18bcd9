using System.Collections;
using Ondrel.GameStates;

namespace Ondrel;

/// <summary>Stands between a won battle and its rewards, and after the last area's boss leads on to Ondrel's Gate.</summary>
public sealed class BattleVictoryPanel : Component
{
    private const float NoRewardNebulaAlpha = .35f,
        DelayToFadeOutToGate = .5f;

    /// <summary>Enough for four rewards. For a fifth the panel grows.</summary>
    private const float Width = 1020;

    /// <summary>The panel stands that far right of the middle, so that the winner can be seen.</summary>
    private const float BesideThePlayer = 250;

    /// <summary>Nothing lies over a boss who is free again and says goodbye.</summary>
    private const float SecondsOfTriumph = 1.6f;

    private const int FramesForGate = 3;

    private Screen screen = null!,
        transition = null!;
    private Image nebulosaImage = null!,
        bossSign = null!;
    private Label bossName = null!;
    private Box rewardHolderHolder = null!;
    private Button collectRewardsButton = null!,
        continueButton = null!;

    public static Template Template { get; } = new(nameof(BattleVictoryPanel), static thing => thing.Add<BattleVictoryPanel>().Build());

    public RewardHolder RewardHolder { get; private set; } = null!;

    /// <summary>The one button that is seen.</summary>
    public Button CurrentButton { get; private set; } = null!;

    private static EndOfBattleState EndOfBattle => GameStateManager.Instance.EndOfBattleState;

    private static BattleCorruptedAnimals Battle => BattleCorruptedAnimals.Current;

    public void Initialize(bool noReward)
    {
        RewardReferences.Instance.BattleVictoryPanel.Set(Object);
        continueButton.Object.SetActive(noReward);
        continueButton.Interactable = true;
        collectRewardsButton.Object.SetActive(!noReward);
        CurrentButton = noReward ? continueButton : collectRewardsButton;
        screen.FirstFocus = CurrentButton;
        nebulosaImage.SetAlpha(noReward ? NoRewardNebulaAlpha : 1);
        RewardHolder.Show(noReward ? [] : MapHandler.Instance.CurrentReward?.GetRewards() ?? []);
        rewardHolderHolder.Object.SetActive(RewardHolder.GetAllZoomableInstances().Count > 0);
        var boss = MapHandler.Instance.BossBattle ? Battle.CorruptedAnimals.FirstOrDefault(static enemy => enemy.CorruptionSource) : null;
        ShowBoss(boss);
        var isAnimated = boss is not null && !GameplayHandler.Instance.DisableRewardsAnimation;
        InvokeAlternatives.InvokeNowOrLater(isAnimated ? SecondsOfTriumph : 0, () =>
        {
            screen.Open();
            InputManager.Instance.Lead<BattleVictoryJoystickInput>(lead => lead.Initialize(this, hasReward: !noReward));
        });
    }

    public void ContinueButtonPressed()
    {
        continueButton.Interactable = false;
        DialogueChannels.Current.OnHideAllDialogueBoxes.Raise();
        GoToOndrelsGate(noReward: true);
    }

    public void GoToOndrelsGate(bool noReward)
    {
        RewardChannels.Current.OnToggleUpperHUDFade.Raise(item: false);
        transition.Fade.Fade(toggle: true, () => Run(OpenGate(noReward)));
    }

    /// <summary>The last words of a boss may still stand above the panel, and would lie over what comes after it.</summary>
    public void OnFadeVictoryPanel(bool value)
    {
        if (!value)
            DialogueChannels.Current.OnHideAllDialogueBoxes.Raise();
        screen.Fade.Fade(value);
    }

    /// <summary>The panel stays until the way through the gate has faded, too.</summary>
    public void OnGoToMap()
    {
        screen.Close();
        Run(StoreOnceHidden());
    }

    /// <summary>His sign is whole again.</summary>
    private void ShowBoss(CorruptedAnimalData? boss)
    {
        bossSign.Sprite = boss is null ? null : Gallery.Shared.TryFind($"{boss.AnimationData.Figure}/sign");
        bossSign.Object.SetActive(bossSign.Sprite is not null);
        bossName.Text = boss?.GetLocalizedName() ?? "";
        bossName.Object.SetActive(boss is not null);
    }

    private IEnumerator StoreOnceHidden()
    {
        yield return Wait.Until(() => !screen.Content.IsActive && !transition.Content.IsActive);
        PoolHandler.Instance.StoreObject(Object);
    }

    private IEnumerator OpenGate(bool noReward)
    {
        yield return Wait.Seconds(DelayToFadeOutToGate);
        EndOfBattle.OndrelsGateTemplate.Create();
        // To paint all of the gate takes seconds the first time.
        yield return Wait.Frames(FramesForGate);
        yield return World.Get<View>().UntilPainted();
        if (noReward)
            screen.Close();
        transition.Close();
    }

    private void Build()
    {
        screen = Screen.Over("Victory", Layers.Node).Veil(.3f);
        screen.Object.SetParent(Object);
        nebulosaImage = screen.Content.NewPicture("offers/nebula", BesideThePlayer, 20);
        var panel = screen.Panel(Width, gap: 28);
        panel.Object.Get<SizeFitter>()!.FitsWidth = true;
        panel.Rect.AnchoredPosition += new Vector2(BesideThePlayer, 0);
        panel.Heading("Victory");
        bossSign = panel.Picture("bosses/whale/sign", size: 240);
        bossName = panel.Value(size: TextSizes.Head).Bold().Gold();
        rewardHolderHolder = panel.Row(Gaps.Lines);
        RewardHolder = new(rewardHolderHolder);
        var foot = panel.Row().Sized(width: Width - 2 * Gaps.Padding);
        collectRewardsButton = foot.Button("CollectRewards", static () => EndOfBattle.CollectAllRewardsButtonPressed(), isPrimary: true)
            .Sized(440, 72);
        continueButton = foot.Button("GoOn", ContinueButtonPressed, isPrimary: true).Sized(440, 72);
        screen.PanelPrompts(x: 960 + BesideThePlayer).FollowOffers();
        transition = Screen.Over("WayToGate", Layers.Banner).Veil(1);
        transition.Object.SetParent(Object);
        transition.Fade.FadeDefaultDurationOverride = .8f;
        Object.When(EndOfBattle.OnFadeVictoryPanel, OnFadeVictoryPanel).When(GameStateManager.Instance.MapState.OnGoToMap, OnGoToMap);
    }
}
