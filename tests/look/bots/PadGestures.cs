using System.Numerics;
using Ondrel.GameStates;
using Tallbrook;

namespace Ondrel.Look;

/// <summary>The same with a pad alone: the focus is led to a thing, direction by direction, and then the thing is pressed.</summary>
internal sealed class PadGestures : Gestures
{
    /// <summary>In which a press has moved the focus, and what it has opened begins to listen.</summary>
    private const int StepsToMove = 4;

    /// <summary>After so many without a focus, it is sought by pressing on.</summary>
    private const int LongestWay = 90;

    /// <summary>A little longer than the ring beside a skip button takes to fill.</summary>
    private const int StepsToSkip = 70;

    private readonly World world;
    private readonly Pad pad = new("The bot's pad");
    private readonly Wayfinder wayfinder = new();

    public PadGestures(World world)
        : base(new(world))
    {
        this.world = world;
        world.Devices.Connect(pad);
    }

    /// <summary>What a press would choose is still being written, or has only just come.</summary>
    public static bool IsReading =>
        InputManager.InstanceOrNull is { } input
        && (input.IsInHaste || input.Object.AllBelow<RewardJoystickInput>().Exists(static lead => lead.Enabled && lead.IsStillWriting));

    /// <summary>What keys and pads would press now. Nothing, while the focus is on its way.</summary>
    private static Component? Focus =>
        IsGliding ? null
        : InputManager.Instance.DoKeysLeadMenus ? World.Current.Focus.Shown
        : InputManager.Instance.LastZoomableInstance is { MouseOver: true } item ? item
        : null;

    /// <summary>On the title, a direction counts from where the cursor is just then.</summary>
    private static bool IsGliding => GameScenesUtils.IsMainMenu() && World.Current.Scenes.FindFirst<RingOrbitUI>()?.IsMoving() == true;

    /// <summary>Something is held, and waits to be cast.</summary>
    private static bool IsAiming =>
        BattleHandler.InstanceOrNull?.CurrentActionInstance is not null
        && GameStateManager.Instance.CurrentState?.JoystickActions.Any(static action => action is BattleActionCastStatesAction) == true;

    public override void Click(SceneObject thing)
    {
        if (thing.GetBelow<SkipButtonJoystickKeyboardGlyph>() is not null)
            Skip();
        else
        {
            LeadTo(thing);
            DoUntil(static () => !IsReading);
            Tap(PadButton.South);
        }
    }

    public override void Click(Func<Vector2> where) => Tap(PadButton.South);

    public override void GoOn(Func<Vector2> where) => Tap(PadButton.South);

    public override void Preview(Func<Vector2> where) => Tap(PadButton.West);

    /// <summary>Only a pause answers to the button that has opened it.</summary>
    public override void PutAway() => Tap(InputManager.Instance.IsPaused ? PadButton.Start : PadButton.East);

    /// <summary>A pad points at nothing when it is let go.</summary>
    public override void Leave() { }

    /// <summary>The shoulders turn pages.</summary>
    public override void TurnPage(Button arrow, bool isForward) => Tap(isForward ? PadButton.RightShoulder : PadButton.LeftShoulder);

    public override void SwitchCards(SceneObject button) => Tap(PadButton.North);

    /// <summary>A die that has been pressed gives the focus to its faces.</summary>
    public override void PickFace(DicePreview die, int face)
    {
        TapIf(() => Focus is DiceFaceInstance2D other && other.Object.GetAbove<DicePreview>() != die, PadButton.East);
        TapIf(static () => Focus is not DiceFaceInstance2D, PadButton.South, at: die.Object);
        base.PickFace(die, face);
    }

    /// <summary>A sentinel's levels are paged through only in a closer look at its card.</summary>
    public override void Browse(PageArrow arrow)
    {
        var card = arrow.Object.GetAbove<CompanionRewardInstance>()!;
        LeadTo(card.Object);
        Tap(PadButton.West);
        Tap(arrow == card.LeftArrow ? PadButton.LeftShoulder : PadButton.RightShoulder);
        Tap(PadButton.West);
    }

    public override void Cast(Move move)
    {
        Click(move.Thing.Object);
        Wait(Move.StepsToSlot);
        if (move.Chosen.Length > 0)
        {
            foreach (var die in move.Chosen)
            {
                Click(die.Object);
                Wait(Move.StepsToSlot);
            }
            Tap(PadButton.North);
        }
        else
        {
            if (move.Target is { } unit)
                AimAt(unit);
            Tap(PadButton.South);
        }
    }

    public override void GoBack() => Tap(PadButton.East);

    /// <summary>While the action was aimed, a queue of effects may have come between, and the press has picked it up again.</summary>
    public override void PutBack()
    {
        if (IsAiming || GameStateManager.Instance.IsOnChooseDiceState)
            Tap(PadButton.East);
    }

    /// <summary>Both shoulders together.</summary>
    public override void EndTurn(EndTurnButton button)
    {
        Do(() => pad.Press(PadButton.LeftShoulder));
        Do(() => pad.Press(PadButton.RightShoulder));
        Do(() => pad.Release(PadButton.LeftShoulder));
        Do(() => pad.Release(PadButton.RightShoulder));
        Wait(StepsToMove);
    }

    public void Tap(PadButton button)
    {
        Do(() => pad.Press(button));
        Do(() => pad.Release(button));
        Wait(StepsToMove);
    }

    private void TapIf(Func<bool> isWanted, PadButton button, SceneObject? at = null)
    {
        var isPressed = false;
        Do(wayfinder.Begin);
        DoSlowly(() =>
        {
            if (isPressed || !isWanted())
                return null;
            if (at is not null && wayfinder.Next(Focus, at) is { } way)
                return way;
            isPressed = true;
            return button;
        });
    }

    /// <summary>No move leads to a button that throws something away: Cancel is held instead.</summary>
    private void Skip()
    {
        Do(() => pad.Press(PadButton.East));
        Wait(StepsToSkip);
        Do(() => pad.Release(PadButton.East));
        Wait(StepsToMove);
    }

    /// <summary>Units that can be aimed at stand in one row.</summary>
    private void AimAt(SceneObject unit)
    {
        var presses = 0;
        PressWhileAsked(
            isReady: static () => true,
            () =>
            {
                if (!unit.IsActive || InputManager.Instance.CurrentTargetInstance is not { } aimedAt || aimedAt.Object == unit)
                    return null;
                if (presses++ > Wayfinder.MostPresses)
                    throw new ArenaException($"A pad can't aim at {unit.Name}");
                return unit.Transform.Position.X > aimedAt.Transform.Position.X ? PadButton.Right : PadButton.Left;
            }
        );
    }

    private void LeadTo(SceneObject thing)
    {
        Do(wayfinder.Begin);
        DoSlowly(() =>
            !thing.IsActive ? null
            : IsAiming ? PadButton.East
            : wayfinder.Next(Focus, thing)
        );
    }

    /// <summary>Presses what is asked for, until nothing is. Each time the focus has to be somewhere first.</summary>
    private void DoSlowly(Func<PadButton?> next) => PressWhileAsked(static () => Focus is not null, next);

    private void PressWhileAsked(Func<bool> isReady, Func<PadButton?> next)
    {
        PadButton? pressed = null;
        var pause = 0;
        var stepsWithout = 0;
        DoUntil(() =>
        {
            if (pressed is { } button)
            {
                pad.Release(button);
                pressed = null;
                pause = StepsToMove;
            }
            else if (pause > 0 || InputManager.Instance.IsInHaste || !isReady() && stepsWithout < LongestWay)
            {
                pause--;
                stepsWithout++;
            }
            else if (next() is { } wanted)
            {
                pad.Press(wanted);
                pressed = wanted;
                stepsWithout = 0;
            }
            else
                return true;
            return false;
        });
    }
}
