namespace Ondrel.Look;

/// <summary>Knows from a <see cref="Trial"/> what each move does, weighs that for the battle at hand, and takes what helps most.</summary>
internal sealed class Careful(RandomStream luck) : Skill(luck)
{
    /// <summary>In points of an enemy's corruption.</summary>
    private const float Heart = 14,
        Fall = 5,
        OwnPoint = 1.5f,
        Threat = 2.5f;

    /// <summary>What seems to do nothing is cast all the same, last of all, and on an enemy rather than on the player.</summary>
    private const float Curiosity = .01f;

    /// <summary>What no trial can see, for it pays off only after more than two turns or in need.</summary>
    private static readonly Dictionary<string, float> Unseen = new()
    {
        ["IndigoSoulAction"] = Heart / 2,
        ["MoveOrbsAction"] = 2,
        ["CatalystAction"] = 2,
        ["StarEchoAction"] = 2,
        ["CosmicDustAction"] = 2,
        ["CosmicExpansionAction"] = 2,
        ["VowReinforcementAction"] = 2,
        ["ProtectiveSacramentAction"] = 2,
        ["CosmicInscriptionAction"] = 2,
        ["DevotionInscriptionAction"] = 2,
        ["KnowledgeInscriptionAction"] = 2,
        ["RedemptionInscriptionAction"] = 2,
        ["ForgivenessAction"] = 2,
        ["CelestialRegretAction"] = 2,
        ["PenitenceBurstAction"] = 2,
    };

    private static SceneObject Player => BattleHandler.Instance.PlayerSceneObject!;

    private static List<SceneObject> Enemies => CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;

    public override Move? Choose(List<Move> moves)
    {
        var weighed = moves.ConvertAll(Weigh);
        // A virtue that is cast before the refresh can be cast twice.
        if (weighed.Exists(static it => it is { Move.Thing: RuneInstance, Worth: > 0, Refreshes: false }))
            weighed.RemoveAll(static it => it.Refreshes);
        // What reads the soul's heat waits until the other dice have raised it.
        var best = weighed
            .Where(static it => it.Worth > 0)
            .MaxBy(static it => (it.HelpsOtherDice, !Trial.ReadsHeat(it.Move.Face), it.Worth))
            ?? weighed.Where(static it => it.Move.Face.MustUse).MaxBy(static it => it.Worth);
        if (best?.Move is not { MostChosen: > 1 } choice)
            return best?.Move;
        var others = weighed
            .Where(it => it != best && it.Move.Thing == choice.Thing && it.Worth > Curiosity)
            .OrderByDescending(static it => it.Worth)
            .Take(choice.MostChosen - 1);
        return choice with { Chosen = [.. choice.Chosen, .. others.Select(static it => it.Move.Chosen[0])] };
    }

    /// <summary>Only a die that is better than those in the pool: any other makes the good ones come less often.</summary>
    public override Dice? Choose(IReadOnlyList<Dice> offer)
    {
        var usual = AssetsReference.Instance.DicePool.GetAllDices().Select(Worth.Of).DefaultIfEmpty().Average();
        return offer.Where(die => Worth.Of(die) > usual).MaxBy(Worth.Of);
    }

    public override OmenData? Choose(IReadOnlyList<OmenData> offer) => offer.Where(static omen => Worth.Of(omen) >= 0).MaxBy(Worth.Of);

    public override RuntimeCompanion Choose(IReadOnlyList<RuntimeCompanion> offer) =>
        offer.MaxBy(static sentinel => Worth.Of(sentinel.LevelEntry.CompanionDice))!;

    /// <summary>A heart where one is missing, else star shards.</summary>
    public override EventAction Choose(IReadOnlyList<EventAction> prayers) =>
        prayers.MaxBy(static prayer =>
            prayer switch
            {
                GainHeartEventAction => 2,
                GoldRewardShrineEventAction => 1,
                _ => 0,
            }
        )!;

    public override DiceFace ChooseFace(DiceInstance die) => die.Dice.GetDiceFaces().MaxBy(face => HandWorth.Of(face, die))!;

    private static Weighed Weigh(Move move)
    {
        if (HandWorth.Of(move) is { } ofDice)
            return new(move, ofDice, HelpsOtherDice: ofDice > 0);
        if (OddsWorth.Of(move.Face) is { } ofOdds)
            return new(move, ofOdds, HelpsOtherDice: true);
        var trial = Trial.Of(move);
        if (SentinelWorth.Of(move) is { } known)
            return new(move, known + WorthOf(AddedByBlessings(move, trial), move));
        var outcome = trial.Outcome + AddedByBlessings(move, trial);
        var unseen = Unseen.GetValueOrDefault(move.Face.BattleAction!.Name);
        return outcome == default
            ? new(move, unseen + (move.Target == Player ? Curiosity / 2 : Curiosity))
            : new(move, unseen + WorthOf(outcome, move), HelpsOtherDice: outcome.Later.Aimed < 0, Refreshes: outcome.Refreshes > 0);
    }

    /// <summary>What does harm by itself may feed a blessing. Only those are tried that explain a word of the action.</summary>
    private static Outcome AddedByBlessings(Move move, Trial trial)
    {
        var words = move.Face.BattleAction!.BaseBattleActionData?.Tags ?? [];
        return PlayerCurrentOmens
            .Instance.GetOmenDataList()
            .Where(blessing => blessing.Tags.Any(words.Contains))
            .Aggregate(default(Outcome), (sum, blessing) => sum + (trial with { Held = blessing.Name }).Outcome - trial.Outcome);
    }

    private static float WorthOf(Outcome outcome, Move move)
    {
        var now = outcome.Now;
        var later = outcome.Later;
        var aimed = BattleHandler.Instance.IsTargetEnemy(move.Target) ? move.Target : Enemies.FirstOrDefault();
        var worth = outcome.Hearts * Heart + OwnWorth(now.Own);
        if (outcome.Refreshes > 0)
            worth += outcome.Refreshes * ClosedVirtuesWorth();
        foreach (var enemy in Enemies)
            worth += enemy == aimed ? FoeWorth(enemy, now.Aimed) - later.Aimed : FoeWorth(enemy, now.Other) - later.Other;
        // A shield is worth no more than the blows that are coming.
        return worth + OwnPoint * (later.Own < 0 ? Math.Min(-later.Own, Enemies.Sum(Danger) + Curiosity) : -later.Own);
    }

    private static float ClosedVirtuesWorth() =>
        RunesPanelInitializer.Instance.Virtues.Where(static virtue => !virtue.ActionEnabled).Sum(static virtue => Worth.Of(virtue.Rune));

    private static float OwnWorth(float change)
    {
        var meter = Player.Corruption;
        if (change <= 0)
            return Math.Min(-change, meter.CurrentCorruption) * OwnPoint;
        return meter.CurrentCorruption + change >= meter.MaxCorruption ? -Heart : -change * OwnPoint;
    }

    private static float FoeWorth(SceneObject enemy, float change)
    {
        var stats = (CorruptedAnimalCorruptionStats)enemy.Corruption;
        if (change == 0)
            return 0;
        if (change > 0)
            return -change - (stats.CurrentOverCorruption + change >= stats.MaxOverCorruption ? Fall : 0);
        if (stats.InfinityCorruption)
            return Curiosity;
        // The weakest first: an enemy that has fallen strikes no more.
        return -change < stats.CurrentCorruption
            ? -change * (1 + 1 / stats.CurrentCorruption)
            : stats.CurrentCorruption + 1 + Fall + Danger(enemy) * Threat;
    }

    /// <summary>What the enemy is about to do to the player.</summary>
    private static int Danger(SceneObject enemy) =>
        Move.DiceOf(enemy).Sum(static die => die.ActionFace.IsPurifyCorruptAction(corrupt: true) ? die.ActionFace.ModifiedActionValue : 1);

    private sealed record Weighed(Move Move, float Worth, bool HelpsOtherDice = false, bool Refreshes = false);
}
