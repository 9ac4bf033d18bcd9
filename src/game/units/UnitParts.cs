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
    }
}
