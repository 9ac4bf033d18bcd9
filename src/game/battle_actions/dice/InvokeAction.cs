namespace Ondrel.BattleActions;

/// <summary>Conjures copies of one die into the hand and rolls them. The value of its face is how many.</summary>
public sealed class InvokeAction : ChaoticAction
{
    /// <summary>From the player to where new dice appear.</summary>
    private static readonly Vector3 BesidePlayer = new(.5f, 0, 0);

    /// <summary>The dice are gone when the battle ends. Otherwise one of them joins the run's dice.</summary>
    public bool RemoveAfterBattle { get; init; }

    /// <summary>This die, in place of a random one.</summary>
    public string? SpecificDiceName { get; init; }

    /// <summary>What the description calls that die.</summary>
    public Tag? SpecificDiceTag { get; init; }

    /// <summary>The random die is of this tier, and follows the run's seed.</summary>
    public DiceTier? SpecificDiceTier { get; init; }

    public bool DestroyDieAfterInvoking { get; init; }

    /// <summary>The description doesn't promise that the die stays.</summary>
    public bool InvokedDieWontStayOnDrawPoolForTheRestOfTheBattle { get; init; }

    public bool DontGetOtherTiersDiscover { get; init; }

    /// <summary>Cast before the dice come.</summary>
    public OmenLogicActionFace? ExtraBattleAction { get; init; }

    protected override CustomBattleActionDescription DefaultDescription =>
        SpecificDiceName is null ? new InvokeCustomBattleActionDescription() : new InvokeSpecificDieCustomBattleActionDescription();

    private static BattleHandler Battle => BattleHandler.Instance;

    private static DicesRewardsListsList Lists => DicesRewardsListsList.Instance;

    public override void Cast(SceneObject? source) => CastAmount(1, source);

    public override void CastAmount(int amount, SceneObject? source)
    {
        ExtraBattleAction?.Activate(source);
        if (PickDice() is { } die)
        {
            if (!RemoveAfterBattle)
            {
                var gained = RunModifiersManager.Instance.CheckStellarParadoxRunModifierAddAdditionalDiceToList([die]).Count;
                PlayerDiceHolder.Instance.DicePool.IncreaseDiceAmount(die, gained, insertAsFirst: false, updateDicePoolText: true);
            }
            if (die is PlayerDice { CompendiumItemState: CompendiumItemState.Undiscovered })
                Lists.DiceDiscovered([die], DontGetOtherTiersDiscover);
            SpawnVFXOnPlayerPosition();
            PlaySFX();
            Spawn3DDice(die, amount);
        }
        if (DestroyDieAfterInvoking && Battle.IsSourcePlayer(source))
            Battle.CastDie?.DestroyDiceDisposeAction();
    }

    /// <summary>All the copies are thrown together.</summary>
    /// <param name="externalRemoveAfterBattle">In place of the action's own <see cref="RemoveAfterBattle"/>.</param>
    public void Spawn3DDice(Dice dicePicked, int diceAmount, bool? externalRemoveAfterBattle = null)
    {
        List<DiceInstance> dice = [];
        // However many copies come, the run keeps one at most.
        for (var i = 0; i < diceAmount; i++)
            dice.Add(AddToHand(dicePicked, externalRemoveAfterBattle ?? (RemoveAfterBattle || i > 0)));
        RerollAction.Plain.ExternalCast(dice, RollDiceActionType.NONREROLL, source: null);
    }

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(
            SpecificDiceName is null || PickDice() is not null,
            $"There is no die called {SpecificDiceName}",
            nameof(SpecificDiceName)
        );
        check.That(SpecificDiceName is null || SpecificDiceTag is not null, "The description needs a tag to name the die by");
        check.That(!DestroyDieAfterInvoking || DisableAutoDispose, "A destroyed die must not be discarded too", nameof(DisableAutoDispose));
    }

    private static DiceInstance AddToHand(Dice dice, bool removeAfterBattle)
    {
        var player = Battle.PlayerSceneObject!;
        var copy = dice.InstantiateDataAssetTryingToCopyDiceFacesModded();
        copy.RemoveAfterBattle = removeAfterBattle;
        var die = PoolHandler.Instance.GetObject(DiceTemplates.DiceInstance3D).Get<DiceInstance>()!;
        die.Transform.Position = player.Transform.Position.ZeroZ() + BesidePlayer;
        ReplaceFaces(copy);
        copy.ToggleActionValueModifier(PlayerDiceHolder.Instance.ActionValueModifiers);
        // A die that stays must be known by what the pool holds, or forging it would leave the pool with both.
        die.SetOriginalDice(removeAfterBattle ? copy : dice);
        PlayerDiceManager.Instance.AddDiceInstanceToHand(die, copy);
        die.Initialize(copy, States.DrawDiceState.ActionInstanceData, player, DiceOwnerEnum.PLAYER, hideDiceFace: false);
        return die;
    }

    private Dice? PickDice()
    {
        if (SpecificDiceName is { } name)
            return AllPlayerDicesList.Instance.GetDice(name);
        if (SpecificDiceTier is not { } tier)
            return GetRandomDice(NoEpicChance);
        List<Dice> dice =
        [
            .. Lists.GetCurrentCharacterUnlockedDiceTierDiceList(tier)?.DiceList ?? [],
            .. Lists.GetAnyCharacterUnlockedDiceTierDiceList(tier)?.DiceList ?? [],
        ];
        DiceReward.RemoveCharactersAndChapterMutedDiceFromList(dice);
        return dice.Count > 0 ? dice.PickRandom(seeded: true) : null;
    }
}
