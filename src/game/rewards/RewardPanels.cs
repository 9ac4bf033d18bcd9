namespace Ondrel;

/// <summary>What the screens on which a reward is chosen have in common.</summary>
public static class RewardPanels
{
    private const float SecondsOfDeal = .3f,
        SecondsBetweenCards = .08f,
        DealRise = 70;

    /// <summary>Three cards stand to the left, and leave a column for reading.</summary>
    public const float MiddleOfCards = 720;

    private const float ReadingX = 1432,
        ReadingWidth = 440,
        SignSize = 400;

    private static readonly ChartPlace BehindTheText = new(ReadingX + ReadingWidth / 2 - 960, -20, .92f);

    /// <summary>A star chart over the scene. The battle's own buttons are put away for as long as it is seen.</summary>
    public static Screen NewScreen(string name, bool hidesDice, out Plain background) =>
        NewScreen(name, hidesDice, ChartPlace.InTheMiddle, out background);

    /// <summary>One on which up to three cards are compared. Until the player reads about them, the character's sign stands beside them.</summary>
    public static Screen NewCardScreen(string name, out Plain background)
    {
        var screen = NewScreen(name, hidesDice: false, BehindTheText, out background);
        var sign = screen.Content.NewSign(
            PlayerData.Instance.CurrentCharacter.AnimationData!.Figure,
            BehindTheText.X,
            BehindTheText.Y,
            SignSize
        );
        AddReadingColumn(screen).Ornament = sign.Add<CanvasGroup>();
        return screen;
    }

    /// <summary>What the cards speak of is explained on a level with them.</summary>
    public static ReadingPlace AddReadingColumn(Screen screen)
    {
        var column = new Box(screen.Content).ReadsAt(ReadingX, 214, ReadingWidth, 756);
        column.RoomAbove = 120;
        return column;
    }

    /// <summary>The cards of an offer rise to their places one after the other, so that a new offer can't be taken for the last.</summary>
    public static void Deal(RectTransform card, Vector2 place, int index)
    {
        var group = card.Object.Get<CanvasGroup>() ?? card.Object.Add<CanvasGroup>();
        var tweens = World.Current.Tweens;
        tweens.Kill(group);
        if (GameplayHandler.Instance.DisableRewardsAnimation)
        {
            Show(1);
            return;
        }
        Show(0);
        var delay = (index + 1) * SecondsBetweenCards;
        tweens.To(group, () => group.Alpha, Show, 1, SecondsOfDeal).Delay(delay);
        InputManager.Instance.IgnoreHastyPresses(secondsToCome: delay + SecondsOfDeal);

        void Show(float share)
        {
            group.Alpha = share;
            card.AnchoredPosition = place - new Vector2(0, DealRise * (1 - share));
        }
    }

    private static Screen NewScreen(string name, bool hidesDice, ChartPlace chart, out Plain background)
    {
        var screen = Screen.Over(name, Layers.Node);
        background = ChartSky.Add(screen, chart);
        ShadowUpperReward.Add(screen);
        screen.Fade.OnFadeInEnd.Add(() => MenuManagerCanvasGroup.InstanceOrNull?.DisableLowerMenus(hidesDice));
        screen.Fade.OnFadeOutStarted.Add(static () => MenuManagerCanvasGroup.InstanceOrNull?.EnableLowerMenus(withDice: true));
        return screen;
    }
}
