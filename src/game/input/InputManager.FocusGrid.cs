namespace Ondrel;

/// <summary>
/// In a battle that is played with keys or a pad, the focus goes over rows of everything that can be used or looked at, from the
/// hand up to the upper bar, and along the virtues, which hang one above the other beside those between. The state of the battle
/// builds them, and asks for the moves.
/// </summary>
public sealed partial class InputManager
{
    private readonly List<List<ZoomableInstance>> verticalZoomableInstanceList = [];

    /// <summary>One of the rows, which is a column.</summary>
    private List<ZoomableInstance> virtues = [];

    /// <summary>The dice in the lowest row, without the buttons beside them.</summary>
    private List<ZoomableInstance> hand = [];

    /// <summary>The first thing in the lowest row, far to the left of the hand.</summary>
    private ZoomableInstance? diceBag;

    /// <summary>How the focus came to the virtues last, or away from them, and which direction leads back.</summary>
    private (ZoomableInstance From, ZoomableInstance To, Arrow Back)? wayBack;

    /// <summary>The die from which the focus left the hand last, by whichever key.</summary>
    private ZoomableInstance? lastOfHand;

    private int? previousHorizontalIndex,
        previousVerticalIndex;

    private DiceInstance? chosenDie;

    private int rightUpperHUDTotalZoomables;

    /// <summary>Brings back the panel that the player has put aside to look at the battle.</summary>
    public System.Action? OnUnhideAction { get; set; }

    public int HorizontalIndex { get; private set; }

    public int VerticalIndex { get; private set; }

    /// <summary>The focus has a place to come back to: the turn has not just begun.</summary>
    public bool HasPreviousIndexes => previousVerticalIndex is not null;

    public bool HasCurrentZoomableInstance => CurrentZoomableInstance is not null;

    /// <summary>What the focus of the battle is on.</summary>
    public ZoomableInstance? CurrentZoomableInstance =>
        verticalZoomableInstanceList.ElementAtOrDefault(VerticalIndex)?.ElementAtOrDefault(HorizontalIndex).OrNull();

    /// <summary>What the frame of the focus was sent to last, in whichever panel that was.</summary>
    public ZoomableInstance? LastZoomableInstance
    {
        get => field.OrNull();
        private set;
    }

    /// <summary>The rows name something that is gone, or lack what has come back.</summary>
    public bool IsFocusGridOutdated { get; private set; }

    private static BattleReferences References => BattleReferences.Instance;

    public void SetHorizontalIndex(int value) => HorizontalIndex = value;

    public void SetVerticalIndex(int value) => VerticalIndex = value;

    /// <summary>To where the focus was when the player last had a choice, else to this column.</summary>
    public void SetHorizontalIndexWithPreviousCheck(int value)
    {
        HorizontalIndex = previousHorizontalIndex ?? value;
        previousHorizontalIndex = null;
    }

    /// <inheritdoc cref="SetHorizontalIndexWithPreviousCheck"/>
    public void SetVerticalIndexWithPreviousCheck(int value)
    {
        VerticalIndex = previousVerticalIndex ?? value;
        previousVerticalIndex = null;
    }

    public void SetPreviousHorizontalIndex() => previousHorizontalIndex = HorizontalIndex;

    public void SetPreviousVerticalIndex() => previousVerticalIndex = VerticalIndex;

    /// <summary>An action is cast on it, and the player will want to use what has become of it.</summary>
    public void RememberChosenDie(DiceInstance? die) => chosenDie = die;

    /// <returns>The remembered die, which is then forgotten.</returns>
    public DiceInstance? TakeChosenDie()
    {
        var die = chosenDie.OrNull();
        chosenDie = null;
        return die;
    }

    /// <summary>Forgets where the focus was when the last state ended.</summary>
    public void ResetPreviousIndexes()
    {
        chosenDie = null;
        previousHorizontalIndex = null;
        previousVerticalIndex = null;
    }

    /// <summary>The focus goes to the first die of the hand, beside the bag.</summary>
    public void ClearZoomableInstanceVerticalList()
    {
        verticalZoomableInstanceList.Clear();
        virtues = [];
        hand = [];
        diceBag = null;
        IsFocusGridOutdated = false;
        HorizontalIndex = 1;
        VerticalIndex = 0;
    }

    public void AddToVerticalList(List<ZoomableInstance> row) => verticalZoomableInstanceList.Add(row);

    /// <param name="dicePreviewTutorial">The dice alone are in reach, and not the buttons beside them.</param>
    /// <param name="ignoreEndTurn">The player only looks on.</param>
    public void AddPlayerDiceInstanceToVerticalList(bool dicePreviewTutorial, bool ignoreEndTurn)
    {
        hand = [.. PlayerDiceHolder.Instance.HandDices.Where(static die => !die.Discarding && IsInReach(die))];
        List<ZoomableInstance> row = [.. hand];
        if (!dicePreviewTutorial)
            AddDiceBagDiscardAndEndTurnButtons(row, ignoreEndTurn);
        AddToVerticalList(row);
    }

    /// <summary>The bag stands first, as on the table, and the discard pile last.</summary>
    public void AddDiceBagDiscardAndEndTurnButtons(List<ZoomableInstance> row, bool ignoreEndTurn)
    {
        diceBag = ZoomOf(References.DiceBagButton);
        if (diceBag is not null)
            row.Insert(0, diceBag);
        var endTurn = GameStateManager.Instance.ChooseActionState.EndTurnButtonZoomableInstanceReference.Value;
        if (!ignoreEndTurn && !IsOnBattleTutorialTwoRuneTutorial && endTurn is { Object.IsActive: true })
            row.Add(endTurn);
        if (ZoomOf(References.DiscardPoolButton) is { } discard)
            row.Add(discard);
    }

    /// <summary>From the foot of the meter up.</summary>
    public void AddVirtuesToVerticalList()
    {
        virtues = [.. RunesPanelInitializer?.Virtues.Where(IsInReach) ?? []];
        AddToVerticalList(virtues);
    }

    /// <summary>Everybody who stands, from left to right.</summary>
    public void AddUnitsToVerticalList() =>
        AddToVerticalList([
            .. CurrentActiveUnits
                .Instance.GetCurrentActiveUnits()
                .OrderBy(static unit => unit.Transform.Position.X)
                .Select(static unit => unit.Get<TargetUnitZoomableInstance>())
                .OfType<ZoomableInstance>(),
        ]);

    /// <summary>What the sentinels and the enemies have rolled, as it lies below them. The row is there even if that is nothing.</summary>
    public void AddCompanionAndEnemyDiceToVerticalList() =>
        AddToVerticalList([
            .. CurrentCompanions
                .Instance.ActiveCompanions.Concat(CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals)
                .SelectMany(FindDiceOf)
                .OrderBy(static die => die.OriginalPosition.X),
        ]);

    public void AddUpperHUDToVerticalList()
    {
        var right = GetRightUpperHUDHorizontalList();
        rightUpperHUDTotalZoomables = right.Count;
        AddToVerticalList([.. GetLeftUpperHUDHorizontalList(), .. right]);
    }

    /// <summary>Something in the rows may have left the scene while the player was choosing.</summary>
    public void CheckFocusGrid()
    {
        foreach (var row in verticalZoomableInstanceList)
        foreach (var item in row)
            IsFocusGridOutdated |= !IsInReach(item);
    }

    /// <returns>Whether a direction was pressed, even if the focus could not go there.</returns>
    public bool ZoomableInstanceInput(bool hasUpperHUD)
    {
        var arrow = TakeMove();
        if (arrow is not { } direction || CurrentZoomableInstance is not { } from)
            return arrow is not null;
        if (wayBack is { } way && (way.To, way.Back) == (from, direction) && IsInVerticalList(way.From))
            GoToNearest([way.From]);
        else
            ZoomableInstanceMovement(direction, hasUpperHUD);
        // From a unit, the way down leads to the hand.
        if (
            CurrentZoomableInstance is { } to
            && to != diceBag
            && virtues.Contains(from) != virtues.Contains(to)
            && (direction, to) is not (Arrow.Up, TargetUnitZoomableInstance)
        )
            wayBack = (from, to, Opposite(direction));
        return true;
    }

    /// <summary>Shows the focus on what it is on, or on the nearest place that there is.</summary>
    public void GoToFirstZoomableInstance()
    {
        VerticalIndex = verticalZoomableInstanceList
            .Index()
            .Where(static row => row.Item.Count > 0)
            .Select(static row => row.Index)
            .OrderBy(row => Math.Abs(row - VerticalIndex))
            .FirstOrDefault();
        if (verticalZoomableInstanceList.ElementAtOrDefault(VerticalIndex) is { } row)
            HorizontalIndex = Math.Clamp(HorizontalIndex, 0, Math.Max(0, row.Count - 1));
        CurrentZoomableInstance?.BeginHover();
    }

    /// <summary>What stands beside the focus in its row.</summary>
    public ZoomableInstance? FindNeighbour(Arrow side) =>
        verticalZoomableInstanceList
            .ElementAtOrDefault(VerticalIndex)
            ?.ElementAtOrDefault(HorizontalIndex + (side == Arrow.Right ? 1 : -1));

    public bool IsInVerticalList(ZoomableInstance item) => verticalZoomableInstanceList.Exists(row => row.Contains(item));

    /// <summary>The lowest that can be cast, else the lowest.</summary>
    public ZoomableInstance? FindVirtue() =>
        virtues.Find(static virtue => virtue is ActionInstance { CanBeCast: true }) ?? virtues.FirstOrDefault();

    /// <summary>
    /// The die from which the focus left the hand, else the first that can be cast, a sentinel's too, else what stands beside the
    /// bag.
    /// </summary>
    /// <returns>Nothing if the focus is there already.</returns>
    public ZoomableInstance? FindWayToHand()
    {
        if (CurrentZoomableInstance is not { } focus || hand.Contains(focus))
            return null;
        var next =
            lastOfHand is not null && hand.Contains(lastOfHand)
                ? lastOfHand
                : hand.Concat(FindDiceOfSentinels()).FirstOrDefault(static die => die is ActionInstance { CanBeCast: true })
                    ?? verticalZoomableInstanceList[0].ElementAtOrDefault(1);
        return next == focus ? null : next;
    }

    /// <summary>Puts the focus on this thing, if it is in the rows.</summary>
    public void GoToZoomableInstance(ZoomableInstance item)
    {
        if (verticalZoomableInstanceList.FindIndex(row => row.Contains(item)) is not (>= 0 and var row))
            return;
        if (CurrentZoomableInstance is { } from && hand.Contains(from))
            lastOfHand = from;
        VerticalIndex = row;
        HorizontalIndex = verticalZoomableInstanceList[row].IndexOf(item);
        item.BeginHover();
    }

    /// <summary>Moves the frame that marks the focus of keys and pads.</summary>
    public void MoveToNextZoomableInstance(ZoomableInstance item)
    {
        if (!IsJoystickBeingUsed || item.IgnoreHighlight)
            return;
        LastZoomableInstance = item;
        HighlightCursorCanvas.InstanceOrNull?.MoveToNextZoomableInstance(item);
    }

    /// <summary>What the frame is on has changed its place or its size.</summary>
    public void UpdateZoomableInstancePosition()
    {
        if (LastZoomableInstance is { } item)
            MoveToNextZoomableInstance(item);
    }

    public void FadeHighlight()
    {
        if (IsJoystickBeingUsed)
            HighlightCursorCanvas.InstanceOrNull?.FadeHighlight();
    }

    /// <summary>Lays the die under the focus open.</summary>
    public void TurnOnDicePreview()
    {
        if (CurrentZoomableInstance is not DiceInstance die)
            return;
        die.EndHover();
        OnMouseRightClickPreviewDice.Show(die);
    }

    /// <param name="tutorialDicePreview">The lesson goes on, and the focus stays away.</param>
    public void TurnOffDicePreview(bool tutorialDicePreview)
    {
        OnMouseRightClickPreviewDice.TryTurnOffDicePreview();
        if (!tutorialDicePreview)
            CurrentZoomableInstance?.BeginHover();
    }

    /// <summary>What a sentinel or an enemy has rolled, from left to right.</summary>
    public static IEnumerable<DiceInstance> FindDiceOf(SceneObject unit) =>
        (unit.Get<UnitsDiceActivation>()?.GetDiceInstancesToRoll(ignoreDisabledActions: false) ?? [])
            .Where(IsInReach)
            .OrderBy(static die => die.OriginalPosition.X);

    /// <summary>It is there, and seen.</summary>
    public static bool IsInReach(ZoomableInstance item) => item.IsAlive() && item.Object is { IsActive: true, IsHidden: false };

    private static Arrow Opposite(Arrow arrow) =>
        arrow switch
        {
            Arrow.Up => Arrow.Down,
            Arrow.Down => Arrow.Up,
            Arrow.Left => Arrow.Right,
            _ => Arrow.Left,
        };

    private static ZoomableInstance? ZoomOf(TransformReference thing) => thing.Value?.Object.Get<ZoomableInstance>();

    private void ZoomableInstanceMovement(Arrow arrow, bool hasUpperHUD)
    {
        var row = verticalZoomableInstanceList[VerticalIndex];
        var isOnUpperHUD = hasUpperHUD && VerticalIndex == verticalZoomableInstanceList.Count - 1;
        if (isOnUpperHUD && !IsOnBattleTutorialOne && !IsOnBattleTutorialTwo)
            MoveAlongUpperHUD(arrow, row.Count);
        else if (row == virtues)
            MoveAlongVirtues(arrow);
        else if (arrow is Arrow.Up or Arrow.Down)
            LeaveRow(arrow == Arrow.Up ? 1 : -1);
        else
            MoveAlongRow(arrow, row.Count);
    }

    private void MoveAlongUpperHUD(Arrow arrow, int total)
    {
        var left = total - rightUpperHUDTotalZoomables;
        var place = HorizontalIndex < left ? new UpperBarPlace(HorizontalIndex, -1) : new(-1, HorizontalIndex - left);
        var next = place.Move(arrow, UpperHUDRibbonCount, left, rightUpperHUDTotalZoomables);
        if (next == UpperBarPlace.None)
            LeaveRow(-1);
        else
            GoTo(VerticalIndex, next.Right >= 0 ? left + next.Right : next.Left);
    }

    /// <summary>The virtues stand to the left of everything but the bag.</summary>
    private void MoveAlongRow(Arrow arrow, int total)
    {
        var column = HorizontalIndex + (arrow == Arrow.Right ? 1 : -1);
        if (arrow == Arrow.Left && virtues.Count > 0 && diceBag is not null && FindNeighbour(arrow) == diceBag)
            GoToNearest(hand.Count > 0 ? virtues : virtues.Concat(FindDiceOfSentinels()));
        else if (column >= 0 && column < total)
            GoTo(VerticalIndex, column);
        else if (arrow == Arrow.Left && VerticalIndex > 0)
            GoToNearest(virtues);
    }

    /// <summary>Units and their dice stand to the right of them, the upper bar above, and below the hand and, further left, the bag.</summary>
    private void MoveAlongVirtues(Arrow arrow)
    {
        var next = HorizontalIndex + (arrow == Arrow.Up ? 1 : -1);
        if (arrow == Arrow.Right)
            GoToNearest(verticalZoomableInstanceList.Skip(VerticalIndex + 1).Take(2).SelectMany(static row => row));
        else if (arrow == Arrow.Left)
            GoToNearest(diceBag is null ? [] : [diceBag]);
        else if (next >= 0 && next < virtues.Count)
            GoTo(VerticalIndex, next);
        else
            GoToNearest(arrow == Arrow.Up ? verticalZoomableInstanceList[^1] : FindWays(0));
    }

    /// <summary>Over rows that have nothing in that direction too.</summary>
    private void LeaveRow(int way)
    {
        IEnumerable<ZoomableInstance> next = [];
        for (var row = VerticalIndex + way; !next.Any() && row >= 0 && row < verticalZoomableInstanceList.Count; row += way)
            next = FindWays(row);
        GoToNearest(VerticalIndex == 0 && way > 0 ? FindWaysUpFromHand(next) : next);
    }

    /// <summary>
    /// Virtues and units without dice stand right above the hand too. Where a sentinel has a die to use, those of the enemies,
    /// which are only looked at, come after it.
    /// </summary>
    private IEnumerable<ZoomableInstance> FindWaysUpFromHand(IEnumerable<ZoomableInstance> above)
    {
        var ofSentinels = FindDiceOfSentinels();
        return ofSentinels.Any() ? ofSentinels.Concat(virtues) : above.Concat(virtues).Concat(FindUnitsWithoutDice());
    }

    private IEnumerable<ZoomableInstance> FindDiceOfSentinels() =>
        verticalZoomableInstanceList
            .SelectMany(static row => row)
            .Where(static item => item is DiceInstance { DiceOwnerEnum: DiceOwnerEnum.COMPANION });

    /// <summary>What the focus can go to in a row above or below. From a unit, the way down leads over no die but its own.</summary>
    private IEnumerable<ZoomableInstance> FindWays(int row)
    {
        var there = verticalZoomableInstanceList[row];
        return there == virtues ? []
            : row == 0 && hand.Count > 0 ? hand
            : row < VerticalIndex && CurrentZoomableInstance is TargetUnitZoomableInstance unit
                ? there.Where(item => item is not DiceInstance || IsDieOf(item, unit))
            : there;
    }

    private IEnumerable<ZoomableInstance> FindUnitsWithoutDice()
    {
        var items = verticalZoomableInstanceList.SelectMany(static row => row);
        return items.OfType<TargetUnitZoomableInstance>().Where(unit => !items.Any(die => IsDieOf(die, unit)));
    }

    private static bool IsDieOf(ZoomableInstance item, TargetUnitZoomableInstance unit) =>
        item is DiceInstance { DiceOwnerEnum: not DiceOwnerEnum.PLAYER } die && die.ActionOwner == unit.Object;

    private void GoToNearest(IEnumerable<ZoomableInstance> items)
    {
        var from = CurrentZoomableInstance!;
        ZoomableInstance[] there = [.. items];
        if (there.IndexOfNearest(from) is not (>= 0 and var nearest))
            return;
        from.EndHover();
        GoToZoomableInstance(there[nearest]);
    }

    private void GoTo(int row, int column)
    {
        if ((row, column) == (VerticalIndex, HorizontalIndex))
            return;
        CurrentZoomableInstance?.EndHover();
        GoToZoomableInstance(verticalZoomableInstanceList[row][column]);
    }
}
