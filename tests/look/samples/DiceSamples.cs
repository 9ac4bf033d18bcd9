/*
 * Lays out dice cards on a screen of their own, and brings up the pool, the hearts preview and the
 * precision action in a running battle. DiceCards gets its cards from AddCard, which places them
 * in a grid by the number of children the screen already has, and then populates them. The battle
 * samples change the player's shared state first and then raise the event or cast the action that
 * shows it.
 */
using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>The cards of dice, and the panels that hold them.</summary>
internal static class DiceSamples
{
    private const int Columns = 7;

    /// <summary>A card of every tier; then one as a reward, and the compendium's card of an unknown die.</summary>
    [Sample]
    public static void DiceCards()
    {
        var screen = Widgets.NewScreen("Cards", Layers.Menu);
        var all = World.Current.Assets.All<Dice>();
        foreach (var tier in DiceTiersList.Instance.DiceTiers)
        {
            // The sort puts dice with a muted chapter last, so LastOrDefault prefers such a die
            // within the tier and otherwise takes the last plain one. A tier without dice gets a
            // makeshift die with the name and faces of the first die.
            var die = all.OrderBy(static die => die is PlayerDice { ChapterMute.Count: > 0 }).LastOrDefault(die => die.DiceTier == tier)
                ?? new()
                {
                    DiceName = all[0].DiceName,
                    DiceTier = tier,
                    DiceFaces = all[0].DiceFaces,
                };
            AddCard(screen).Populate(die, diceReward: false, CompendiumItemState.Discovered);
        }

        var reward = AddCard(screen);
        reward.DiceFaceInstance2DTemplate = DiceFaceInstance2D.NewTemplate<DiceFaceInstance2D>("Outlined", static face =>
            face.EnableOutline = true
        );
        reward.Populate(all[0], diceReward: true, CompendiumItemState.Discovered);

        var unknown = AddCard(screen);
        unknown.Compendium = true;
        unknown.DiceFaceInstance2DTemplate = DiceFaceInstance2D.NewTemplate<DiceFaceInstance2D>("Veiled", static face =>
            face.IsCompendium = true
        );
        unknown.Populate(all[0], diceReward: false, CompendiumItemState.Undiscovered);
    }

    /// <summary>The longest tier lines that the game has.</summary>
    [Sample(In = "BattleScene", After = 9)]
    public static void DicePool()
    {
        var pool = PlayerDiceHolder.Instance.DicePool;
        foreach (var die in AllPlayerDicesList.Instance.Dice.Where(static die => die.ChapterMute.Count > 0))
            pool.IncreaseDiceAmount(die, 1, insertAsFirst: true, updateDicePoolText: true);
        DiceChannels.Current.OnShowPoolCanvas.Raise(pool);
    }

    [Sample(In = "BattleScene", After = 9)]
    public static void Hearts()
    {
        // The heart is taken before the preview is raised, so the preview is asked for with the
        // lower count.
        PlayerData.Instance.CurrentPlayerHearts--;
        DiceChannels.Current.OnShowHeartsPreview.Raise();
    }

    [Sample(In = "BattleScene", After = 9)]
    public static void Precision()
    {
        var precision = AssetsReference.Asset<PrecisionAction>(nameof(PrecisionAction));
        // Needs at least one die in the hand; an empty hand would throw here.
        var die = PlayerDiceHolder.Instance.HandDices[0];
        die.SetDiceState(DiceState.OnDiceTargetCastSpace);
        precision.DiceSelected(die);
        precision.Cast(die.ActionOwner);
    }

    private static DicePreview AddCard(SceneObject screen)
    {
        // Read before the new card is created, so the first card on a screen without children gets
        // place 0.
        var place = screen.Children.Count;
        var card = DicePreview.Template.Create(screen);
        card.Transform.LocalScale = new(.63f);
        ((RectTransform)card.Transform).AnchoredPosition = new((place % Columns - Columns / 2) * 272, place < Columns ? 240 : -240);
        return card.Get<DicePreview>()!;
    }
}
