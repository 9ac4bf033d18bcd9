/*
 * Picks a random die while the game waits for a choice from the pile. Play first brings back a
 * panel that was put aside, and picks in a later call; Pick takes a place among the previews below
 * the panel.
 */
namespace Ondrel.Look;

/// <summary>Picks a die from the pile that an action has laid open.</summary>
internal sealed class SearchBot : ScreenBot
{
    private const int StepsToFade = 20;

    public static bool IsSearching => GameStateManager.InstanceOrNull is { } states && states.CurrentState == states.ChooseDiceOnPoolState;

    public override bool IsUp => IsSearching;

    private static DicePoolPanel Panel => World.Current.Scenes.Find("SearchDice")!.GetBelow<DicePoolPanel>()!;

    private static List<DicePreview> Cards => Panel.Object.AllBelow<DicePreview>();

    public static void Pick(Gestures gestures, int place)
    {
        var card = Cards[place];
        gestures.Wait(StepsToFade);
        gestures.Click(card.Object);
        gestures.Leave();
        gestures.Wait(StepsToFade);
    }

    public override void Play()
    {
        // A panel neither put aside nor opened gets no gesture, and the next Play looks again.
        if (Panel.IsPutAside)
            Gestures.Click(Panel.UnhideButton!.Object);
        else if (Panel.IsOpened)
            Pick(Gestures, Skill.Luck.Int(0, Cards.Count));
    }
}
