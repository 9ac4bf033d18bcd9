/*
 * Mirrors one dice pool: each change of it repaints the few visible dice and decides anew whether
 * the button can be pressed. Battle states drive the rest: the start of a battle repeats that
 * check, while its end, the reward and the map hide the counter and lock the button. Button and
 * DicePool must be set before Wake, which subscribes to both.
 */
namespace Ondrel;

/// <summary>The bowl that stands for the draw pool or the discard pile: some dice lie on top, and a click lays all of them open.</summary>
public sealed class DiceBagDiscardButton : Component
{
    public Button Button { get; set; } = null!;

    public PlayerDiceInventoryData DicePool { get; set; } = null!;

    /// <summary>The number of dice, with its plate.</summary>
    public SceneObject Counter { get; set; } = null!;

    /// <summary>The dice that are seen, from the lowest to the uppermost.</summary>
    public IReadOnlyList<(Image Body, Image Plate)> Dice { get; set; } = [];

    /// <summary>A character that brings a picture of its own shows that in <see cref="ButtonImage"/>.</summary>
    public bool CustomSpritePerCharacter { get; set; }

    public Image ButtonImage { get; set; } = null!;

    /// <summary>
    /// Asks only whether the pool holds dice, whereas TryOpen goes by the button's state.
    /// </summary>
    public void OpenDicePanel()
    {
        if (DicePool.GetDicesAmount() > 0)
            Button.Click();
    }

    public void OnTryOpenDrawPoolPanel() => TryOpen();

    public void OnTryOpenDiscardPanel() => TryOpen();

    /// <summary>
    /// Needs both dice and a battle, so a pool that changes between battles leaves the button
    /// locked.
    /// </summary>
    public void DisableIfNoDiceOrNotOnBattle() =>
        Button.Interactable = DicePool.GetDicesAmount() > 0 && !GameStateManager.Instance.CurrentGameStateIsNonBattleState();

    public void OnEnableDrawPoolAndDiscardCounterText() => Counter.SetActive(true);

    protected override void Wake()
    {
        var states = GameStateManager.Instance;
        // The canvas is raised from OnClick alone, so the methods that open the panel go through
        // Button.Click.
        Object
            .When(DicePool.OnDicePoolChange, _ => ShowDice())
            .When(DicePool.OnDicePoolChangeNoShake, _ => ShowDice())
            .When(BattleHandler.Instance.OnEnableDrawPoolAndDiscardCounterText, OnEnableDrawPoolAndDiscardCounterText)
            .When(states.InitializeBattleState.OnStateChangeVoid, DisableIfNoDiceOrNotOnBattle)
            .When(states.EndOfBattleState.OnStateChangeVoid, RestBetweenBattles)
            .When(states.PlayerRewardState.OnStateChangeVoid, RestBetweenBattles)
            .When(states.MapState.OnStateChangeVoid, RestBetweenBattles)
            .When(Button.OnClick, () => DiceChannels.Current.OnShowPoolCanvas.Raise(DicePool));
    }

    protected override void Start()
    {
        if (!CustomSpritePerCharacter || PlayerData.Instance.CurrentCharacter is not { EnableSprite: true } character)
            return;
        ButtonImage.Sprite = character.ZizadudavSprite;
        ButtonImage.SetNativeSize();
        // Added to the present position, so running this twice would shift the picture twice.
        ButtonImage.Transform.Position += character.ZizadudavSpritePositionAdjustment;
    }

    private void TryOpen()
    {
        if (Button.Interactable)
            Button.Click();
    }

    private void RestBetweenBattles()
    {
        Counter.SetActive(false);
        Button.Interactable = false;
    }

    private void ShowDice()
    {
        DisableIfNoDiceOrNotOnBattle();
        // Takes no more dice than there are pictures: with three pictures and two dice, the first
        // two pictures are painted and the third is switched off.
        var top = DicePool.GetAllDices().Take(Dice.Count).Select(static die => die.DiceTier.DiceMesh).ToArray();
        foreach (var (index, (body, plate)) in Dice.Index())
        {
            body.Object.SetActive(index < top.Length);
            if (index < top.Length)
            {
                body.Sprite = top[index].Painted;
                plate.Sprite = top[index].Plate;
            }
        }
    }
}
