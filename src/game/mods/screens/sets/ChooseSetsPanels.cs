/*
 * Each panel ties the choosing page to one kind of set by giving the character's own items, the
 * mods that offer sets for it, and the items of one such set. AddSets asks for them in that order
 * whenever the page is shown, and makes a row for the own items and one for each set of each mod.
 */
namespace Ondrel;

public sealed class ChooseVirtuesSetsPanel : ChooseSetsPanel<Rune, ModVirtueInfo, VirtueSetInfo>
{
    /// <summary>
    /// Picks the saved choice together with the character's name, so two panels with the same kind
    /// would overwrite each other's.
    /// </summary>
    protected override ModSetKind Kind => ModSetKind.Virtues;

    /// <summary>
    /// Submitting on a rune, or the inspect button there, leads back to the row's toggle.
    /// </summary>
    protected override bool IsLeftByPressing => true;

    /// <summary>Those that the player has put together for the character, if there are any.</summary>
    protected override IReadOnlyList<Rune> GetDefaultItems(Character character) =>
        VirtuesPanel.LoadVirtues() ?? character.CharacterRunes.DefaultRunes;

    protected override IReadOnlyList<ModVirtueInfo> GetCustomItems(Character character) => character.CharacterRunes.CustomRunesList;

    protected override IReadOnlyList<Rune> GetItemsList(VirtueSetInfo setInfo) => setInfo.Runes;
}

public sealed class ChooseStarterDiceSetsPanel : ChooseSetsPanel<InventoryItem, ModStarterDiceSetsInfo, StarterDiceSetInfo>
{
    protected override ModSetKind Kind => ModSetKind.StarterDice;

    protected override IReadOnlyList<InventoryItem> GetDefaultItems(Character character) => character.CharacterDice.DefaultInventoryItems;

    /// <summary>
    /// A mod with two sets gives two rows, told apart by SetId under the same PublishedId.
    /// </summary>
    protected override IReadOnlyList<ModStarterDiceSetsInfo> GetCustomItems(Character character) =>
        character.CharacterDice.CustomInventoryItemsList;

    protected override IReadOnlyList<InventoryItem> GetItemsList(StarterDiceSetInfo setInfo) => setInfo.InventoryItemList;
}

public sealed class ChooseBlessingsSetsPanel : ChooseSetsPanel<OmenData, ModBlessingsSetInfo, BlessingsSetInfo>
{
    protected override ModSetKind Kind => ModSetKind.Blessings;

    protected override IReadOnlyList<OmenData> GetDefaultItems(Character character) => character.CharacterOmens.DefaultOmens;

    protected override IReadOnlyList<ModBlessingsSetInfo> GetCustomItems(Character character) => character.CharacterOmens.CustomOmenList;

    protected override IReadOnlyList<OmenData> GetItemsList(BlessingsSetInfo setInfo) => setInfo.Omens;
}

public sealed class ChooseSentinelsSetsPanel : ChooseSetsPanel<CompanionData, ModSentinelsSetsInfo, SentinelSetInfo>
{
    protected override ModSetKind Kind => ModSetKind.Sentinels;

    /// <summary>
    /// This row comes first, and is selected when no row matches the stored choice.
    /// </summary>
    protected override IReadOnlyList<CompanionData> GetDefaultItems(Character character) => character.CharacterCompanions.DefaultCompanions;

    protected override IReadOnlyList<ModSentinelsSetsInfo> GetCustomItems(Character character) =>
        character.CharacterCompanions.CustomCompanionsList;

    protected override IReadOnlyList<CompanionData> GetItemsList(SentinelSetInfo setInfo) => setInfo.Sentinels;
}
