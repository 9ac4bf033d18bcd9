/*
 * Shows one offered die on a reusable card and sends it to the dice pool when it is confirmed.
 * Populate puts away the last die and has ShowDie fetch a new one from the object pool a frame
 * later. ConfirmRewardButtonPressed counts the die in and starts its flight, and
 * StoreReceiveDiceAnimation clears the card. DicePicked tells whether the card still has to store
 * the die or has already let it go.
 */
namespace Ondrel;

/// <summary>The card of a die that can be had. The die that turns in its window is the one that flies into the pool.</summary>
public sealed class DiceRewardInstance : DicePreview
{
    private const float DieSize = 112;

    private SceneObject window = null!;
    private ReceiveDiceAnimation? receiveDiceAnimation;
    private Routine? spawning;

    public static new Template Template { get; } = NewTemplate<DiceRewardInstance>(nameof(DiceRewardInstance), static card => card.Build());

    /// <summary>Only on a card that lies in a shop.</summary>
    public ShopItemInstance? ShopItemInstance { get; set; }

    public DieRewardButton DieRewardButton { get; private set; } = null!;

    public bool DicePicked { get; private set; }

    private static PlayerDiceInventoryData AllDicePool => PlayerDiceHolder.Instance.DicePool;

    public override void Populate(Dice die, bool diceReward, CompendiumItemState state)
    {
        // Comes first, because it cancels a spawn still waiting for the last die and resets
        // DicePicked.
        StoreReceiveDiceAnimation();
        DieRewardButton.Deselect();
        base.Populate(die, diceReward, state);
        SpawnDice(state);
    }

    /// <summary>
    /// The routine runs on RoutineHost and not on the card, so the card may be gone when it fires;
    /// ShowDie checks for that.
    /// </summary>
    public void SpawnDice(CompendiumItemState state) => spawning = RoutineHost.Instance.InvokeAfterFrame(() => ShowDie(state));

    public void ConfirmRewardButtonPressed()
    {
        var die = Dice!;
        // A press in the frame before the die appears would find nothing to fly, so the die is
        // made at once.
        if (receiveDiceAnimation is null)
            ShowDie(CompendiumItemState.Discovered);
        DicePicked = true;
        AllDicePool.IncreaseDiceAmount(die, 1, insertAsFirst: false, updateDicePoolText: false);
        var flight = receiveDiceAnimation!;
        // Taken out of the card's window, the die no longer depends on what the panel does with
        // the card.
        flight.Object.SetParent(null);
        flight.DiceVisuals.SetDicePreviewLayer(Layers.HudButtons);
        flight.StartAnimation(reshuffling: false);
        var place = window.Transform.Position with { Z = 0 };
        RunModifiersManager.Instance.CheckStellarParadoxRunModifierGainAdditionalDiceOnDiceRewardInstance(place, die, AllDicePool);
    }

    /// <summary>A die that was picked flies on, and goes back to the pool by itself.</summary>
    public void StoreReceiveDiceAnimation()
    {
        spawning?.Stop();
        if (!DicePicked)
            receiveDiceAnimation.OrNull()?.StoreWithNoAnimation();
        receiveDiceAnimation = null;
        DicePicked = false;
    }

    public void ToggleReceiveDiceAnimation(bool value)
    {
        // After a pick the die is no longer the card's, and before the spawn there is none.
        if (DicePicked || receiveDiceAnimation is not { } flight)
            return;
        flight.Object.SetActive(value);
        if (value)
            Turn(flight, CompendiumItemState.Discovered);
        else
            flight.DiceVisuals.StoreParticlesPreviews();
    }

    private void ShowDie(CompendiumItemState state)
    {
        // When a press calls this early, the spawn still waiting must not put a second die into
        // the window.
        spawning?.Stop();
        if (!Object.IsAlive())
            return;
        receiveDiceAnimation = PoolHandler.Instance.GetObject(ReceiveDiceAnimation.Template, window).Get<ReceiveDiceAnimation>()!;
        Turn(receiveDiceAnimation, state);
    }

    private void Turn(ReceiveDiceAnimation flight, CompendiumItemState state)
    {
        flight.Initialize(BagEnum.DicePool, Dice!, AllDicePool, 1, state);
        flight.DiceVisuals.ShowInCard();
    }

    private void Build()
    {
        window = Object.NewChild("Window");
        window.Transform.LocalPosition = Dice3DSpawnPosition.LocalPosition;
        window.Transform.LocalScale = new(DieSize / DiceMesh.Size * DiceVisuals.BattleScale / DiceVisuals.PreviewScale);
        DieRewardButton = Object.Add<DieRewardButton>(button => button.DiceRewardInstance = this);
        DieRewardButton.AddRim();
        // Asked anew at each zoom check, since ShopItemInstance is only set after the card is
        // built.
        Object.Add<RewardZoomableInstance>(zoom => zoom.IsSoldOut = () => ShopItemInstance is not null && DicePicked);
    }
}
