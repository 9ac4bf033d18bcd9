namespace Ondrel.Look;

/// <summary>Plays the game with mouse and keys, as a player does: whichever screen is up, its <see cref="ScreenBot"/> leads.</summary>
internal sealed class Bot
{
    private const int FastestBattle = 3;

    private static readonly Type[] Kinds =
    [
        .. typeof(Bot)
            .Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(ScreenBot)) && !type.IsAbstract)
            .OrderBy(static type => type.Name, StringComparer.Ordinal),
    ];

    private readonly ScreenBot[] screens;

    /// <summary>One in a hurry, made before the battle's scene, has the game play as fast as it can.</summary>
    public Bot(World world, Skill skill, bool isHurried, Mouse? mouse = null, string? character = null, bool usesPad = false)
    {
        using var _ = world.Enter();
        Skill = skill;
        Gestures = usesPad ? new PadGestures(world) : new Gestures(mouse ?? new(world));
        screens = [.. Kinds.Select(NewScreen).OrderByDescending(static screen => screen.Layer)];
        Character = character;
        if (isHurried)
            Hurry();
    }

    /// <summary>Whom the bot chooses for a new run; without a name, whom the game has chosen already.</summary>
    public string? Character { get; }

    /// <summary>The levels to which the bot sets the ladders.</summary>
    public Profile Profile { get; init; } = new();

    public Skill Skill { get; }

    public Gestures Gestures { get; }

    /// <summary>The rewards that were chosen from, whenever one was taken.</summary>
    public List<Offer> Offers { get; init; } = [];

    /// <summary>Chooses the settings of a player who can't wait.</summary>
    public static void Hurry()
    {
        SaveSystem.Instance.BattleSpeedSetting.Save(FastestBattle);
        SaveSystem.Instance.NoDiceRollingSetting.Save(value: true);
        SaveSystem.Instance.DisableRewardAnimationsSetting.Save(value: true);
    }

    /// <summary>An offer that was not ready yet is answered anew.</summary>
    public void Remember(Offer offer)
    {
        if (Offers is [.., var last] && last.Pieces.SequenceEqual(offer.Pieces))
            Offers.Remove(last);
        Offers.Add(offer);
    }

    /// <summary>Does the next thing, before each step of the world.</summary>
    public void Step()
    {
        if (Gestures.IsIdle)
            Skill.Stray(Gestures);
        if (Gestures.IsIdle && Array.Find(screens, static screen => screen.IsUp) is { } screen)
            screen.Play();
        else if (Gestures.IsIdle && GameStateManager.InstanceOrNull is not null)
            Gestures.PutBack();
        Gestures.Step();
    }

    private ScreenBot NewScreen(Type kind)
    {
        var screen = (ScreenBot)Activator.CreateInstance(kind)!;
        screen.Bot = this;
        return screen;
    }
}
