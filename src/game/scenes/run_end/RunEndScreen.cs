/*
 * Builds the panel that closes a run, along one path for both endings: the two templates call
 * Build, which lays out scenery and words, has ScoreScreen make the score, and adds the
 * constellation last. Pictures are added from back to front, so the order of calls is the order of
 * layers. The map, the enemies and the run's time are read while building, so that state must
 * still stand when a template is created. The stars' times count from that moment too.
 */
namespace Ondrel.Scenes;

/// <summary>
/// Tells how a run went. Night falls over the battle, and in it stands the sign of the whale that rules the reef: the further
/// the player has climbed, the more of its stars are lit.
/// </summary>
public static class RunEndScreen
{
    /// <summary>
    /// Star i starts at .5 + i * .16 seconds, so the last of the eight starts at 1.62 and is full
    /// at 2.02.
    /// </summary>
    private const float SecondsBeforeStars = .5f,
        SecondsBetweenStars = .16f,
        StarSeconds = .4f,
        DawnSeconds = 1.4f;

    /// <summary>
    /// ScoreScreen tints its night cover with this as well, at an alpha of its own, so a change
    /// shows there too.
    /// </summary>
    public static readonly Color Dusk = Color.Hex("#0A1450").WithAlpha(.7f);

    private static readonly Color Unlit = Color.Hex("#6A86C8").WithAlpha(.5f);

    /// <summary>The stars of the whale, from her fin to her fluke.</summary>
    private static readonly Vector2[] Stars =
    [
        new(72, -182),
        new(-48, -77),
        new(-267, -23),
        new(-202, 58),
        new(-60, 82),
        new(75, 18),
        new(198, 10),
        new(279, 115),
    ];

    public static Template LostTemplate { get; } = new("PlayerLosePanel", static thing => Build(thing, isWon: false));

    public static Template WonTemplate { get; } = new("PlayerVictoryPanel", static thing => Build(thing, isWon: true));

    private static SoundEvent SignStarLights => AssetsReference.Asset<SoundEvent>();

    private static void Build(SceneObject thing, bool isWon)
    {
        var panel = thing.Add<PlayerLoseVictoryPanel>();
        panel.Victory = isWon;
        panel.OndrelPurifiedCutsceneHandlerTemplate = EndingScene.Template;
        var screen = Screen.Over(isWon ? "RunWon" : "RunLost", Layers.RunEnd, thing);
        panel.Screen = screen;
        screen.Content.Add<HitRect>();
        panel.BackgroundFade = screen.Content.NewCover("Dusk").Add<Plain>(static dusk => dusk.Color = Dusk);
        screen.Content.NewPicture("title/stars");
        // Whatever hangs from this box fades as one and is switched off afterwards. The dusk, the
        // sky's stars and the continue button belong to the screen itself and stay.
        var outcome = screen.At(0, 0, 1920, 1080);
        panel.Outcome = outcome.Object.Add<FadeCanvasGroup>(static fade =>
        {
            fade.StartFadeCanvasEnabledAndWithFullAlpha = true;
            fade.DisableSceneObjectAfterFadeOut = true;
        });
        AddShade(outcome.Object, y: 100, new(2400, 1700));
        if (isWon)
            AddDawn(outcome.Object);
        AddShade(outcome.Object, y: -220, new(3000, 560));
        var sign = AddSign(outcome.Object, isWon);
        var words = outcome.At(260, 560, 1400, 290).Column();
        if (isWon)
            ScoreScreen.Gilded(words.Text("Victory", 112));
        else
            words.Title("Defeat");
        panel.LosePanel = words.Text("RunLost", TextSizes.Button).Object;
        var victory = words.Value(size: TextSizes.Button).Bold().Inked();
        panel.FinalVictoryPanel = victory.Object.Add<FinalVictoryPanel>(final => final.FinalVictoryText = victory);
        AddFacts(words, isWon);
        panel.ContinueButton = StepButton.Add(screen.Around(960, 916, 340, 80), "GoOn", panel.ContinueButtonPressed);
        panel.VictoryDefeatScorePanel = ScoreScreen.Add(thing, isWon);
        MakeRoom(panel.VictoryDefeatScorePanel);
        // A win lights all eight stars. A loss lights at least one and at most seven, so the whole
        // sign is kept for victory: a share of .5 gives 1 + 4 = 5, and .95 gives 1 + 7 = 8, cut to
        // 7.
        AddStars(sign, lit: isWon ? Stars.Length : Math.Min(1 + (int)(Stars.Length * ShareClimbed()), Stars.Length - 1));
    }

    /// <summary>
    /// The table gives way to the score. What is unlocked needs the upper bar's place too, where many blessings hang low.
    /// </summary>
    private static void MakeRoom(VictoryDefeatScorePanel score)
    {
        // Fetched once and shared by both handlers, so the bar is hidden and brought back through
        // the same channel even if Current changes in between.
        var bar = RewardChannels.Current.OnToggleUpperHUDFade;
        var unlockables = score.UnlockablesPanel.Screen.Fade;
        score.Screen.Fade.OnFadeInStarted.Add(static () => World.Current.Scenes.FindFirst<BattleTable>()?.PutAway());
        unlockables.OnFadeInStarted.Add(() => bar.Raise(item: false));
        unlockables.OnFadeOutStarted.Add(() => bar.Raise(item: true));
    }

    /// <summary>Keeps the scenery and the enemies' gauges from showing through the sign and the words.</summary>
    private static void AddShade(SceneObject end, float y, Vector2 size)
    {
        var shade = end.NewPicture("particles/soft", 0, y);
        shade.Rect.SizeDelta = size;
        shade.Color = Dusk.WithAlpha(1);
    }

    private static void AddFacts(Box words, bool isWon)
    {
        if (!isWon)
        {
            // Distinct names two enemies of one kind once, and with no names at all the line is
            // left out.
            var winners = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Select(static enemy =>
                enemy.EnemyCorruption.CorruptedAnimalData.GetLocalizedName()
            );
            // Long names need the whole line.
            if (LocalizationManager.Instance.List(winners.Distinct()) is { Length: > 0 } names)
                AddFact(words, "icons/fang").Value(names, TextSizes.Button).Gold();
        }
        var row = words.Row(Gaps.Padding);
        if (!isWon)
            AddFact(row, "icons/star").Text(MapHandler.Instance.CurrentArea.AreaEnviromentData.AreaName, TextSizes.Button).Gold();
        AddFact(row, "icons/clock").Value(RunTimer.Format(PlayerRunData.Instance.RunTotalTime).Trim(), TextSizes.Button).Soft();
    }

    private static Box AddFact(Box line, string icon)
    {
        var fact = line.Row(Gaps.Tight);
        fact.Picture(icon, size: 32);
        return fact;
    }

    /// <summary>The sun rises behind the sign while its stars light up, and bursts with the last of them.</summary>
    private static void AddDawn(SceneObject end)
    {
        var dawn = end.NewPicture("run-end/dawn", 0, 200).Object;
        dawn.Add<Turning>(static turn => turn.DegreesPerSecond = -4);
        dawn.Transform.LocalScale = Vector3.UnitZ;
        dawn.Transform.TweenScale(new(2.8f), DawnSeconds).Eased(Ease.InOutCubic).OnComplete(Burst);

        // The effects setting is read when the tween ends, not when the screen is built. The burst
        // is created either way and merely switched off.
        void Burst() => ScoreScreen.AddBurst(end.NewRect("Sparks", 0, 200).Object).SetActive(VFXHandler.AreEffectsOn);
    }

    /// <summary>
    /// Returns the node that sways, so stars hung from it move with the whale. The chart is its
    /// sibling and turns by itself.
    /// </summary>
    private static SceneObject AddSign(SceneObject end, bool isWon)
    {
        var chart = end.NewPicture("title/chart", 0, 200);
        chart.SetAlpha(.35f);
        chart.Object.Add<Turning>(static turn => turn.DegreesPerSecond = -2);
        var sign = end.NewRect("Sign", 0, 200).Object;
        sign.Sways(0, 8, seconds: 9);
        // The animal itself comes back only with its stars.
        var whale = sign.NewPicture(isWon ? "bosses/whale" : "bosses/whale/lines");
        whale.Transform.LocalScale = new(.66f);
        whale.SetAlpha(isWon ? 1 : .5f);
        return sign;
    }

    /// <summary>
    /// Areas passed plus the part of the current one, over the number of areas, where the heart
    /// adds one if this run has it. In area 1 at level 5 of 10, with 3 areas, that is (1 + .5) / 3
    /// = .5. A negative level index counts as 0, and the cast keeps the division from dropping its
    /// fraction.
    /// </summary>
    private static float ShareClimbed()
    {
        var map = MapHandler.Instance;
        var areas = MapHandler.OndrelsHeartIndex + (PlayerData.Instance.CurrentRunOndrelsHeartEnabled ? 1 : 0);
        return (map.CurrentAreaIndex + (float)Math.Max(0, map.CurrentAreaLevelIndex) / map.Map.MapLevels.Count) / areas;
    }

    /// <summary>The stars light up one after the other, each with the line that leads to it.</summary>
    private static void AddStars(SceneObject sign, int lit)
    {
        for (var i = 1; i < Stars.Length; i++)
        {
            var way = Stars[i] - Stars[i - 1];
            var line = sign.NewPicture("interface/line", Stars[i - 1].X, Stars[i - 1].Y);
            // With the pivot at its left end the line starts on the earlier star, turns about it
            // and grows away from it.
            line.Rect.Pivot = new(0, .5f);
            line.Rect.SizeDelta = new(way.Length(), 8);
            line.Transform.LocalAngles = new(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
            // The line shares the index of the star it reaches, so both light up or stay dim
            // together. UnitY starts it at full thickness but without length.
            Light(line, i, Vector3.UnitY);
        }
        for (var i = 0; i < Stars.Length; i++)
            Light(sign.NewPicture("icons/star", Stars[i].X, Stars[i].Y), i, default);
        // The sound handler is looked up when the sound is due, and if it is gone by then the
        // sound is skipped.
        for (var i = 0; i < lit; i++)
            RoutineHost.Instance.Invoke(LightsAt(i), static () => SFXHandler.InstanceOrNull?.PlaySFX(SignStarLights));

        static float LightsAt(int index) => SecondsBeforeStars + index * SecondsBetweenStars;

        // Pictures from index lit onwards stay dim at full size. The others shrink to the given
        // scale at once, which hides them until their turn comes.
        void Light(Image thing, int index, Vector3 from)
        {
            if (index >= lit)
            {
                thing.Color = Unlit;
                return;
            }
            var place = thing.Transform;
            place.LocalScale = from;
            place.TweenScale(Vector3.One, StarSeconds).Delay(LightsAt(index)).Eased(Ease.OutBack);
        }
    }
}
