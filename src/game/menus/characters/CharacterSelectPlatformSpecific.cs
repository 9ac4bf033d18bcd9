/*
 * Moves the focus according to what holds it: a portrait, an item of the difficulty ladders, the
 * topic above them or a button below. Move and Submit sort this out, and one method for each place
 * decides where an arrow leads. The fields remember the portrait, the ladder item and the part of
 * the panel that were left, so that the way back ends where it began. Which items exist is read
 * anew at each press, because ladder items and the sets button can be inactive. While the blocker
 * is up, arrows and presses do nothing.
 */
namespace Ondrel;

/// <summary>Leads keys and pads through the portraits, and from their right column into the panel beside them.</summary>
public sealed class CharacterSelectPlatformSpecific : PlatformSpecificUtility
{
    /// <summary>
    /// The portrait from which the panel was entered, or the last unlocked one pressed. Left out of
    /// the panel returns to it, and to the current character's portrait while this is null.
    /// </summary>
    private SceneObject? previewedCharacter;
    /// <summary>
    /// An index into DifficultyLevels, noted when Up or Down leaves the ladders. The list can be
    /// shorter by the time it is used, so it is clamped then.
    /// </summary>
    private int previewDifficultyLevelsIndex;
    /// <summary>
    /// Whether the panel was last left from the button row. The next entry goes to the same part,
    /// and the very first one to the buttons.
    /// </summary>
    private bool previewLorePanelItemWasPlayButton = true;

    public CharacterSelectionScreen Selection { get; set; } = null!;

    public CharacterLorePanel CharacterLorePanel { get; set; } = null!;

    /// <summary>Nothing is pressed while things slide about.</summary>
    public MouseInputBlockerCanvasCharacterSelection Blocker { get; set; } = null!;

    protected override Arrow[] MoveOrder => UpLeftDownRight;

    private static Character CurrentCharacter => PlayerData.Instance.CurrentCharacter;

    private IEnumerable<CharacterAvatarSlot> Slots => Selection.CharacterAvatarSlots;

    /// <summary>
    /// First throws if no slot holds the current character, so the screen needs a slot for it
    /// before this is read.
    /// </summary>
    private SceneObject ShownCharacter => Slots.First(static slot => slot.Character == CurrentCharacter).ShownObject;

    /// <summary>
    /// Null when the focus is outside the portraits, by which Move and Submit tell the two areas
    /// apart.
    /// </summary>
    private CharacterAvatarSlot? SelectedSlot => CurrentSelectedObject?.GetAbove<CharacterAvatarSlot>();

    /// <summary>Both ladders as one row, with as much of them as there is: of a locked one its lock.</summary>
    private List<SceneObject> DifficultyLevels =>
        [
            .. CharacterLorePanel
                .DifficultyLevelPanels.SelectMany(static ladder =>
                    (SceneObject[])
                        [
                            ladder.LockedImage,
                            ladder.PreviousDifficultyLevelButton,
                            ladder.DifficultyLevelBackground,
                            ladder.NextDifficultyLevelButton,
                        ]
                )
                .Where(static item => item.IsActive),
        ];

    /// <summary>The next visit begins at the first portrait.</summary>
    public void ForgetFocus() => ChangeSelectedItem(Slots.First().ShownObject);

    protected override void Wake() => Object.When(Input.OnInputChangedToMouseToggleObjects, OnInputChangedToMouseToggleObjects);

    protected override void Move(Arrow arrow)
    {
        if (Blocker.IsBlocking || CurrentSelectedObject is not { } focus)
            return;
        // What is neither portrait, ladder item nor topic is taken for a button, and has to be one
        // of the row in MoveFromButton.
        if (SelectedSlot is { } slot)
            MoveFromCharacter(slot, arrow);
        else if (DifficultyLevels.IndexOf(focus) is >= 0 and var index)
            MoveFromDifficulty(index, arrow);
        else if (focus == CharacterLorePanel.ZizadudavTopic)
            MoveFromTopic(arrow);
        else
            MoveFromButton(focus, arrow);
    }

    protected override void Submit(Control control)
    {
        if (Blocker.IsBlocking)
            return;
        if (SelectedSlot is { } slot)
            PressCharacter(slot);
        else
        {
            // The click goes first, as only afterwards can it be seen whether the pressed arrow
            // has vanished and the focus needs a new place.
            base.Submit(control);
            // An arrow goes at the end of its ladder.
            if (!control.Object.IsActive && control.Object.GetAbove<DifficultyLevelPanel>() is { } ladder)
                ChangeSelectedItem(ladder.DifficultyLevelBackground);
        }
    }

    private static Vector2 PlaceOf(CharacterAvatarSlot slot) => slot.Transform.LocalPosition.ConvertToVector2();

    private void MoveFromCharacter(CharacterAvatarSlot slot, Arrow arrow)
    {
        var others = Slots.Select(static other => (other, PlaceOf(other)));
        // Another portrait goes first. Only where none is found does Right lead into the panel,
        // provided that it is shown; otherwise the focus stays.
        if (PlaceInDirection.Find(others, PlaceOf(slot), arrow, reach: 1, prefersRow: true) is { } next)
            ChangeSelectedItem(next.ShownObject);
        else if (arrow == Arrow.Right && CharacterLorePanel.IsActive)
            EnterLorePanel(slot);
    }

    private void EnterLorePanel(CharacterAvatarSlot slot)
    {
        previewedCharacter = slot.ShownObject;
        if (previewLorePanelItemWasPlayButton)
            ChangeSelectedItem(SetsOrPlayButton());
        else
        {
            // Coming from the portraits, the ladders are entered at their left end, whichever item
            // was left before.
            previewDifficultyLevelsIndex = 0;
            EnterDifficultyLevels();
        }
    }

    private SceneObject SetsOrPlayButton() =>
        CharacterLorePanel.SetsModsButton.IsActive ? CharacterLorePanel.SetsModsButton : CharacterLorePanel.PlayButton;

    /// <summary>Keys go on from the character that the mouse has chosen.</summary>
    private void OnInputChangedToMouseToggleObjects(bool isMouse)
    {
        // The focus moves only while this screen is on top and a character is shown, so that a
        // change of device doesn't pull it away from a screen above.
        if (!isMouse && Screen.IsOnTop && Selection.IsCharacterShown)
            ChangeSelectedItem(ShownCharacter);
    }

    private void LeaveLorePanel(bool fromPlayButton)
    {
        previewLorePanelItemWasPlayButton = fromPlayButton;
        ChangeSelectedItem(previewedCharacter ?? ShownCharacter);
    }

    private void MoveFromDifficulty(int index, Arrow arrow)
    {
        // Say there are four items, at 0 to 3. Left from 2 goes to 1, and from 0 out to the
        // portraits. Right from 3 gives Math.Min(4, 3) and stays. Up and Down note the index, so
        // that coming back from the topic or the buttons finds the same item.
        var levels = DifficultyLevels;
        switch (arrow)
        {
            case Arrow.Left when index == 0:
                LeaveLorePanel(fromPlayButton: false);
                break;
            case Arrow.Left:
                ChangeSelectedItem(levels[index - 1]);
                break;
            case Arrow.Right:
                ChangeSelectedItem(levels[Math.Min(index + 1, levels.Count - 1)]);
                break;
            case Arrow.Down:
                previewDifficultyLevelsIndex = index;
                // Goes straight to Play, even when the sets button is there, whereas entry from
                // the portraits prefers the sets.
                ChangeSelectedItem(CharacterLorePanel.PlayButton);
                break;
            case Arrow.Up:
                previewDifficultyLevelsIndex = index;
                ChangeSelectedItem(CharacterLorePanel.ZizadudavTopic);
                break;
        }
    }

    /// <summary>The topic stands alone above the ladders.</summary>
    private void MoveFromTopic(Arrow arrow)
    {
        // Counts as leaving from the ladders, so the next entry leads to them and not to the
        // buttons. Up and Right do nothing here.
        if (arrow == Arrow.Left)
            LeaveLorePanel(fromPlayButton: false);
        else if (arrow == Arrow.Down)
            EnterDifficultyLevels();
    }

    private void EnterDifficultyLevels()
    {
        var levels = DifficultyLevels;
        // If item 5 was noted and only four are left, the focus goes to item 3. At least one
        // ladder item has to be active.
        ChangeSelectedItem(levels[Math.Min(previewDifficultyLevelsIndex, levels.Count - 1)]);
    }

    /// <summary>The sets, Play and the customization stand in one row, in which the sets may be missing.</summary>
    private void MoveFromButton(SceneObject button, Arrow arrow)
    {
        var panel = CharacterLorePanel;
        SceneObject[] row = [panel.SetsModsButton, panel.PlayButton, panel.RunCustomizationButton];
        // Dropping inactive buttons shifts the indexes. Without the sets, Play is at 0 and Left
        // leaves the panel; with them it is at 1 and Left goes to the sets. Right on the last
        // button and Down match no case, so the focus stays.
        row = Array.FindAll(row, static item => item.IsActive);
        var index = Array.IndexOf(row, button);
        switch (arrow)
        {
            case Arrow.Left when index == 0:
                LeaveLorePanel(fromPlayButton: true);
                break;
            case Arrow.Left:
                ChangeSelectedItem(row[index - 1]);
                break;
            case Arrow.Right when index < row.Length - 1:
                ChangeSelectedItem(row[index + 1]);
                break;
            case Arrow.Up:
                EnterDifficultyLevels();
                break;
        }
    }

    private void PressCharacter(CharacterAvatarSlot slot)
    {
        // A locked character can hold the focus but not be chosen, so the press is refused before
        // anything is remembered.
        if (!slot.UnlockedCharacterObject.IsActive)
        {
            World.Focus.Refuse();
            return;
        }
        previewedCharacter = slot.UnlockedCharacterObject;
        // The character is already chosen and shown, so a second press goes on to Play instead of
        // choosing it again.
        if (Selection.IsCharacterShown && slot.Character == CurrentCharacter)
        {
            ChangeSelectedItem(CharacterLorePanel.PlayButton);
            return;
        }
        // Chooses the character through its button, the same way as a click.
        ClickItem(slot.UnlockedCharacterObject);
        CurrentZoomableInstance?.EndHoverTooltipOnly();
    }
}
