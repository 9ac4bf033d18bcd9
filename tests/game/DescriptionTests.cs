/*
 * Builds the texts of actions, effects and tags in each language and searches them for signs of a
 * broken sentence. The constructor enters a world and starts the localization in it; Speak then
 * picks the language, and Look collects each text that Flaw matches, so one failure lists all
 * broken texts.
 */
using System.Text.RegularExpressions;
using Ondrel.BattleActions;

namespace Ondrel.Tests;

/// <summary>What players read about dice, effects and words, in every language.</summary>
public sealed partial class DescriptionTests : IDisposable
{
    private readonly World world = Game.NewWorld(1);
    private readonly IDisposable entered;

    public DescriptionTests()
    {
        entered = world.Enter();
        world.Log.Sink = static _ => { };
        new SceneObject("Localization").Add<LocalizationManager>();
        world.Step(3);
    }

    public static TheoryData<string> Languages => [.. TextTables.Languages];

    /// <summary>
    /// Leaves the world before disposing it, the reverse of the order in the constructor.
    /// </summary>
    public void Dispose()
    {
        entered.Dispose();
        world.Dispose();
    }

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_sentence_is_whole(string language)
    {
        Speak(language);
        Amount[] amounts = [1, 3, new(7, 2), EffectsValues.UNLOCKABLES_VALUE, EffectsValues.NO_VALUE, EffectsValues.INFINITY];
        List<string> broken = [];
        foreach (var action in world.Assets.All<BattleAction>().Where(static action => action.BaseBattleActionData is not null))
        {
            // A name has no full stop of its own, and Flaw would report it for that, so one is
            // added.
            Look(action, action.GetActionName() + ".");
            foreach (var amount in amounts) Look(action, action.BaseBattleActionData!.GetActionDescription(amount, action, addTimelessTag: true, forgeDiceFace: true));
        }
        foreach (var effect in world.Assets.All<Effect>().Where(static effect => effect.EffectID.Length > 0))
            foreach (var amount in amounts) Look(effect, effect.GetEffectName() + "\n" + effect.GetEffectDescription(amount.Base, null));
        foreach (var tag in world.Assets.All<Tag>()) Look(tag, tag.GetTagName() + "\n" + tag.GetTagDescription());
        Assert.Empty(broken);

        void Look(DataAsset about, string text)
        {
            if (text.Length == 0 || Flaw().IsMatch(text)) broken.Add($"{about}: {text}");
        }
    }

    private void Speak(string language)
    {
        // The index is kept in two places, and both must be set, or texts could mix two languages.
        LanguagesIndexes.LanguageIndex = TextTables.Languages.ToList().IndexOf(language);
        world.Get<LocalizationSettings>().Select(LanguagesIndexes.LanguageIndex);
    }

    /// <summary>
    /// Finds unfilled blanks, stray spaces, doubled punctuation and a missing end: "Deal {0}
    /// damage." fails for its braces, "Deal 3 damage" for its last letter. Here $ looks only at the
    /// end of the whole text, so a name on the first line needs no full stop.
    /// </summary>
    [GeneratedRegex(@"failed\.|[{}]|  |^\s|\s$| \n|\n |[.。,，、]\s?[.。,，、]|\s[.,。]|99999|[^.!。]$")]
    private static partial Regex Flaw();
}
