/*
 * Changes dice in the hand and compares their faces, written as text such as "Purify 4", with what
 * is expected. Draw turns such a text into a model and a die in the hand, Cast plays an action and
 * lets it settle, and Text writes a face back. The die in the hand holds what is true for now,
 * while the model and the pool hold what lasts for the run, so many tests look at both. A model is
 * in the pool only if the test puts it there with IncreaseDiceAmount.
 */
using System.Text.RegularExpressions;
using Ondrel.BattleActions;
using static Ondrel.BattleActionInteractionEnum;

namespace Ondrel.Tests;

/// <summary>What the player does to the dice in the hand, with the actions of the content.</summary>
public sealed class DiceChangeTests : BattleTest
{
    /// <summary>The value that it had becomes its own; what purifying gains comes on top.</summary>
    [Theory]
    [InlineData("Corrupt 3", CORRUPT, 1, "Purify 4")]
    [InlineData("Corrupt 3", PURIFY, 2, "Purify 5")]
    [InlineData("Corrupt 3, AreaPurify 2", CORRUPT, 0, "Purify 3, AreaPurify 2")]
    [InlineData("Purify 3, SelfCorrupt 2", CORRUPT, 2, "Purify 3, SelfPurify 4")]
    [InlineData("RandomCorrupt 2, Corrupt 1", CORRUPT, 1, "RandomPurify 3, Purify 2")]
    public void What_corrupts_purifies_until_the_die_is_drawn_again(
        string face,
        BattleActionInteractionEnum kind,
        int modifier,
        string converted
    )
    {
        // A modifier for corrupting is baked in: 3 + 1 = 4 becomes the purify value. One for
        // purifying is added to the converted face, 3 + 2 = 5. Parts that purify already keep
        // their value, so "Purify 3, SelfCorrupt 2" with 2 for corrupting changes only its second
        // part, to 4.
        var (model, die) = Draw(face);
        Holder.TogglePlayerActionValueModifier(new(modifier, kind));
        Cast("Convert");
        Assert.Equal(converted, Text(die.ActionFace));
        // The model has to be untouched, as the conversion ends when the die is drawn again.
        Assert.Equal(face, Text(model.DiceFaces[0]));
    }

    [Fact]
    public void Each_conversion_purifies_whoever_bears_the_sigil()
    {
        var bearer = NewBeast();
        var other = NewBeast();
        Give(bearer.Object, World.Assets.All<TwilightSigilEffect>()[0], 2);
        // The two dice hold three corrupting parts, and each one converted purifies the bearer by
        // the sigil's 2: 50 - 3 * 2 = 44. Counting dice instead of parts would give 46.
        Draw("Corrupt 1, AreaCorrupt 1");
        Draw("Corrupt 2");
        Cast("Convert");
        Assert.Equal((44, 50), (bearer.CurrentCorruption, other.CurrentCorruption));
    }

    [Fact]
    public void An_idea_lasts_for_the_whole_run()
    {
        var (model, die) = Draw("Corrupt 3");
        var pool = Holder.DicePool;
        // Two equal dice are in the pool, so the test can tell whether only one of them is
        // changed.
        pool.IncreaseDiceAmount(model, 2, insertAsFirst: false, updateDicePoolText: false);
        Cast("Eureka");
        Assert.Equal(["Purify 3", "Corrupt 3"], pool.GetAllDices().Select(static owned => Text(owned.DiceFaces[0])));
        // The die in the hand must now point to the changed one in the pool, or later changes
        // would go to the wrong die.
        Assert.Same(pool.GetAllDices()[0], die.OriginalDice);
        Assert.Single(die.OriginalDice.GetForgedFaces());
    }

    [Theory]
    [InlineData("Eureka", "Corrupt 3", "Purify 3")]
    [InlineData("Eureka", "Purify 2, Corrupt 3", "Purify 2, Purify 3")]
    [InlineData("BrightEnhancement", "Corrupt 1, Purify 3", "Corrupt 1, Purify 8")]
    public void What_lasts_for_the_run_also_lasts_on_a_chaotic_face(string action, string thisTurn, string forged)
    {
        var (model, _) = Draw(thisTurn);
        // Replaced only after the draw: the die in the hand still shows the face of this turn,
        // while the stored one is chaotic. The lasting change must write this turn's actions over
        // it, with both parts if there are two.
        model.DiceFaces[0] = new("", EffectsValues.NO_VALUE, Action("Chaotic"));
        Holder.DicePool.IncreaseDiceAmount(model, 1, insertAsFirst: false, updateDicePoolText: false);
        Cast(action);
        Assert.Equal(forged, Text(Assert.Single(Holder.DicePool.GetAllDices()).DiceFaces[0]));
    }

    /// <summary>What the hand gains comes on top of the new face at once.</summary>
    [Fact]
    public void A_forged_face_has_one_action_and_the_value_of_the_forge()
    {
        // Stays active for the whole test, and so separates the two results: the pool stores the
        // forge's plain 7, the die in the hand shows 7 + 1 = 8.
        Holder.TogglePlayerActionValueModifier(new(1, PURIFY));
        var (model, die) = Draw("Corrupt 3, AreaCorrupt 2");
        Holder.DicePool.IncreaseDiceAmount(model, 1, insertAsFirst: false, updateDicePoolText: false);
        var forge = (ForgeAction)Action("Forge");
        // The action is a shared asset that remembers its selection, so it is reset before the die
        // is selected, and the die is selected before the cast.
        forge.ResetVariables();
        forge.DiceSelected(die);
        forge.CastAmount(7, Player);
        Assert.Equal(("Purify 8", "Purify 7"), (Text(die.ActionFace), Text(Assert.Single(Holder.DicePool.GetAllDices()).DiceFaces[0])));
    }

    [Theory]
    [InlineData("Purify 1", 0, "Purify 6")]
    [InlineData("Purify 9, Purify 2", 2, "Purify 8, Purify 8")]
    [InlineData("Corrupt 3, AreaPurify 1", 0, "Corrupt 3, AreaPurify 6")]
    [InlineData("Corrupt 3", 5, "Corrupt 3")]
    public void Whatever_purifies_comes_to_one_value_that_grows_with_research(string face, int research, string enhanced)
    {
        // Every purifying part is set to 6 plus the research, not raised by it: with 2, both 9 and
        // 2 become 8, so a high value can fall. Corrupting parts stay as they are, and a die with
        // nothing else is unchanged even with research 5.
        if (research > 0)
            Give(Player, PlayerEffectsList.Instance.ResearchEffect, research);
        var (_, die) = Draw(face);
        Cast("Amplify");
        Assert.Equal(enhanced, Text(die.ActionFace));
    }

    /// <summary>Chosen dice lie on slots beside the hand.</summary>
    [Theory]
    [InlineData("Convert", "Corrupt 3", "Purify 3")]
    [InlineData("Amplify", "Purify 3", "Purify 6")]
    [InlineData("Refract", "Purify 5", "AreaPurify 3")]
    [InlineData("BrightEnhancement", "Purify 3", "Purify 8")]
    public void Chosen_dice_come_home_and_the_player_may_go_on(string name, string before, string after)
    {
        NewBeast();
        TurnManager.Instance.SetTurnWithNoActivations(TurnManager.Instance.PlayerTurn);
        var (_, chosen) = Draw(before);
        // The second die has the same face but isn't selected, so it shows that the action keeps
        // to the choice.
        var (_, other) = Draw(before);
        var action = (ChooseDiceAction)Action(name);
        // Sets up by hand what choosing does in play: the state, the selection, and the die lying
        // away from the hand. All of it has to come before the cast, which must undo it.
        States.SetState(States.ChooseDiceState);
        action.DiceSelected(chosen);
        chosen.SetDiceState(DiceState.OnDiceTargetCastSpace);
        chosen.Transform.Position = new(4, 0, 0);
        Cast(name);
        Assert.Equal((after, before), (Text(chosen.ActionFace), Text(other.ActionFace)));
        // The die was put at y = 0, so a y that rounds to -4 shows that it really moved back and
        // didn't just change its state.
        Assert.Equal((DiceState.OnHand, -4f), (chosen.DiceState, MathF.Round(chosen.Transform.Position.Y)));
        Assert.Same(States.ChooseActionState, States.CurrentState);
        Assert.True(action.DiceDeselectedTurnOffCastButton());
    }

    [Fact]
    public void Everything_that_purifies_or_corrupts_has_another_side()
    {
        // Some actions only lend their words to a blessing: no die shows them.
        foreach (
            var action in World
                .Assets.All<BattleAction>()
                .Where(static action => action.GetDiceActionLogic(1) is not null || action.EnableEnemyLogics)
        )
        {
            // With `exactMatch: false` derived types pass too, so a special purify counts as the
            // other side. An action of neither kind is passed over.
            if (action is CorruptAction)
                Assert.IsType<PurifyAction>(ConvertAction.GetConvertedBattleAction(action), exactMatch: false);
            if (action is PurifyAction)
                Assert.IsType<CorruptAction>(ConvertAction.GetConvertedBattleActionReverse(action), exactMatch: false);
        }
    }

    /// <summary>Whatever else raises the values.</summary>
    [Theory]
    [InlineData("Purify 10", "11 7", "Purify 7")]
    [InlineData("Corrupt 3, AreaPurify 2", "3 7", "Corrupt 3, AreaPurify 7")]
    [InlineData("Purify 3, AreaPurify 9", "4 7 10 7", "Purify 7, AreaPurify 7")]
    public void A_die_tells_beforehand_what_becomes_of_its_values(string face, string told, string enhanced)
    {
        // The description needs localized words, so the manager is added and given a few steps
        // before it is asked for.
        Managers.Add<LocalizationManager>();
        World.Step(3);
        var (_, die) = Draw(face);
        Holder.TogglePlayerActionValueModifier(new(1, PURIFY));
        var outcome = ((ChooseDiceAction)Action("Amplify")).DescribeOutcome(die);
        // Only the numbers are compared, as pairs of before and after. "Purify 3, AreaPurify 9"
        // with 1 for purifying tells 4 to 7 and 10 to 7, where 7 is 6 + 1. Corrupting parts aren't
        // told: in "Corrupt 3, AreaPurify 2" the 3 is 2 + 1.
        Assert.Equal(told, string.Join(' ', Regex.Matches(outcome, @"\d+")));
        Cast("Amplify");
        Assert.Equal(enhanced, Text(die.ActionFace));
    }

    /// <summary>A die of the hand, all of whose faces are this one: "Corrupt 3, AreaPurify 2".</summary>
    private (PlayerDice Model, DiceInstance Die) Draw(string face)
    {
        // Parts are separated by a comma and a space, action and value by a space; anything else
        // fails here. A third part would be ignored, because a face takes at most two actions.
        var parts = face.Split(", ")
            .Select(static part => (Action: Action(part.Split(' ')[0]), Value: int.Parse(part.Split(' ')[1])))
            .ToArray();
        // All six faces are alike, so the result doesn't depend on which one is up.
        var model = new PlayerDice
        {
            Name = "Die",
            DiceName = "Die",
            DiceTier = World.Assets.Find<DiceTier>(DiceTier.Safe)!,
            DiceFaces =
            [
                .. Enumerable
                    .Range(0, 6)
                    .Select(_ =>
                        parts.Length == 1
                            ? new DiceFace("", parts[0].Value, parts[0].Action)
                            : new("", parts[0].Value, parts[0].Action, parts[1].Value, parts[1].Action)
                    ),
            ],
        };
        var die = DiceTemplates.DiceInstance3D.Create().Get<DiceInstance>()!;
        // The die gets its own instance made from the model, and the link back is set separately.
        // Actions that last for the run follow that link to the pool, while those for the turn
        // change only the instance.
        die.Initialize(model.InstantiateDataAssetTryingToCopyDiceFacesModded(), new(), Player, DiceOwnerEnum.PLAYER, hideDiceFace: false);
        die.SetOriginalDice(model);
        PlayerDiceManager.Instance.AddDiceInstanceToHand(die, die.Dice);
        return (model, die);
    }

    /// <summary>Without a choice: on every die in the hand.</summary>
    private void Cast(string action)
    {
        Action(action).Cast(Player);
        // Time for the dice to change and to come back to the hand before a test reads them.
        World.Step(60);
    }

    /// <summary>
    /// Reads the modified values, so what the hand gains is included for a die that is in it. The
    /// second action is written only when it is enabled.
    /// </summary>
    private static string Text(ActionFace face) =>
        Part(face.BattleAction, face.ModifiedActionValue)
        + (face.EnableSecondAction ? ", " + Part(face.SecondBattleAction, face.SecondModifiedActionValue) : "");

    /// <summary>
    /// Takes "Action" out of the asset's name, which gives the short names used by the rows and by
    /// Draw, so expected and actual texts can be compared directly.
    /// </summary>
    private static string Part(BattleAction? action, int value) => $"{action!.Name.Replace("Action", "")} {value}";
}
