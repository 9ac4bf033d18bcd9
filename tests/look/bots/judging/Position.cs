namespace Ondrel.Look;

/// <summary>
/// The battle at the moment of a choice: says what an <see cref="Outcome"/> is worth in it, in points of an enemy's corruption.
/// </summary>
internal sealed class Position
{
    /// <summary>What seems to do nothing is cast all the same, last of all.</summary>
    public const float Curiosity = .01f;

    /// <summary>For an enemy's fall, and for each point of the blows that end with it.</summary>
    private const float Fall = 5,
        Threat = 2.5f;

    /// <summary>
    /// For each point on the player's meter after the enemies' turn; for each beyond the safe ones; and for each too many.
    /// </summary>
    private const float OwnPoint = .7f,
        HighPoint = 1,
        FatalPoint = 3;

    /// <summary>For a meter that the coming blows would fill. Less than the heart, since later casts may still avert it.</summary>
    private const float Peril = 10;

    private const float LastHeart = 1000;

    /// <summary>The room on the meter that the next turn's blows are likely to need.</summary>
    private const float SafeRoom = 4;

    /// <summary>Of its worth, for a virtue that stays open for the next turn.</summary>
    private const float NextTurn = .3f;

    /// <summary>A copy with no more than this falls within a turn of the first.</summary>
    private const float CloseTogether = 12;

    /// <summary>From this turn on thorns are borne: who only heals and guards against them never ends the battle.</summary>
    private const int Patience = 8;

    private readonly Foe[] foes = [.. CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Select(static unit => new Foe(unit))];

    private readonly (int Slot, float Worth, bool IsOpen, bool IsUsed)[] virtues =
    [
        .. RunesPanelInitializer.Instance.Virtues.Select(static virtue =>
            (
                virtue.Rune.Index,
                Worth.Of(virtue.Rune),
                virtue.ActionEnabled,
                PlayerCurrentRunes.Instance.UsedRuneIndexes.Contains(virtue.Rune.Index)
            )
        ),
    ];

    /// <summary>Those whom what is left of the turn can free.</summary>
    private readonly HashSet<Foe> prey = [];

    /// <summary>What the others will do to the player.</summary>
    private readonly float blows;

    private readonly float shield;

    /// <summary>The source of the corruption, if the turn can free that enemy: then nobody else matters.</summary>
    private Foe? lastOfAll;

    /// <param name="options">All that the player could do now.</param>
    public Position(IReadOnlyList<(Move Move, Outcome Outcome)> options)
    {
        FindPrey(options);
        var effects = Player.Effects;
        var list = EffectsList.Instance;
        // A dodge is trusted only by half: a heart is lost in the turn in which it fails.
        var undodged = 1 - Math.Min(100, effects.IsEffectActiveGetAmount(list.DodgeEffect)) / 200f;
        blows = foes.Except(prey).Sum(static foe => foe.Blow) * undodged;
        shield = effects.IsEffectActiveGetAmount(list.LightShieldEffect);
    }

    private static SceneObject Player => BattleHandler.Instance.PlayerSceneObject!;

    private static bool IsPatient => (PlayerRunData.Instance.CurrentBattle?.BattleTurnCounter ?? 0) < Patience;

    private bool IsLastTurn => prey.Count == foes.Length;

    public float WorthOf(Outcome outcome, Move move)
    {
        var (now, later, hearts, refreshes) = outcome;
        var worth = HeartsWorth(hearts) + refreshes * virtues.Where(static virtue => !virtue.IsOpen).Sum(static virtue => virtue.Worth);
        var own = now.Own;
        var moreBlows = later.Own;
        foreach (var foe in foes)
        {
            var change = ChangeOf(foe, now, move);
            worth += WorthOf(foe, change) - ChangeOf(foe, later, move);
            if (change < 0)
            {
                own += IsPatient ? foe.Thorns : 0;
                moreBlows -= Math.Min(-change, foe.LooseDoom);
            }
            else if (change > 0 && foe.Room > 0 && change >= foe.Room)
                moreBlows += foe.ExtraBlow;
        }
        return worth + OwnWorth(own, moreBlows);
    }

    private static float HeartsWorth(float change)
    {
        if (change >= 0)
            return change * Worth.Heart;
        if (Player.Effects.IsEffectActive(PlayerEffectsList.Instance.IndigoSoulEffect))
            return 0;
        return PlayerData.Instance.CurrentPlayerHearts > 1 ? change * Worth.Heart : change * LastHeart;
    }

    private void FindPrey(IReadOnlyList<(Move Move, Outcome Outcome)> options)
    {
        var things = options.ToLookup(static option => option.Move.Thing);
        if (Array.Find(foes, foe => foe is { IsSource: true, IsEndless: false } && foe.Left <= Reach(foe)) is { } source)
        {
            prey.UnionWith(foes);
            lastOfAll = source;
            return;
        }
        var spent = 0f;
        foreach (var foe in foes.Where(foe => !foe.IsEndless && !IsSpared(foe)).OrderBy(static foe => foe.Left / (1 + foe.Blow)))
        {
            if (spent + foe.Left > Reach(foe))
                continue;
            spent += foe.Left;
            prey.Add(foe);
        }

        float Reach(Foe foe) => things.Sum(uses => uses.Max(use => Math.Max(0, -ChangeOf(foe, use.Outcome.Now, use.Move))));
    }

    /// <summary>A move that is aimed at no enemy has the first in the place of the aimed one.</summary>
    private float ChangeOf(Foe foe, Corruptions changes, Move move)
    {
        var aimed = Array.Find(foes, it => it.Unit == move.Target) ?? foes[0];
        return foe == aimed ? changes.Aimed : changes.Other;
    }

    private bool IsSpared(Foe foe) =>
        foe.IsCopy && Array.Exists(foes, other => other.IsCopy && other.Left > Math.Max(foe.Left, CloseTogether));

    private float WorthOf(Foe foe, float change)
    {
        if (change == 0)
            return 0;
        if (change > 0)
            return -change - foe.Vendetta * 2 * Threat;
        if (foe.IsEndless || IsSpared(foe) && -change >= foe.Left)
            return Curiosity;
        if (IsSpared(foe))
            return -change / 2;
        var share = Math.Min(1, -change / foe.Left);
        var isHunted = lastOfAll is null ? prey.Contains(foe) : foe == lastOfAll;
        // The weakest first: an enemy that has fallen strikes no more.
        return share * (foe.Left + 1 + (isHunted || share == 1 && lastOfAll is null ? Fall + foe.Blow * Threat : 0));
    }

    /// <summary>The meter is a danger, but it also opens virtues: who is safe stays high on it.</summary>
    private float OwnWorth(float change, float moreBlows)
    {
        var meter = Player.Corruption;
        var before = meter.CurrentCorruption;
        var blocked = Math.Clamp(change, 0, shield);
        var after = Math.Max(0, before + change - blocked);
        if (change > 0 && after >= meter.MaxCorruption)
            return HeartsWorth(-1);
        var worth = Strain(before + Math.Max(0, blows - shield)) - Strain(after + Math.Max(0, blows + moreBlows + blocked - shield));
        if (IsLastTurn)
            worth *= Curiosity;
        foreach (var (slot, virtueWorth, isOpen, isUsed) in virtues)
        {
            var opens = (slot <= after ? 1 : 0) - (slot <= before ? 1 : 0);
            worth += opens * virtueWorth * (opens > 0 && !isOpen && !isUsed ? 1 : NextTurn);
        }
        // A shield that isn't needed now may be of use to other dice.
        return moreBlows < 0 ? worth + Curiosity : worth;
    }

    private static float Strain(float corruption)
    {
        var most = Player.Corruption.MaxCorruption;
        var tooMany = corruption - most + 1;
        return corruption * OwnPoint
            + Math.Max(0, corruption - most + SafeRoom) * HighPoint
            + (tooMany > 0 ? Peril + tooMany * FatalPoint : 0);
    }
}
