namespace Ondrel;

/// <summary>What every unit has, be it the player, a sentinel or an enemy.</summary>
public static class UnitParts
{
    extension(SceneObject unit)
    {
        public UnitEffects Effects => unit.Get<UnitEffects>()!;

        public CorruptionStats Corruption => unit.Get<CorruptionStats>()!;

        public SpriteControl SpriteControl => unit.Get<SpriteControl>()!;

        /// <summary>Only for a sentinel or an enemy.</summary>
        public UnitsDiceActivation DiceActivation => unit.Get<UnitsDiceActivation>()!;

        /// <summary>Only for an enemy.</summary>
        public CorruptedAnimalInitializer Enemy => unit.Get<CorruptedAnimalInitializer>()!;

        /// <summary>Only for an enemy.</summary>
        public CorruptedAnimalData EnemyData => unit.Enemy.CorruptedAnimalData;

        /// <summary>Only for an enemy.</summary>
        public CorruptedAnimalCorruptionStats EnemyCorruption => unit.Get<CorruptedAnimalCorruptionStats>()!;

        /// <summary>Only for an enemy.</summary>
        public CorruptedAnimalActivation EnemyActivation => unit.Get<CorruptedAnimalActivation>()!;

        /// <summary>Only for an enemy.</summary>
        public CorruptedAnimalSpriteControl EnemySpriteControl => unit.Get<CorruptedAnimalSpriteControl>()!;

        /// <summary>Only for a sentinel.</summary>
        public CompanionInitializer Sentinel => unit.Get<CompanionInitializer>()!;

        /// <summary>For whatever rises from the unit and is read for so long.</summary>
        public void HideName(float seconds) => unit.Get<TargetInstance>()?.TooltipNameInstance?.MakeWay(seconds);
    }

    /// <summary>Not every unit does: one that has just been defeated is in the battle until the queue sees it off.</summary>
    public static SceneObject? PickStanding(this List<SceneObject> units) =>
        units.FindAll(static unit => !unit.Corruption.IsDefeated()) is { Count: > 0 } standing ? standing.PickRandom(seeded: true) : null;
}
