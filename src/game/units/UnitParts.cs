namespace Ondrel;

/// <summary>What every unit has, be it the player, a sentinel or an enemy.</summary>
public static class UnitParts
{
    extension(SceneObject unit)
    {
        public UnitEffects Effects => unit.Get<UnitEffects>()!;

        public CorruptionStats Corruption => unit.Get<CorruptionStats>()!;

        public SpriteControl SpriteControl => unit.Get<SpriteControl>()!;

        /// <summary>Only for an enemy.</summary>
        public CorruptedAnimalCorruptionStats EnemyCorruption => unit.Get<CorruptedAnimalCorruptionStats>()!;

        /// <summary>Only for an enemy.</summary>
        public CorruptedAnimalData EnemyData => unit.Get<CorruptedAnimalInitializer>()!.CorruptedAnimalData;

        /// <summary>Only for a sentinel.</summary>
        public CompanionInitializer Sentinel => unit.Get<CompanionInitializer>()!;
    }
}
