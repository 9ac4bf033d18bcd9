using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Puts virtues on a meter, and rewrites, shuffles and removes them. In a battle they are the run's own.</summary>
public sealed class RunesPanelInitializer : Component
{
    private const int FramesBeforeUpdate = 4;

    /// <summary>The one of the battle scene. Menus and previews have their own.</summary>
    public static RunesPanelInitializer Instance =>
        InstanceOrNull ?? throw new InvalidOperationException($"There is no {nameof(RunesPanelInitializer)} in this scene.");

    public static RunesPanelInitializer? InstanceOrNull => BattleReferences.Instance.RunesPanel.Value?.Get<RunesPanelInitializer>();

    /// <summary>By slot, below the <see cref="RunesHolder"/>. A virtue rises the way that is up for its place.</summary>
    public IReadOnlyList<Transform> RunePositions { get; set; } = [];

    public Template RuneInstanceTemplate { get; set; } = VirtueTemplates.RuneInstance;

    public SceneObject RunesHolder { get; set; } = null!;

    public Image? PlayerAvatar { get; set; }

    public RunesPanel RunesPanel { get; set; } = null!;

    public PlayerCurrentRunes PlayerCurrentRunes => PlayerCurrentRunes.Instance;

    /// <summary>By slot, with gaps for the empty ones.</summary>
    public List<RuneInstance?> RuneInstances => RunesPanel.RuneInstances;

    /// <summary>From the foot of the meter upwards, without the gaps.</summary>
    public IEnumerable<RuneInstance> Virtues => RuneInstances.OfType<RuneInstance>();

    public Rune[] Runes { get; private set; } = [];

    /// <summary>Without a set it shows the player's virtues, none of them used or open yet.</summary>
    public void Initialize(Rune[]? newRunes)
    {
        if (newRunes is null)
            PlayerCurrentRunes.OnReset();
        Runes = newRunes ?? PlayerCurrentRunes.Runes;
        if (PlayerData.Instance.CurrentCharacter.AvatarSprite is { } avatar)
            PlayerAvatar?.Sprite = avatar;
        RunesPanel.Initialize();
        for (var i = 0; i < Runes.Length; i++)
        {
            Runes[i].Index = i;
            RuneInstances.Add(Runes[i].BattleAction is null ? null : SpawnActionSlot(i));
        }
    }

    /// <summary>A picture of the set, in which every virtue is lit and stays where it is.</summary>
    public void ShowStillPicture(Rune[] runes)
    {
        Initialize(runes);
        foreach (var virtue in Virtues)
        {
            RunesPanel.ToggleRuneSlotSprite(toggle: false, virtue.Rune.Index);
            virtue.SetEnabledPosition(virtue.Transform.LocalPosition);
            virtue.OnToggleActionButton(toggle: true);
        }
    }

    public void TakeDownStillPicture()
    {
        for (var i = 0; i < RuneInstances.Count; i++)
            RunesPanel.DisableRuneSlotSprite(i);
        StorageRuneInstances();
    }

    public void AddNewRune(BattleAction battleAction, int actionValue, int newRuneIndex) =>
        ReplaceRuneWithNewRune(battleAction, actionValue, newRuneIndex, dontModifyNonShuffledRunes: false);

    /// <summary>Without an action the slot becomes empty.</summary>
    public void ReplaceRuneWithNewRune(BattleAction? battleAction, int actionValue, int replaceRuneIndex, bool dontModifyNonShuffledRunes)
    {
        SetRune(battleAction, actionValue, replaceRuneIndex, dontModifyNonShuffledRunes);
        ReplaceActionSlotAction(replaceRuneIndex);
    }

    public void SetRune(BattleAction? battleAction, int actionValue, int index, bool dontModifyNonShuffledRunes)
    {
        Runes[index].Set(battleAction, actionValue, index);
        if (!dontModifyNonShuffledRunes)
            SetRuneNonShuffledRunes(battleAction, actionValue, index);
    }

    public void SetRuneNonShuffledRunes(BattleAction? battleAction, int actionValue, int index) =>
        PlayerCurrentRunes.NonShuffledRunes[index].Set(battleAction, actionValue, index);

    /// <summary>Makes the slot show what its virtue is now.</summary>
    public void ReplaceActionSlotAction(int i)
    {
        if (Runes[i].BattleAction is null)
        {
            PoolHandler.Instance.StoreObject(RuneInstances[i]?.Object);
            RuneInstances[i] = null;
            RunesPanel.DisableRuneSlotSprite(i);
        }
        else if (RuneInstances[i] is { } virtue)
            virtue.Initialize(Runes[i], RunesPanel, noConditionRune: i == 0);
        else
            RuneInstances[i] = SpawnActionSlot(i);
    }

    /// <summary>The blessing that had replaced this virtue is lost.</summary>
    public void GoBackToOldRune(Rune rune)
    {
        SetRune(rune.BattleAction, rune.ActionValue, rune.Index, dontModifyNonShuffledRunes: false);
        RewriteAllSlots();
    }

    /// <summary>What is used or open stays with the slots.</summary>
    public void ShuffleVirtues()
    {
        ResetRunesToNonShuffledRunes();
        Runes.Shuffle(seeded: true);
        RewriteAllSlots();
    }

    /// <summary>The virtues return to their own slots, and are shown there.</summary>
    public void Unshuffle()
    {
        ResetRunesToNonShuffledRunes();
        RewriteAllSlots();
    }

    public void ResetRunesToNonShuffledRunes()
    {
        foreach (var (i, rune) in PlayerCurrentRunes.NonShuffledRunes.Index())
            Runes[i].Set(rune.BattleAction, rune.ActionValue, rune.Index);
    }

    public void StorageRuneInstances()
    {
        foreach (var virtue in Virtues)
            PoolHandler.Instance.StoreObject(virtue.Object);
        RuneInstances.Clear();
    }

    private RuneInstance SpawnActionSlot(int i)
    {
        var virtue = PoolHandler.Instance.GetObject(RuneInstanceTemplate, RunesHolder).Get<RuneInstance>()!;
        virtue.Slot = RunePositions[i];
        virtue.Initialize(Runes[i], RunesPanel, noConditionRune: i == 0);
        return virtue;
    }

    private void RewriteAllSlots()
    {
        for (var i = 0; i < Runes.Length; i++)
        {
            Runes[i].Index = i;
            ReplaceActionSlotAction(i);
        }
        this.InvokeAfterMultipleFrames(FramesBeforeUpdate, RunesPanel.OnUpdatePlayerCorruption);
    }
}
