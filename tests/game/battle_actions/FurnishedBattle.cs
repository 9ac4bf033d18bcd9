using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>Battles with sentinels, effects on everybody, dice to choose and something for every count.</summary>
internal static class FurnishedBattle
{
    /// <summary>What the conditions of actions ask for, where one battle can't have it all.</summary>
    private static readonly Action<Arena>[] Twists =
    [
        static _ => { },
        static battle => battle.Cast("MoveOrbsAction", 1),
        static battle => battle.Cast("MoveOrbsAction", 2),
        static battle => battle.Cast("MoveOrbsAction", 3),
        static battle => battle.Cast("DrawHex", 1),
        static battle => battle.Do(() => battle.Enemies[1].Corruption.Purify(48, null, CorruptionPurifyModifierEnum.PIERCE)),
    ];

    /// <summary>The first such battle in which the first die of the hand shows the face and can be cast.</summary>
    /// <param name="dice">What the whole bag consists of, in place of plain dice.</param>
    public static Arena ToCast(ShownFace face, string character, Dice? dice = null)
    {
        foreach (var twist in Twists)
        {
            var battle = Begin(character, dice: dice);
            twist(battle);
            if (Move.Find(battle.Show(battle.Hand[0], face)).Any())
                return battle;
            battle.Dispose();
        }
        throw new ArenaException("No battle lets the player cast it");
    }

    public static Arena Begin(string character, ShownFace? enemyRolls = null, Dice? dice = null)
    {
        var battle = Arena
            .With(character)
            .Corrupted(2, of: 40)
            .WithSentinel("CogAnt", rolls: Arena.PlainFace)
            .WithSentinel("CogAnt")
            .AgainstDummy(90, rolls: enemyRolls ?? new("Corrupt", 1))
            .AgainstDummy(50);
        if (dice is not null)
            battle.Carrying(dice.Name, 10);
        battle.Cast(Arena.PlainFace, on: battle.Enemy);
        battle.Do(() => Furnish(battle));
        battle.Show(battle.Hand[1], new("Corrupt", 1, "RandomPurify", 1));
        battle.Show(battle.Hand[2], new("Confuse", 1));
        return battle;
    }

    /// <summary>Ends the turn, whatever the hand would have to use first.</summary>
    public static void LetEnemiesAct(Arena battle) =>
        battle.Do(static () => GameStateManager.Instance.SetState(GameStateManager.Instance.EndPlayerTurnState));

    /// <summary>The character whose own dice have the action, since soul heat and orbs work for nobody else.</summary>
    public static string CharacterFor(BattleAction action) =>
        DiceWith(action).Select(static die => die.Character?.Name).FirstOrDefault(static name => name is "Ravavi" or "Duzuv") ?? "Vevuvu";

    /// <summary>The game's own dice that show the action.</summary>
    public static IEnumerable<PlayerDice> DiceWith(BattleAction action) =>
        World
            .Current.Assets.All<PlayerDice>()
            .Where(die => die.GetDiceFaces().Any(face => face.BattleAction == action || face.SecondBattleAction == action));

    /// <summary>Two, unless the logic can't cast it so or the game's own dice show it without a value.</summary>
    public static int ValueFor(BattleAction action, ActionLogic logic)
    {
        var isShownWithout = World
            .Current.Assets.All<Dice>()
            .SelectMany(static die => die.GetDiceFaces())
            .Any(face => face.BattleAction == action && face.ActionValue == EffectsValues.NO_VALUE);
        var goesWithout = isShownWithout && logic.CanCast(action, EffectsValues.NO_VALUE);
        return goesWithout || !logic.CanCast(action, 2) ? EffectsValues.NO_VALUE : 2;
    }

    private static void Furnish(Arena battle)
    {
        foreach (var unit in battle.Enemies.Append(battle.Sentinels[0]).Append(battle.Player))
        {
            Give(unit, "AfflictionEffect", 1);
            Give(unit, "ReliefEffect", 2);
        }
        Give(battle.Enemy, "WaveEffect", 4);
        Give(battle.Player, "LightShieldEffect", 3);
        Give(battle.Player, "ChantingEffect", 3);
        Give(battle.Player, "AstriumEffect", 9);
        battle.Sentinels[0].Corruption.Corrupt(1, null, CorruptionPurifyModifierEnum.PIERCE);
        battle.Sentinels[1].Corruption.Corrupt(99, null, CorruptionPurifyModifierEnum.PIERCE);
        BattleActionsList.Instance.GetBattleAction("SentinelLinkRockPlate")!.CastTargetAmount(battle.Sentinels[0], 2, battle.Player);
        BattleActionsList.Instance.GetBattleAction("Wound")!.CastAmount(2, battle.Player);
        SoulHeat.Instance.ModifySoulHeat(6);
        EvilSoulHeat.Instance.ModifyEvilSoulHeat(3);
        var holder = PlayerDiceHolder.Instance;
        foreach (var tier in new[] { DiceTier.Safe, DiceTier.Balanced, DiceTier.Risky })
        {
            var die = battle.World.Assets.All<PlayerDice>().First(die => die.DiceTier.Name == tier && die.Character?.Name == "Any");
            holder.DicePool.IncreaseDiceAmount(die, 1, insertAsFirst: false, updateDicePoolText: true);
            holder.DrawPool.IncreaseDiceAmount(die, 1, insertAsFirst: false, updateDicePoolText: true);
        }
        holder.CorruptedTimesAmount = 1;
        holder.ApianSkyFallAmount = 2;
        holder.ConvertedDiceAmount = 3;
        holder.EnhancedDiceAmount = 4;
        holder.OrbsMovedAmount = 5;
        holder.GoddessVerdictAmount = 6;
        holder.ShuffledPoolAmount = 7;
        holder.CosmicOrbCastedAmount = 8;

        void Give(SceneObject unit, string effect, int amount) => unit.Effects.AddEffect(battle.World.Assets.Find<Effect>(effect)!, amount);
    }
}
