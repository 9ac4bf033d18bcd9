/*
 * Writes the game's rule texts to a file by putting each asset into a real tooltip and reading
 * back what it shows. Write sets up a battle, switches the language and takes the tooltip from a
 * pool; WriteAll then goes through the kinds of assets, the ladders and the event options.
 * WriteRule lays out each entry, with Plain taking out the markup. All tooltip kinds share one
 * tooltip, so its texts have to be read before the next asset is shown.
 */
using System.Text;
using System.Text.RegularExpressions;
using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>
/// Writes down what every rule says in one language, as its tooltip shows it. A rule with an amount is told for 1, and again for
/// each amount that changes more than the number.
/// </summary>
internal sealed partial class Rules(ActionDescriptionInstance tooltip, TextWriter file)
{
    /// <summary>
    /// The value goes to the tooltip, the name into the file. The order matters: of amounts with
    /// like texts, the first is kept.
    /// </summary>
    private static readonly (string Name, int Value)[] Amounts =
    [
        ("1", 1),
        ("2", 2),
        ("5", 5),
        ("21", 21),
        ("X", EffectsValues.UNLOCKABLES_VALUE),
        ("∞", EffectsValues.INFINITY),
    ];

    public static void Write(string path, string language)
    {
        using var battle = Arena.With("Vevuvu").WithSentinel("CogAnt").AgainstDummy(90);
        // The language is set before any tooltip is filled, since the texts are read as they are
        // shown.
        battle.Do(() => Workshop.Speak(battle.World, language));
        using var file = new StreamWriter(path);
        var panel = PoolHandler.Instance.GetObject(TooltipTemplates.Panel).Get<ActionDescriptionPanel>()!;
        new Rules(panel.ActionDescriptionInstance, file).WriteAll(battle.World.Assets);
    }

    private void WriteAll(Assets assets)
    {
        WriteKind<BattleAction>(
            "Actions",
            static action => action.BaseBattleActionData is not null,
            (action, amount) => tooltip.InitializeFirstAction(new(action, amount) { AddTimelessTag = true }, "")
        );
        WriteKind<Effect>(
            "Effects",
            static effect => effect.EffectID.Length > 0,
            (effect, amount) => tooltip.UpdateEffectDescriptionText(effect, amount)
        );
        WriteKind<OmenData>(
            "Blessings",
            static blessing => !blessing.DifficultyLevelOmenData,
            (blessing, _) => tooltip.InitializeOmenDescription(blessing, null)
        );
        WriteKind<RunModifier>("Modifiers", static _ => true, (modifier, _) => tooltip.InitializeRunModifier(modifier));
        WriteKind<StarAbility>("Orbs", static _ => true, (orb, _) => tooltip.InitializeStarAbility(orb));
        WriteKind<Tag>("Words", static _ => true, (word, _) => tooltip.UpdateTagDescriptionText(word));

        WriteHeading("Ladders");
        // Rungs count from 0 in the data and from 1 in the file.
        foreach (var ladder in assets.All<DifficultyLevel>())
            for (var rung = 0; rung < ladder.DifficultyLevelDatas.Count; rung++)
                WriteRule(
                    $"{ladder.Name} {rung + 1}",
                    "",
                    [("", RuleSpelling.ContinueAfterColon(ladder.GetLocalizedDifficultyLevelDescription(rung)))]
                );

        WriteHeading("Event options");
        foreach (var page in assets.All<ButtonCustomEventSetup>().Where(static page => page.EventID.Length > 0))
        foreach (var (place, option) in page.EventButtonDatas.Index())
        {
            // The option gets the IDs of its texts from its page and place, and has to have them
            // before the texts are asked for.
            var number = option.GetEventButtonDataIDIndex(place);
            option.LoreTextID = page.GetEventButtonLoreDescriptionID(number);
            option.ResultTextID = page.GetEventButtonResultDescriptionID(number);
            var words = option.GetEventButtonLoreText() + "\n" + option.GetEventButtonResultText();
            WriteRule($"{page.Name}, {option.EventAction.Name}", page.EventName, [("", OptionWording.Plain(words))]);
        }

        void WriteKind<T>(string kind, Func<T, bool> isTold, Action<T, int> show)
            where T : DataAsset
        {
            WriteHeading(kind);
            foreach (var asset in assets.All<T>().Where(isTold).OrderBy(static asset => asset.Name, StringComparer.Ordinal))
            {
                // Texts that differ only in their numbers count as one: "Deal 2" and "Deal 5" both
                // become "Deal #", but "1 turn" and "2 turns" stay apart. A kind that ignores the
                // amount gives six equal texts and so keeps one.
                var texts = Amounts
                    .Select(amount =>
                    {
                        show(asset, amount.Value);
                        return (amount.Name, tooltip.ActionDescriptionText.Text);
                    })
                    .DistinctBy(static told => Number().Replace(told.Text, "#"))
                    .ToList();
                // The name is read from the tooltip too, so ToList must have run by now; else it
                // would still be the previous asset's.
                WriteRule(asset.Name, tooltip.ActionNameText.Text, texts);
            }
        }
    }

    private void WriteHeading(string kind) => file.WriteLine($"\n# {kind}\n");

    /// <summary>
    /// The amount is written only if there are several texts. Further lines of a text are indented
    /// deeper, so that they don't look like new entries.
    /// </summary>
    private void WriteRule(string asset, string name, IReadOnlyList<(string Amount, string Text)> texts)
    {
        file.WriteLine($"{asset}: {Plain(name).Replace("\n", ", ")}");
        foreach (var (amount, text) in texts)
            file.WriteLine(
                $"    {(texts.Count > 1 ? amount + " | " : "")}{Plain(text).Trim().Replace("\n\n", "\n").Replace("\n", "\n      ")}"
            );
    }

    /// <summary>Without tags. A picture in the line is named.</summary>
    private static string Plain(string text)
    {
        var rich = new RichText(text);
        var plain = new StringBuilder(rich.Plain);
        // Going from the last picture to the first keeps the earlier positions valid. With
        // pictures at 2 and 8, putting "[Dice]" at 2 first would move the other to 13.
        foreach (var picture in rich.Spans.Where(static span => span.Icon is not null).Reverse())
            plain.Remove(picture.Start, 1).Insert(picture.Start, $"[{picture.Icon}]");
        return plain.ToString();
    }

    /// <summary>
    /// "21" is one number, and X or Y counts only when no letter touches it, so the X in "Next" or
    /// "XP" stays.
    /// </summary>
    [GeneratedRegex(@"\d+|(?<![A-Za-z])[XY](?![A-Za-z])|∞")]
    private static partial Regex Number();
}
