/*
 * Opens the compendium from the title with a chosen share of its content discovered. The samples
 * go through Open, which marks things as met with Discover, shows the title and presses its entry;
 * some then press a tab or pick a die. Discover changes the shared progression lists, so it runs
 * before the screens are opened.
 */
namespace Ondrel.Look;

/// <summary>The compendium of a player who has made a few runs.</summary>
internal static class CompendiumSamples
{
    /// <summary>
    /// Looked up again at each use and null while no such canvas is in the scenes, so read it only
    /// after Open.
    /// </summary>
    private static CompendiumCanvas Canvas => World.Current.Scenes.FindFirst<CompendiumCanvas>()!;

    [Sample(In = "MainMenu")]
    public static void Compendium()
    {
        Open(known: 7);
        InvokeAlternatives.InvokeAfterMultipleFrames(RoutineHost.Instance, 3, static () =>
        {
            // The dropdown changes first, so index 4 counts in the list as it stands after that
            // change.
            Canvas.DiceCanvas.ListDiceDropdown.Value = 1;
            Canvas.DiceCanvas.Items[4].OnClick();
        });
    }

    [Sample(In = "MainMenu")]
    public static void CompendiumComplete()
    {
        PlayerProgressionData.Instance.UnlockAllProgression();
        Open(known: 1);
    }

    [Sample(In = "MainMenu")]
    public static void CompendiumBlessings()
    {
        Open(known: 2);
        MenuSamples.Press("Compendium", "Blessings");
    }

    [Sample(In = "MainMenu")]
    public static void CompendiumSentinels()
    {
        Open(known: 2);
        MenuSamples.Press("Compendium", "Sentinels");
    }

    /// <param name="known">One in so many things has been met.</param>
    public static void Discover(int known)
    {
        CharactersList.Instance.GetCharacter("Vizuvodad")!.CharacterProgression.CharacterUnlocked = true;
        var dice = AllPlayerDicesList.Instance.Dice.Where(static die => die.CompendiumItemState != CompendiumItemState.Locked);
        var blessings = OmensListsList.Instance.GetAllOmensList().SelectMany(static list => list.OmenDatas);
        DicesRewardsListsList.Instance.DiceDiscovered(Some(dice), dontGetOtherTiersDiscover: true);
        OmensListsList.Instance.BlessingsDiscovered(
            Some(blessings.Where(static omen => omen.CompendiumItemState != CompendiumItemState.Locked))
        );
        CompanionsListsList.Instance.SentinelsDiscovered(Some(CompanionsListsList.Instance.Companions));

        // Keeps positions 0, 7, 14 and so on when known is 7, and everything when it is 1; zero
        // would divide by zero. For dice and blessings the positions are counted after the locked
        // ones have been dropped.
        List<T> Some<T>(IEnumerable<T> things) => [.. things.Where((_, index) => index % known == 0)];
    }

    private static void Open(int known)
    {
        Discover(known);
        TitleSamples.Title();
        MenuSamples.Press("Entries", "Compendium");
    }
}
