namespace Ondrel.Look;

/// <summary>What players' own pictures and words look like among the game's.</summary>
internal static class ModSamples
{
    /// <summary>All that <see cref="TitleSamples.VeteranTitle"/> has, and the mods of the page on mods.</summary>
    [Sample(In = "MainMenu", WithMods = true)]
    public static void ModdedTitle() => TitleSamples.VeteranTitle();

    [Sample(In = "BattleScene", After = .5)]
    public static void ModdedSentinels()
    {
        CurrentCompanions.Instance.AddCompanion(new(NewSentinel(), 1));
        CurrentCompanions.Instance.AddCompanion(new(NewSentinel(), 3));
        CompanionPanel.Instance.OnInitializeCompanions();
        RoutineHost.Instance.WaitUntil(
            static () => BattleBot.IsFree,
            static () => CurrentCompanions.Instance.ActiveCompanions[0].Corruption.Corrupt(99)
        );
    }

    [Sample]
    public static void ModdedSentinelCard()
    {
        var screen = Widgets.NewScreen("Cards", Layers.Menu);
        CompanionRewardInstance.Add(screen, 0, 0, CompanionRewardInstanceType.PREVIEW).InitializeCompanionReward(new(NewSentinel(), 0));
    }

    private static CompanionData NewSentinel()
    {
        var model = CompanionsListsList.Instance.GetCompanionData("CogAnt")!;
        var looks = new AnimationData();
        looks.SetupModded(Read("animals/fox"), Read("animals/fox/blighted"));
        return new()
        {
            Name = "Paper Fox",
            CompanionNameModded = "Paper Fox",
            CompanionDescriptionModded = "It {never} blinks, <b>whoever looks.",
            Character = model.Character,
            AnimationData = looks,
            CompanionLevels = model.CompanionLevels,
            CompanionLevelsModded = model.CompanionLevels,
        };

        static Sprite? Read(string picture) => PictureFile.TryRead(picture, ModFolder.Draw(picture));
    }
}
