using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>A player before the first page of an event, whatever its condition says.</summary>
internal sealed class EventVisit : IDisposable
{
    private readonly Purse before;
    private readonly Obliging player;

    /// <param name="prepare">Without it, the player can pay for everything.</param>
    public EventVisit(string name, bool isAnimated = false, Action? prepare = null, int seed = 1)
    {
        Node = new(
            name,
            isAnimated,
            () =>
            {
                (prepare ?? Enrich)();
                SaveSystem.Instance.SaveDiceInventoryCompanionOmenPlayerRun();
                MapHandler.Instance.SetEventDebug(AssetsReference.Asset<CustomEventSetup>(name));
            },
            seed
        );
        Node.StepUntil(static () => EventBot.IsWaiting);
        Node.Play(static gestures => gestures.Wait(20));
        before = Purse.Now;
        player = new();
        Brought = RunMemory.Belongings();
    }

    public NodeTest Node { get; }

    /// <summary>All that the player owned before the first page.</summary>
    public Dictionary<string, string> Brought { get; }

    /// <summary>The save as it stood before the last button of the last page, where the event has led through several.</summary>
    public string? SavedBeforeLastPress => player.Saved;

    public List<EventButton> Buttons => [.. EventBot.Panel!.EventButtons];

    public List<string> Options => Buttons.ConvertAll(static button => button.EventButtonData.EventAction.Name);

    public Purse Change => Purse.Now - before;

    public static void Enrich()
    {
        PlayerData.Instance.CurrentGold = 200;
        PlayerData.Instance.CurrentPlayerHearts = 2;
        NodeVisit.AddSentinels("BastionTurtle");
        PlayerDiceHolder.Instance.DicePool.IncreaseDiceAmount(
            AssetsReference.Asset<PlayerDice>("Starlight++Die"),
            4,
            insertAsFirst: false,
            updateDicePoolText: true
        );
    }

    public static void Ruin()
    {
        PlayerData.Instance.CurrentGold = 0;
        PlayerData.Instance.CurrentPlayerHearts = 1;
        PlayerCurrentOmens.Instance.GetOmenDataList().ForEach(OmenChannels.Current.OnDestroyOmen.Raise);
    }

    /// <summary>Of an event that draws its options, the first run in which it offers this one.</summary>
    public static EventVisit Offering(string name, string option, bool isAnimated, Action? prepare = null)
    {
        for (var seed = 1; seed < 20; seed++)
        {
            var visit = new EventVisit(name, isAnimated, prepare, seed);
            if (visit.Options.Contains(option))
                return visit;
            visit.Dispose();
        }
        throw new InvalidOperationException($"{name} never offers {option}");
    }

    public EventButton Button(string option) => Buttons[Options.IndexOf(option)];

    public void Press(string option) => Click(Button(option));

    public void Click(Component thing)
    {
        Node.Click(thing);
        Node.Play(static gestures => gestures.Wait(60));
    }

    /// <summary>Takes whatever comes of the choices so far, and stays on the map a while to see that nothing else follows.</summary>
    public void Finish()
    {
        Node.LeaveToBot(player);
        Node.Play(static gestures => gestures.Wait(120));
        Assert.Equal(1, Node.ReturnsToMap);
        Assert.False(SaveSystem.Instance.OnBattle.Load());
        Assert.Null(EventBot.Panel);
    }

    public void Dispose() => Node.Dispose();

    /// <summary>Takes the first of every offer and the last button of every page.</summary>
    private sealed class Obliging() : Careless(new(1))
    {
        public string? Saved { get; private set; }

        public override Dice Choose(IReadOnlyList<Dice> offer) => offer[0];

        public override OmenData Choose(IReadOnlyList<OmenData> offer) => offer[0];

        public override EventAction Choose(IReadOnlyList<EventAction> options)
        {
            Saved = SavedRun.Now;
            return options[^1];
        }

        public override bool HasWhim(int oneIn) => false;
    }
}
