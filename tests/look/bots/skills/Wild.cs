using System.Numerics;

namespace Ondrel.Look;

/// <summary>Presses anything anywhere at any time. Between such fits it plays carelessly, so that the run goes on.</summary>
internal sealed class Wild(RandomStream luck) : Careless(luck)
{
    private const int MostPressesInAFit = 8,
        LongestPause = 12,
        LongestCalm = 240,
        StepsBetweenEscapes = 30;

    private static readonly Key[] Keys = Enum.GetValues<Key>();

    private static readonly PadButton[] PadButtons = Enum.GetValues<PadButton>();

    private long nextFit;

    /// <summary>A fit has left something open or in the hand that no screen's bot would put away.</summary>
    private static bool IsAstray =>
        GameStateManager.InstanceOrNull is { } states
            ? InputManager.Instance.IsPaused
                || InputManager.Instance.OpenedUICloseItAction is not null
                    && !SearchBot.IsSearching
                    && PoolEditBot.Panel is null
                    && PoolEditBot.Question is null
                    && SealedPoolBot.Panel is null
                || ScreenStack.Current.Top?.Object.Name is "DicePool" or "Looking at the map"
                || InputManager.Instance.OnMouseRightClickPreviewDice.DicePreviewOn
                || BattleHandler.Instance.CurrentActionInstance is not null
                || states.IsOnChooseDiceState
            : TitleBot.IsLost;

    public override void Stray(Gestures gestures)
    {
        // A key pressed in the title's last moment leaves the whole run to keys, with which this player wouldn't get far.
        if (gestures is not PadGestures && GameStateManager.InstanceOrNull is not null && InputManager.Instance.IsJoystickBeingUsed)
            InputManager.Instance.ChangeToMouse();
        var now = World.Current.Clock.Steps;
        if (now >= nextFit)
        {
            var presses = Luck.Int(1, MostPressesInAFit + 1);
            nextFit = now + presses * LongestPause + Luck.Int(0, LongestCalm);
            for (; presses > 0; presses--)
            {
                PressAnything(gestures);
                gestures.Wait(Luck.Int(0, LongestPause));
            }
        }
        else if (IsAstray)
        {
            gestures.PutAway();
            gestures.Wait(StepsBetweenEscapes);
        }
    }

    private void PressAnything(Gestures gestures)
    {
        if (gestures is PadGestures pad)
        {
            pad.Tap(Any(PadButtons));
            return;
        }
        switch (Luck.Int(0, 8))
        {
            case 0:
                gestures.Tap(Any(Keys));
                break;
            case 1:
                gestures.RightClick(AnyPlace);
                break;
            case 2 or 3:
                gestures.Drag(AnyPlace, AnyPlace);
                break;
            default:
                gestures.Click(AnyPlace);
                break;
        }
    }

    /// <summary>Mostly something that answers to the mouse.</summary>
    private Vector2 AnyPlace()
    {
        Component[] things =
        [
            .. World
                .Current.Scenes.Active.Objects.SelectMany(static top => top.AllBelow<Component>())
                .Where(static part => part is Control or ZoomableInstance or TargetInstance or DiceTargetCastSpaceInstance)
                // An erased game leaves no run to go on with.
                .Where(static part => part.Object.Name != "EraseSave"),
        ];
        if (things.Length > 0 && Luck.Int(0, 4) > 0)
            return Gestures.PlaceOf(Any(things).Object);
        return new Vector2(Luck.Float(-.5f, .5f) * Camera.ViewWidth, Luck.Float(-.5f, .5f) * Camera.ViewHeight);
    }
}
