namespace Ondrel.BattleActions;

/// <summary>Turns what corrupts into what purifies, as strong as it was. Both have the same name but for that word.</summary>
public class ConvertAction : ChooseCorruptPurifyDieAction
{
    /// <summary>Seconds until the dice show what has become of them.</summary>
    public float ConvertDelay { get; init; }

    /// <summary>Cast without a choice, the action takes the dice of enemies and sentinels along with the hand.</summary>
    public bool ConvertEverything { get; init; }

    /// <summary>The visual effect on a die shows its first layer too, the one behind the die.</summary>
    public bool Manipulate { get; init; }

    /// <summary>Purifies its bearers by every conversion.</summary>
    private static TwilightSigilEffect TwilightSigilEffect => AssetsReference.Asset<TwilightSigilEffect>(nameof(TwilightSigilEffect));

    /// <summary>The other side of an action that corrupts; any other action is its own.</summary>
    public static BattleAction GetConvertedBattleAction(BattleAction battleAction) =>
        Twin(battleAction, "Corrupt", "Corrupted", "Purify", "Purified");

    /// <summary>The other side of an action that purifies.</summary>
    public static BattleAction GetConvertedBattleActionReverse(BattleAction battleAction) =>
        Twin(battleAction, "Purify", "Purified", "Corrupt", "Corrupted");

    public override void Cast(SceneObject? source)
    {
        var areChosen = DiceList.Count > 0;
        if (!areChosen)
            DiceList.AddRange(Hand.Where(CheckInteraction));
        if (!areChosen && ConvertEverything)
            DiceList.AddRange(GetUnitDice(ignoreDisabledActions: false).Where(CheckInteraction));
        DefaultCast(areChosen);
    }

    /// <summary>For a blessing that has chosen the dice.</summary>
    public void ConvertKickOmen() => DefaultCast(areChosen: false);

    protected override SceneObject AttachVFX(DiceInstance diceInstance)
    {
        var effect = base.AttachVFX(diceInstance);
        effect.Children[0].SetActive(Manipulate);
        return effect;
    }

    protected virtual void ConvertFirstSecondAction(DiceInstance diceInstance, bool firstAction, bool secondAction) =>
        Convert(diceInstance.ActionFace, firstAction, secondAction);

    protected static void Convert(ActionFace face, bool firstAction, bool secondAction)
    {
        if (firstAction && face.BattleAction is { } first)
        {
            face.SetActionModifierLock(false);
            face.TurnActionValueIntoModifiedActionValueAndReset();
            face.BattleAction = GetConvertedBattleAction(first);
        }
        if (secondAction && face.SecondBattleAction is { } second)
        {
            face.SetSecondActionModifierLock(false);
            face.TurnSecondActionValueIntoModifiedActionValueAndReset();
            face.SecondBattleAction = GetConvertedBattleAction(second);
        }
    }

    private static BattleAction Twin(BattleAction action, string from, string fromDone, string to, string toDone)
    {
        const string Source = "CorruptionSource";
        var name = action.Name;
        var twin =
            name.Contains(Source) ? Source + name.Replace(Source, "").Replace(from, to)
            : name.Contains(fromDone) ? name.Replace(fromDone, toDone)
            : name.Replace(from, to);
        if (name.Contains(Source))
            Debug.Log(twin);
        return BattleActionsList.Instance.GetBattleAction(twin) ?? action;
    }

    private void DefaultCast(bool areChosen)
    {
        States.TryEnterNoInteractionState();
        var converted = 0;
        List<DiceInstance> dice = [.. DiceList];
        foreach (var die in dice)
        {
            var face = die.ActionFace;
            var first = face.BattleAction is CorruptAction;
            var second = face.ActiveSecondAction is CorruptAction;
            if (!first && !second)
                continue;
            converted += first && second ? 2 : 1;
            ConvertFirstSecondAction(die, first, second);
            PlayerDiceHolder.Instance.AddConvertedDiceAmount(1);
            die.UpdateActionValueModifier();
        }
        Announce();
        ShowAndEnd(dice, areChosen, ConvertDelay, () =>
        {
            TwilightSigilEffect.Activate(converted);
            VevuvuOmensHandler.Instance.OnPlayerConvertOmenActions.Call(dice);
        });
    }
}
