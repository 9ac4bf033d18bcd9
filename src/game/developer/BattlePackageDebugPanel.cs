/*
 * Shows one battle as a card and, when it is pressed, moves the run to that battle. Add builds the
 * card with empty places, and Initialize has to fill it before a press, since the jump reads
 * Package and Area. The press hands GoToBattle to DeveloperJump, which chooses the enemies,
 * prepares the battle scene and then sets area, level and node on the shared map.
 */
namespace Ondrel;

/// <summary>One battle of the list: whom it brings, and the way straight into it.</summary>
public sealed class BattlePackageDebugPanel : Component
{
    /// <summary>
    /// Compared with the name of a package's first enemy, so they have to match the data letter for
    /// letter.
    /// </summary>
    private const string FirstPhase = "OndrelAvatar",
        SecondPhase = "SolsticeOndrel";

    /// <summary>
    /// Enemies beyond the third get no figure on the card.
    /// </summary>
    private const int MostEnemies = 3;

    private const float EnemySpacing = 132;

    private CorruptedAnimalDebug[] enemies = [];
    private Label nameText = null!,
        scenarioText = null!;

    public BattleCorruptedAnimals Package { get; private set; } = null!;

    /// <summary>The first whose maps have this battle. Events bring battles that no map has.</summary>
    public AreaEnum? Area { get; private set; }

    private static MapHandler Map => MapHandler.Instance;

    /// <summary>
    /// Taken from the package's own order, not from the shuffled one on the card. A package needs
    /// at least one enemy.
    /// </summary>
    private string FirstEnemy => Package.CorruptedAnimals[0].Name;

    public static BattlePackageDebugPanel Add(Box place)
    {
        var card = place.On("frame/well", padding: default).Object;
        return card.Add<BattlePackageDebugPanel>(panel =>
        {
            panel.enemies = [.. Enumerable.Range(0, MostEnemies).Select(_ => CorruptedAnimalDebug.Add(card))];
            panel.nameText = card.NewLabel("", 0, 84, 400, 30, TextSizes.Small).Bold();
            panel.scenarioText = card.NewLabel("", 0, -74, 400, 60, TextSizes.Small).Soft();
            place.AsButton(panel.BattlePackageDebugChosen);
        });
    }

    public void Initialize(BattleCorruptedAnimals package)
    {
        Package = package;
        Area = AreaEnumsList.Instance.AreaEnums.FirstOrDefault(area => area.GetAllBattleCorruptedAnimals().Contains(package));
        Object.Name = package.Name;
        nameText.Text = package.Name;
        // A copy is shuffled, because FirstEnemy depends on the order in the package.
        List<CorruptedAnimalData> shuffled = [.. package.CorruptedAnimals];
        shuffled.Shuffle(seeded: true);
        for (var i = 0; i < enemies.Length; i++)
        {
            var hasEnemy = i < shuffled.Count && HasFigure(shuffled[i]);
            enemies[i].Object.SetActive(hasEnemy);
            if (!hasEnemy)
                continue;
            // The row is centred on the card: three enemies stand at -132, 0 and 132, two at -66
            // and 66. One without a figure still counts, so its place stays empty.
            enemies[i].Initialize(shuffled[i]);
            ((RectTransform)enemies[i].Transform).SetAnchoredPositionX((i - (shuffled.Count - 1) / 2f) * EnemySpacing);
        }
        if (Area is not null)
            scenarioText.Text = "Scenario:\n" + Area.AreaEnviromentData.AreaName.GetLocalizedString();
    }

    public void BattlePackageDebugChosen() => DeveloperJump.To(GoToBattle);

    private static bool HasFigure(CorruptedAnimalData enemy)
    {
        if (Gallery.Shared.TryFind(enemy.AnimationData.Figure) is not null)
            return true;
        Debug.LogMistake($"{enemy.Name}: SkeletonDatAsset null");
        return false;
    }

    private void GoToBattle()
    {
        DeveloperJump.ChooseEnemies(Package);
        Map.SetBattleSceneSetupToBattle();
        Map.SetOverrideSetBattleScene(value: true);
        GoToArea();
    }

    private void GoToArea()
    {
        var place = Map.MapPlayerTracker;
        // Both phases lead to the heart, whatever Area says. A battle with no area leaves the
        // index as it is.
        if (FirstEnemy is FirstPhase or SecondPhase)
            place.CurrentAreaIndex = MapHandler.OndrelsHeartIndex;
        else if (Area is not null)
            place.CurrentAreaIndex = Array.FindIndex(Map.AreaOrder, other => other.AreaEnviromentData == Area.AreaEnviromentData);
        // Written on each jump, so that going to another battle clears it again.
        PlayerData.Instance.OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase = FirstEnemy == SecondPhase;
        // The history needs an entry for every area up to the current one: index 2 takes three.
        while (Map.MapHistory.VisitedArea.Count <= place.CurrentAreaIndex)
            Map.MapHistory.SetupNextAreaAndSaveMapHistory();
        Map.PopulateMap();
        // The scene builds the map once more, and has to draw the same events.
        SaveSystem.Instance.LoadRepeatedEvents();
        // A boss is a battle of the area's last level. Without an area the first test is false,
        // and only the second phase counts.
        var isBoss = Area?.AreaLevels[^1].BattleCorruptedAnimals.Contains(Package) == true || FirstEnemy == SecondPhase;
        // Counted after PopulateMap, as the last level depends on the map built there: with 12
        // levels it is 11.
        place.CurrentAreaLevelIndex = isBoss ? Map.Map.MapLevels.Count - 1 : 0;
        place.CurrentNodeIndex = 0;
    }
}
