/*
 * Opens the developers' panels over a battle or the main menu. The samples for blessings and dice
 * build on DeveloperBattles, which opens the run panel, and then press a button inside it; the
 * others add a tool of their own, with a separate call to open it where one is needed.
 */
using Ondrel.Scenes;

namespace Ondrel.Look;

/// <summary>What the developers' keys open.</summary>
internal static class DeveloperSamples
{
    /// <summary>
    /// The close action is empty, so closing the panel runs nothing further from here.
    /// </summary>
    [Sample(In = "BattleScene", After = 9)]
    public static void DeveloperBattles() => DeveloperTools.AddRunPanel(close: static () => { }).Open();

    [Sample(In = "BattleScene", After = 9)]
    public static void DeveloperBlessings()
    {
        DeveloperBattles();
        MenuSamples.Press("Developer tools", "Blessings");
    }

    [Sample(In = "BattleScene", After = 9)]
    public static void DeveloperDice()
    {
        DeveloperBattles();
        MenuSamples.Press("Developer tools", "Dice");
    }

    [Sample(In = "BattleScene", After = 9)]
    public static void DeveloperStates() => BattleStates.Add();

    [Sample(In = "MainMenu")]
    public static void DeveloperModifiers() => DeveloperTools.AddRunModifiers().Open();

    [Sample(In = "MainMenu")]
    public static void DeveloperSounds() => DeveloperTools.AddSoundBoard().Open();

    [Sample(In = "MainMenu")]
    public static void DeveloperEffects() => DeveloperTools.AddEffectsAndActions().Open();

    [Sample(In = "MainMenu")]
    public static void DeveloperConsole()
    {
        DebugConsole.Add();
        // Logs one line per sound event after the console has been added, which gives it text to
        // show.
        foreach (var sound in World.Current.Assets.All<SoundEvent>())
            Debug.Log($"{sound.Name} is on the bus {sound.Bus}");
    }
}
