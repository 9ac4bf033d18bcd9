/*
 * Shows a row of dice that the space key throws and calls back in turn. Build creates the table
 * and hands one die of each tier to Thrower, which starts by lining them up. Throw sets the count
 * of rolling dice, each die reports to Settled, and the last report restores gravity and lays the
 * row out for viewing.
 */
namespace Ondrel.Scenes;

/// <summary>One die of each tier, to see how they look and feel: the space key throws them, and calls them back.</summary>
public static class DiceTrial
{
    public static void Build()
    {
        Managers.Add();
        var background = new SceneObject("Background");
        background.Add<Canvas>(canvas => canvas.SortingLayer = SortingLayer.Background);
        background.Add<SpriteRenderer>(renderer => renderer.Sprite = Gallery.Shared.Find("title/sky"));
        DiceTable.Template.Create();
        new SceneObject("Thrower").Add<Thrower>(thrower => thrower.Dice = [.. World.Current.Assets.All<PlayerDice>().DistinctBy(dice => dice.DiceTier).Select(NewDie)]);
    }

    private static DiceInstance NewDie(PlayerDice dice)
    {
        var die = DiceTemplates.DiceInstance3D.Create().Get<DiceInstance>()!;
        die.Initialize(dice, new(), null, DiceOwnerEnum.PLAYER, hideDiceFace: false);
        return die;
    }

    private sealed class Thrower : Component
    {
        /// <summary>
        /// Dice that have yet to settle. Above zero, the space key is ignored.
        /// </summary>
        private int rolling;

        public DiceInstance[] Dice { get; set; } = [];

        protected override void Start() => CallBack();

        protected override void Step()
        {
            if (!World.Devices.WasPressed(Key.Space) || rolling > 0) return;
            // The first die speaks for all, since they are set up and thrown together; there must
            // be at least one.
            if (Dice[0].DiceState == DiceState.WaitingToBeRolled) Throw();
            else CallBack();
        }

        private void CallBack()
        {
            foreach (var (index, die) in Dice.Index())
            {
                die.Transform.Position = new(Place(index), -1, 0);
                die.DiceMovement.MoveDiceToDiceRollingPosition();
                // Hands each die the callback on which the count in Throw depends.
                die.SetupDiceToRoll(Settled);
            }
        }

        private void Throw()
        {
            // Set before the first die rolls, so that no report can come in ahead of the count.
            rolling = Dice.Length;
            foreach (var die in Dice) die.DiceRolling.RollDice();
            // The dice start under the gravity at rest, and the table's own pull takes over after
            // a delay.
            InvokeAlternatives.Invoke(this, DiceTable.Instance.TimeToIncreaseGravity.Value,
                () => World.Physics.Gravity = new(0, 0, DiceTable.Instance.ZGravity.Value));
        }

        private void Settled()
        {
            // With five dice, the first four reports leave 4, 3, 2 and 1 and stop here; the fifth
            // goes on.
            if (--rolling > 0) return;
            World.Physics.Gravity = DiceTable.RestGravity;
            // The row bends down towards its ends: a die at 2.5 lies at -4.25, the middle one at
            // -4.
            foreach (var (index, die) in Dice.Index())
                die.DiceMovement.PlayAnimationAfterDiceDraw(new(Place(index), -4 - .1f * Math.Abs(Place(index)), 0), 0, -Place(index), null);
        }

        /// <summary>
        /// Centres the row on zero, 1.25 apart: four dice stand at -1.875, -.625, .625 and 1.875.
        /// </summary>
        private float Place(int index) => (index - (Dice.Length - 1) / 2f) * 1.25f;
    }
}
