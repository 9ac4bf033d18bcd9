using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// Works out a piece of an action's text. It keeps nothing: every call follows the language and the battle of the moment.
/// </summary>
public abstract class CustomBattleActionDescriptionSpecifics : DataAsset
{
    /// <summary>Ends the key of a sentence in the future tense.</summary>
    public const string FutureLatinLanguages = nameof(FutureLatinLanguages);

    /// <summary>The class of actions that can be described so.</summary>
    protected abstract Type ActionType { get; }

    protected static LocalizationManager Texts => LocalizationManager.Instance;

    /// <summary>For the checks of the content, which pairs the two.</summary>
    public virtual void CheckPair(AssetCheck check, BattleAction battleAction) =>
        check.That(
            ActionType.IsInstanceOfType(battleAction),
            $"A {GetType().Name} describes only a {ActionType.Name}",
            nameof(BaseBattleActionData)
        );

    protected static string Localized(string key) => Texts.GetLocalizedString(key);

    /// <summary>Cuts places out of a text, with the words around them, in this order.</summary>
    protected static string Without(string text, params ReadOnlySpan<string> pieces)
    {
        foreach (var piece in pieces)
            text = text.Replace(piece, "");
        return text;
    }
}
