using System.Reflection;
using Ondrel.BattleActions;

namespace Ondrel.Tests;

/// <summary>An effect that a unit can have, and that nothing ever asks for, is an icon without a rule.</summary>
public sealed class ContentCallTests : WholeGameTest
{
    private static readonly Type[] Catalogues =
    [
        typeof(EffectsList),
        typeof(PlayerEffectsList),
        typeof(CompanionEffectsList),
        typeof(CorruptedAnimalEffectsList),
    ];

    /// <summary>Fields that only have an effect explained.</summary>
    private static readonly string[] Explanations = [nameof(Effect.ExtraEffects), nameof(OmenData.Effects)];

    [Fact]
    public void Every_effect_is_called_by_somebody()
    {
        HashSet<string> called = [.. NamedByCode(), .. NamedByContent()];
        Expect.None(
            world
                .Assets.All<Effect>()
                .Where(effect => !called.Contains(effect.Name) && !ActsByItself(effect))
                .Select(static effect =>
                    $"Nothing calls {effect.Name}: a unit that has it only shows its icon. Name it in a catalogue, such as EffectsList, "
                    + "and call it where it acts: UnitEffects has a method for each moment of a turn"
                )
        );
    }

    /// <summary>Such an effect joins what it waits for as soon as a unit has it.</summary>
    private static bool ActsByItself(Effect effect) =>
        effect.GetType().GetMethod(nameof(Effect.Initialize))!.DeclaringType != typeof(Effect);

    /// <summary>A catalogue that names an effect calls nothing yet: somebody must ask the catalogue.</summary>
    private static IEnumerable<string> NamedByCode()
    {
        var asked = CompiledGame
            .Methods.Where(static method => !Catalogues.Contains(method.DeclaringType))
            .SelectMany(CompiledGame.CalledBy)
            .Where(static called => Catalogues.Contains(called.DeclaringType))
            .Select(static getter => getter.Name["get_".Length..]);
        var named = AssetRequest.InGame().Where(static request => !IsInCatalogue(request)).Select(static request => request.Name);
        return asked.Concat(named);
    }

    private static bool IsInCatalogue(AssetRequest request) =>
        Catalogues.Any(catalogue => Path.GetFileNameWithoutExtension(request.File) == catalogue.Name);

    /// <summary>
    /// Effects, blessings and orbs call those in their fields. An action that only gives an effect doesn't call it; one that has such an
    /// action does.
    /// </summary>
    private IEnumerable<string> NamedByContent() =>
        from asset in world.Assets.All<DataAsset>()
        from field in asset.GetType().GetProperties(BindingFlags.Public | BindingFlags.Instance)
        where field.CanWrite && field.GetIndexParameters() is [] && !Explanations.Contains(field.Name)
        let value = field.GetValue(asset)
        from effect in value switch
        {
            Effect one when asset is not DefaultEffectAction => [one],
            IEnumerable<Effect> several => several,
            DefaultEffectAction { Effect: { } given } when asset is BattleAction => [given],
            _ => Enumerable.Empty<Effect>(),
        }
        where effect != asset
        select effect.Name;
}
