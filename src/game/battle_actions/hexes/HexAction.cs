using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>Puts hex dice among the player's. All are in their pile at once; the flights only show it.</summary>
public sealed class HexAction : BattleAction
{
    private const float SecondsBetweenDice = .15f,
        SecondsAfterLastDie = .55f;

    /// <summary>Where the dice really go.</summary>
    public BagEnum TargetPlayerDicePool { get; init; } = BagEnum.DrawPool;

    /// <summary>The flights and the description say "into the bag"; otherwise "onto the discard pile".</summary>
    public bool Bag { get; init; } = true;

    /// <summary>The die that was named by <see cref="DiceName"/>, or else the one that the content gives.</summary>
    public PlayerDice? Dice
    {
        get => DiceName is null ? field : AllPlayerDicesList.Instance.GetDice(DiceName);
        init;
    }

    /// <summary>Looked up at every cast, so that a mod's die of this name takes the place of the game's.</summary>
    public string? DiceName { get; init; }

    /// <summary>The description names the die as the bag does, not by the tag.</summary>
    public bool UseDiceOfForDescription { get; init; }

    public Tag? TagHexDie { get; init; }

    public SoundEvent? HexSFX { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new AddDieOnPoolActionCustomDescription();

    private PlayerDiceInventoryData Pile =>
        TargetPlayerDicePool switch
        {
            BagEnum.DrawPool => PlayerDiceHolder.Instance.DrawPool,
            BagEnum.Discard => PlayerDiceHolder.Instance.Discard,
            _ => PlayerDiceHolder.Instance.DicePool,
        };

    public override void Cast(SceneObject? source) => CastAmount(1, source);

    public override void CastAmount(int amount, SceneObject? source) =>
        CastAmountAction(amount, source, afterGainDiceAnimation: null, dontEnterChooseActionState: false);

    public void CastAmountAction(int amount, SceneObject? source, Action? afterGainDiceAnimation, bool dontEnterChooseActionState)
    {
        States.TryEnterNoInteractionState();
        RoutineHost.Instance.Run(GainDiceAnimationMultipleTimes(amount, source, afterGainDiceAnimation));
        if (!dontEnterChooseActionState)
            States.TryEnterChooseActionState(WaitForFramesType.WaitToUpdateCorruptionFrames);
    }

    public IEnumerator GainDiceAnimationMultipleTimes(int amount, SceneObject? source, Action? afterGainDiceAnimation)
    {
        if (Dice is not { } hex)
        {
            Debug.Log($"{Name}: there is no die called {DiceName}");
            afterGainDiceAnimation?.Invoke();
            yield break;
        }
        if (hex.CompendiumItemState == CompendiumItemState.Undiscovered)
            DicesRewardsListsList.Instance.DiceDiscovered([hex], dontGetOtherTiersDiscover: true);
        Pile.IncreaseDiceAmount(hex, amount, insertAsFirst: false, updateDicePoolText: false);
        for (var i = 1; i <= amount; i++)
        {
            GainDiceAnimation(source, hex);
            yield return Wait.Seconds(i == amount ? SecondsAfterLastDie : SecondsBetweenDice);
        }
        afterGainDiceAnimation?.Invoke();
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(Dice is not null, DiceName is null ? "A hex action needs a die" : $"There is no die called {DiceName}");
        check.That(UseDiceOfForDescription || TagHexDie is not null, "The description needs a tag to name the die by");
    }

    private void GainDiceAnimation(SceneObject? source, PlayerDice diceToGain)
    {
        SFXHandler.InstanceOrNull?.PlaySFX(HexSFX);
        var flight = PoolHandler.Instance.GetObject(ReceiveDiceAnimation.Template).Get<ReceiveDiceAnimation>()!;
        var start = (source.OrNull() ?? BattleHandler.Instance.PlayerSceneObject!).Transform.Position;
        flight.Transform.Position = start with { Z = DiceTable.Instance.DiceRollingZPosition.Value };
        flight.Initialize(
            Bag ? BagEnum.DrawPool : BagEnum.Discard,
            diceToGain.InstantiateDataAssetTryingToCopyDiceFacesModded(),
            Pile,
            1,
            CompendiumItemState.Discovered
        );
        flight.StartAnimation(reshuffling: false);
    }
}
