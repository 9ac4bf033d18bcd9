/*
 * Makes a sample for a single die, blessing or effect, chosen by kind and name. Of only wraps the
 * choice. When the sample is shown, the kind's function finds the asset, begins a battle with one
 * sentinel, brings the thing into it and returns the component that stands for it. That component
 * is what the mouse then points at.
 */
namespace Ondrel.Look;

/// <summary>One thing of the content as a player meets it in a battle, with the mouse on it.</summary>
internal static class ThingSamples
{
    /// <summary>With one more, some effects are spent at once.</summary>
    private const int Amount = 2;

    private static readonly Dictionary<string, Func<string, Component>> kinds = new()
    {
        ["die"] = static name => ShowDie(Find<Dice>(name, "Die")),
        ["blessing"] = static name => ShowBlessing(Find<OmenData>(name, "OmenData")),
        ["effect"] = static name => ShowEffect(Find<Effect>(name, "Effect")),
    };

    /// <summary>
    /// The words that Of accepts as a kind. Another one throws from the dictionary, but not before
    /// the sample is shown.
    /// </summary>
    public static IEnumerable<string> Kinds => kinds.Keys;

    private static World World => World.Current;

    /// <param name="name">The asset's, with or without the word for its kind at the end.</param>
    public static Sample Of(string kind, string name)
    {
        // Shared by the two functions below: showing sets it and Pointed reads it, so Pointed must
        // not be called before the sample has been shown.
        Component? shown = null;
        return new(name, new(), () => shown = kinds[kind](name)) { Pointed = () => shown!.Object };
    }

    /// <summary>
    /// The exact name wins over the one with the suffix: "Purify" as a die is tried as Purify, then
    /// as PurifyDie.
    /// </summary>
    private static T Find<T>(string name, string suffix)
        where T : DataAsset =>
        World.Assets.Find<T>(name)
        ?? World.Assets.Find<T>(name + suffix)
        ?? throw new FormatException($"There is no {name} and no {name}{suffix} among the assets of this kind");

    private static Component ShowDie(Dice die)
    {
        // A die that is not a player's has no character, which leaves the current one in place.
        BeginBattle((die as PlayerDice)?.Character);
        DiceChannels.Current.OnShowDicePreview.Raise(die);
        return World.Scenes.FindFirst<DicePreviewCanvas>()!.Object.GetBelow<DiceFaceInstance2D>()!;
    }

    private static Component ShowBlessing(OmenData blessing)
    {
        BeginBattle(blessing.Character);
        var bar = World.Scenes.FindFirst<OmensPanel>()!;
        bar.Gain(blessing);
        // The bar can hold other blessings, so the icon is picked by its data and not by its
        // position.
        return bar.Object.AllBelow<OmenInstance>().First(icon => icon.OmenData == blessing);
    }

    private static Component ShowEffect(Effect effect)
    {
        BeginBattle(character: null);
        var owner = OwnerOf(effect);
        owner.Effects.AddEffect(effect, Amount);
        return owner.Effects.IsEffectActiveGetEffectInstance(effect)!;
    }

    private static void BeginBattle(Character? character)
    {
        // Lets through neither null nor a character that cannot be played. It is set before the
        // battle begins, as the battle is fought with it.
        if (CharactersList.Instance.Playable.Contains(character))
            PlayerData.Instance.CurrentCharacter = character!;
        // AddSentinel is handed over so that the battle has a companion, which OwnerOf needs for
        // effects that belong on one.
        BattleSamples.Begin(area: 0, "KelpForest", AddSentinel);
    }

    private static void AddSentinel()
    {
        CurrentCompanions.Instance.AddCompanion(new(CompanionsListsList.Instance.GetCompanionData("CometRam")!, 1, [], []));
        CompanionPanel.Instance.OnInitializeCompanions();
    }

    /// <summary>
    /// Decides by type, then by whether an effects list has a property of the asset's name. The
    /// order matters: a name in both lists goes to the first animal. An effect that is in neither
    /// list but does not suit the player goes to the first sentinel, and the player gets what
    /// remains.
    /// </summary>
    private static SceneObject OwnerOf(Effect effect) =>
        effect is EnemyEffect || typeof(CorruptedAnimalEffectsList).GetProperty(effect.Name) is not null
            ? CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals[0]
        : typeof(CompanionEffectsList).GetProperty(effect.Name) is not null || !effect.Suits(BattleHandler.Instance.PlayerSceneObject!)
            ? CurrentCompanions.Instance.ActiveCompanions[0]
        : BattleHandler.Instance.PlayerSceneObject!;
}
