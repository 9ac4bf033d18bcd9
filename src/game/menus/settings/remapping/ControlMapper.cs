/*
 * Builds the grid in which the player binds keys and pad buttons to actions. SelectMapCategory
 * makes and shows a set's lines, and ForceRefresh puts the current bindings on the fields. A
 * pressed field leads through OnFieldPressed to BeginPolling; Step then waits for a key and hands
 * it to Assign, which calls Bind at once or first asks through AskAboutConflict. The answers end
 * in Close, and ControlMapperManager, hearing the window close, calls ForceRefresh. Changes go
 * straight into the player's maps in use; storing them is left to ControlMapperManager.
 */
using InputCategory = Ondrel.InputConsts.Category;

namespace Ondrel;

/// <summary>The grid of all actions with what is bound to them, and the way in which the player changes that.</summary>
public sealed class ControlMapper : Component
{
    private const float FieldWidth = 190,
        FieldHeight = 46;

    private const int SecondsToPress = 10;

    /// <summary>
    /// The lines of a set stay here once made, and are hidden while the other set is shown.
    /// </summary>
    private readonly Dictionary<InputCategory, Box> rows = [];
    /// <summary>
    /// Holds the fields of both sets once both have been looked at, so whoever needs the visible
    /// ones must go through ShownFields.
    /// </summary>
    private readonly List<InputGridFieldButtonControlMapperManager> fields = [];
    private Box grid = null!;
    private Label keyboardHead = null!,
        controllerHead = null!;
    private WindowControlMapperManager? window;
    /// <summary>
    /// The field that waits for a key. While it is null, Step does nothing.
    /// </summary>
    private InputGridFieldButtonControlMapperManager? polled;
    /// <summary>
    /// Counted in steps of the clock, not in seconds.
    /// </summary>
    private long pollingEnds;

    public LanguageDataStringReference Language { get; } = new();

    public int CurrentPlayerId { get; } = InputConsts.Player0;

    /// <summary>Which of the two sets of keys is shown and changed.</summary>
    public InputCategory CurrentKeyboardCategoryMap { get; private set; }

    public ScrollView ScrollView { get; private set; } = null!;

    public WindowControlMapperManager Window => window ??= AddWindow();

    /// <summary>Raised when the window has come up, and when it begins to close.</summary>
    public BoolEvent OnWindowToggled { get; } = new();

    public IEnumerable<InputGridFieldButtonControlMapperManager> ShownFields => fields.Where(static shown => shown.Object.IsActive);

    private static InputMapper Mapper => World.Current.Get<InputMap>().Mapper;

    private InputPlayer Player => Mapper.GetPlayer(CurrentPlayerId)!;

    /// <summary>The heads of the columns stand above the lines, which scroll.</summary>
    public static ControlMapperManager Add(Box place)
    {
        var heads = place.Row(Gaps.Lines).Sized(height: 36);
        heads.Text("RemapActionColumnLabel").Gold().Left().Grows();
        var keyboard = heads.Text("RemapKeyboardColumnLabel").Gold();
        var controller = heads.Text("RemapControllerColumnLabel").Gold().Sized(FieldWidth);
        heads.Area().Sized(width: 20);
        var grid = place.Scroll();
        var mapper = place.Object.Add<ControlMapper>(mapper =>
        {
            mapper.keyboardHead = keyboard;
            mapper.controllerHead = controller;
            mapper.grid = grid;
            mapper.ScrollView = grid.Object.GetAbove<ScrollView>()!;
        });
        return place.Object.Add<ControlMapperManager>(manager => manager.ControlMapper = mapper);
    }

    /// <summary>Shows one of the sets. Its lines are made when it is first looked at.</summary>
    public void SelectMapCategory(InputCategory category)
    {
        // Comes first, because ForceRefresh below finds the bindings of keyboard fields through
        // this value.
        CurrentKeyboardCategoryMap = category;
        if (!rows.ContainsKey(category))
            rows[category] = AddRows(category);
        foreach (var (other, lines) in rows)
            lines.Object.SetActive(other == category);
        // The head spans its columns and the gaps between them, but no gap after the last: two
        // columns give 2 * 190 and one gap, a single column gives just 190.
        keyboardHead.Sized(width: KeysOf(category) * (FieldWidth + Gaps.Lines) - Gaps.Lines);
        ForceRefresh();
    }

    /// <summary>Shows what is bound now.</summary>
    public void ForceRefresh()
    {
        var hasPad = Player.Joysticks.Count > 0;
        // Only the default set has a column for the pad, so its head needs both that set and a
        // connected pad.
        controllerHead.Object.SetActive(hasPad && CurrentKeyboardCategoryMap == InputCategory.Default);
        foreach (var field in fields)
        {
            field.Object.SetActive(hasPad || field.ControllerType == ControllerType.Keyboard);
            if (field.Object.IsActive)
                field.UpdateButton(BindingOf(field));
        }
    }

    /// <summary>Asks whether the set that is shown is to be as it was at first. What isn't shown stays.</summary>
    public void RestoreDefaults() =>
        Window.Ask(
            Language.RestoreDefaultsWindowTitle,
            about: null,
            Language.RestoreDefaultsWindowMessage,
            ("RemapCancel", Close),
            ("RemapYes", () =>
            {
                // The default set takes in the pad's buttons too, as their map has the same
                // category. The maps are copied to an array first, since loading a default changes
                // them during the loop.
                foreach (var controller in Player.Controllers)
                foreach (var map in Player.GetMaps(controller).ToArray())
                    if (map.CategoryId == (int)CurrentKeyboardCategoryMap)
                        Player.LoadDefaultMap(controller, map.CategoryId, map.LayoutId);
                Close();
            })
        );

    protected override void Step()
    {
        if (polled is not { } field)
            return;
        var left = pollingEnds - World.Clock.Steps;
        // The division drops the fraction, so 1 is added: with less than a second left it still
        // shows 1, and with nine and a half it shows 10.
        Window.Tell(Language.GetTimeLeft(1 + left / Clock.StepsPerSecond));
        // Time is looked at before keys, so a key that comes up in the very step in which time
        // runs out no longer counts.
        if (left <= 0)
        {
            // Cleared before the question is asked, or the next step would find the time run out
            // again and ask once more.
            polled = null;
            var outcome = LocalizationManager.Instance.GetLocalizedString("RemapNothingPressed");
            Window.Ask(NameOf(field.ActionId, field.Pole), about: null, outcome, ("RemapOkay", Close));
        }
        else if (Poll(field) is { } pressed)
        {
            // Cleared before Assign, which may open a question about a conflict: Step would
            // otherwise go on counting down and taking keys beneath it.
            polled = null;
            Assign(field, pressed);
        }
    }

    /// <summary>As many as there is room for, beside a column for the pad.</summary>
    private static int KeysOf(InputCategory category) => category == InputCategory.Default ? 2 : 1;

    /// <summary>
    /// Gives the first element, in the controller's own order, that came up in this step, or null.
    /// An axis is looked at in two halves, so that each can be bound by itself. Only the element
    /// and its range count here: Poll fills in the action and the pole.
    /// </summary>
    private static ActionElementMap? FindReleased(Controller controller)
    {
        foreach (var element in controller.Elements)
        foreach (var range in element.IsAxis ? (ReadOnlySpan<AxisRange>)[AxisRange.Positive, AxisRange.Negative] : [AxisRange.Positive])
            if (controller.StateOf(element.Id, range).WasReleased)
                return new(ActionId: 0, element.Id) { AxisRange = range };
        return null;
    }

    private WindowControlMapperManager AddWindow()
    {
        var added = WindowControlMapperManager.Add();
        // Passing the window's events on lets others listen to OnWindowToggled before there is a
        // window.
        added.Object.When(added.OnOpenWindowControlMapperManager, () => OnWindowToggled.Raise(true));
        added.Object.When(added.OnCloseWindowControlMapperManager, () => OnWindowToggled.Raise(false));
        return added;
    }

    /// <summary>
    /// One line for each action and pole. In the default set it has two keyboard fields, with index
    /// 0 and 1, and one for the pad; in the other set it has a single keyboard field.
    /// </summary>
    private Box AddRows(InputCategory category)
    {
        var lines = grid.Column(Gaps.Tight);
        foreach (var (action, pole) in DefaultBindings.GetActions(category))
        {
            var row = lines.Row(Gaps.Lines).Sized(height: FieldHeight);
            row.Text(LanguageDataStringReference.KeyOf(DefaultBindings.Definition.GetAction(action)!, pole)).Left().Grows();
            for (var index = 0; index < KeysOf(category); index++)
                AddField(row, ControllerType.Keyboard, action, pole, index);
            if (category == InputCategory.Default)
                AddField(row, ControllerType.Joystick, action, pole, index: 0);
        }
        return lines;
    }

    private void AddField(Box row, ControllerType controller, int action, Pole pole, int index) =>
        fields.Add(
            InputGridFieldButtonControlMapperManager.Add(
                row.Area().Sized(FieldWidth, FieldHeight),
                controller,
                action,
                pole,
                index,
                OnFieldPressed
            )
        );

    /// <summary>
    /// Null for a pad's field while no pad is connected. With several pads, the first is the one
    /// shown and changed.
    /// </summary>
    private Controller? ControllerOf(InputGridFieldButtonControlMapperManager field) =>
        field.ControllerType == ControllerType.Keyboard ? Mapper.Keyboard : Player.Joysticks.FirstOrDefault();

    /// <summary>
    /// A keyboard field is looked up in the set that is shown, whichever set it was made for, so
    /// ask only for fields of that set. Pad fields belong to the default set.
    /// </summary>
    private ControllerMap? MapOf(InputGridFieldButtonControlMapperManager field)
    {
        var category = field.ControllerType == ControllerType.Keyboard ? CurrentKeyboardCategoryMap : InputCategory.Default;
        return ControllerOf(field) is { } controller ? Player.GetMap(controller, (int)category, layoutId: 0) : null;
    }

    /// <summary>
    /// A field has no fixed binding of its own: it shows the one at its index among those for its
    /// action and pole. If a line has A and B and A is removed, B moves up into the first field.
    /// </summary>
    private ActionElementMap? BindingOf(InputGridFieldButtonControlMapperManager field) =>
        MapOf(field)?.ElementMaps.Where(element => element.IsFor(field.ActionId, field.Pole)).ElementAtOrDefault(field.Index);

    private static string NameOf(int action, Pole pole) =>
        LocalizationManager.Instance.GetLocalizedString(
            LanguageDataStringReference.KeyOf(DefaultBindings.Definition.GetAction(action)!, pole)
        );

    private void OnFieldPressed(InputGridFieldButtonControlMapperManager field)
    {
        // This is what the last ForceRefresh put on the field. An empty field has nothing to
        // remove or replace, so it waits for a key at once.
        if (field.Binding is not { } binding)
        {
            BeginPolling(field);
            return;
        }
        (string, Action)[] answers =
        [
            ("RemapCancel", Close),
            .. IsNeeded([binding]) ? [] : new (string, Action)[] { ("RemapRemove", () => Remove(binding)) },
            ("RemapReplace", () => BeginPolling(field)),
        ];
        Window.Ask(NameOf(field.ActionId, field.Pole), binding, message: "", answers);
    }

    /// <summary>A key counts when it comes up: so nothing else hears of it afterwards.</summary>
    private void BeginPolling(InputGridFieldButtonControlMapperManager field)
    {
        var name = NameOf(field.ActionId, field.Pole);
        var (title, message) =
            field.ControllerType == ControllerType.Keyboard
                ? (Language.KeyboardColumnLabel, Language.GetKeyboardElementAssignmentPollingWindowMessage(name))
                : (Language.ControllerColumnLabel, Language.GetJoystickElementAssignmentPollingWindowMessage(name));
        Window.WaitForKey(title, message, "RemapCancel", Close);
        // Set before the field is polled, as Step reads it from then on.
        pollingEnds = World.Clock.Steps + SecondsToPress * Clock.StepsPerSecond;
        // The press that has led here is still to be seen in this step.
        this.InvokeAfterFrame(() => polled = field);
    }

    private ActionElementMap? Poll(InputGridFieldButtonControlMapperManager field) =>
        ControllerOf(field) is { } controller && FindReleased(controller) is { } pressed
            ? pressed with
            {
                ActionId = field.ActionId,
                AxisContribution = field.Pole,
            }
            : null;

    private void Assign(InputGridFieldButtonControlMapperManager field, ActionElementMap wanted)
    {
        if (MapOf(field) is not { } map)
        {
            Close();
            return;
        }
        var old = BindingOf(field);
        // The field's own binding is left out, so pressing the key that it already has is no
        // conflict.
        ActionElementMap[] taken = [.. map.GetConflicts(wanted, except: old?.Id ?? 0)];
        // A key taken only by the same action and pole needs no question. If the fields hold A and
        // B and A is pressed for the second, B becomes A and the first A is deleted: one A is
        // left, and shows in the first field.
        if (taken is [] || Array.TrueForAll(taken, other => other.IsFor(field.ActionId, field.Pole)))
        {
            Bind(map, old, wanted, taken);
            return;
        }
        AskAboutConflict(map, old, wanted, taken);
    }

    private void AskAboutConflict(ControllerMap map, ActionElementMap? old, ActionElementMap wanted, ActionElementMap[] taken)
    {
        var others = LocalizationManager.Instance.List(
            taken.Select(static other => NameOf(other.ActionId, other.AxisContribution)).Distinct()
        );
        // Replacing takes the key from its other actions, so it isn't offered where one of them
        // can't do without it.
        var canReplace = !IsNeeded(taken);
        // There is one old key to give away, so a swap needs exactly one other binding to receive
        // it. If neither swap nor replace is possible, the message says so and only cancelling is
        // left.
        var canSwap = old is not null && taken is [_];
        var message =
            canReplace || canSwap ? Language.GetElementAlreadyInUseCanReplace(others) : Language.GetElementAlreadyInUseBlocked(others);
        (string, Action)[] answers =
        [
            ("RemapCancel", Close),
            .. canSwap ? new (string, Action)[] { ("RemapSwap", () => Swap(map, old!, wanted, taken[0])) } : [],
            .. canReplace ? new (string, Action)[] { ("RemapReplace", () => Bind(map, old, wanted, taken)) } : [],
        ];
        Window.Ask(Language.ElementAssignmentConflictWindowMessage, taken[0], message, answers);
        Window.LockInputTillUp();
    }

    /// <summary>
    /// Without them the player could no longer get through menus on that controller. The number pad is no way out: many
    /// keyboards have none.
    /// </summary>
    private static bool IsNeeded(ActionElementMap[] bindings) =>
        Array.Exists(bindings, binding =>
            DefaultBindings.IsVital(binding.ActionId)
            && !binding
                .ControllerMap!.ElementMaps.Except(bindings)
                .Any(other =>
                    other.IsFor(binding.ActionId, binding.AxisContribution) && other.KeyCode is not (>= Key.Keypad0 and <= Key.KeypadEquals)
                )
        );

    private void Remove(ActionElementMap binding)
    {
        binding.ControllerMap!.DeleteElementMap(binding.Id);
        Close();
    }

    /// <summary>
    /// Writes the new binding, then deletes those that held the key. The old binding must not be
    /// among the taken ones, which Assign sees to.
    /// </summary>
    private void Bind(ControllerMap map, ActionElementMap? old, ActionElementMap wanted, ActionElementMap[] taken)
    {
        if (old is null)
            map.CreateElementMap(wanted);
        else
            map.ReplaceElementMap(old.Id, wanted);
        foreach (var other in taken)
            map.DeleteElementMap(other.Id);
        Close();
    }

    /// <summary>
    /// Each action keeps a key, so this is offered even where the other binding is needed. With A
    /// on one action and B on another, pressing B for the first puts B there, and A goes to the
    /// second with the second's action and pole.
    /// </summary>
    private void Swap(ControllerMap map, ActionElementMap old, ActionElementMap wanted, ActionElementMap other)
    {
        map.ReplaceElementMap(old.Id, wanted);
        map.ReplaceElementMap(other.Id, old with { ActionId = other.ActionId, AxisContribution = other.AxisContribution });
        Close();
    }

    /// <summary>
    /// Also ends the wait for a key, so cancelling leaves nothing for Step to go on with.
    /// </summary>
    private void Close()
    {
        polled = null;
        Window.Destroy();
    }
}
