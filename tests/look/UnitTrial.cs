/*
 * Adds a bench to the ordinary battle scene, with which single actions and effects can be tried on
 * any unit. Start builds the ring and the buttons and makes units clickable; a click stores the
 * unit in target. Buttons read Target at the moment they are pressed, and Step moves the ring to
 * the same unit, so the ring shows whom the next button will meet.
 */
using Ondrel.BattleActions;
using Ondrel.Scenes;
using Tallbrook.Events;

namespace Ondrel.Look;

/// <summary>A battle in which a click chooses a unit and a button does something to it, to see how units take it.</summary>
internal static class UnitTrial
{
    public static void Build()
    {
        BattleScene.Build();
        new SceneObject("Bench").Add<Bench>();
    }

    private sealed class Bench : Component
    {
        /// <summary>
        /// The last unit clicked. It is kept after the unit goes inactive, which is why the code
        /// reads Target instead.
        /// </summary>
        private SceneObject? target;
        private SpriteRenderer ring = null!;

        private static BattleActionsList Actions => BattleActionsList.Instance;

        private static EffectsList Effects => EffectsList.Instance;

        private static SceneObject Player => CurrentActiveUnits.Instance.PlayerSceneObject!;

        /// <summary>The chosen one, or the first that stands.</summary>
        private SceneObject? Target =>
            target is { IsActive: true } ? target : CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.FirstOrDefault();

        protected override void Start()
        {
            // The order of -1 draws the ring behind sprites of order 0 and above in its layer.
            ring = new SceneObject("Ring").Add<SpriteRenderer>(renderer =>
            {
                renderer.Sprite = Gallery.Shared.Find("interface/target");
                renderer.Order = -1;
            });
            var screen = Widgets.NewScreen("Buttons", Layers.Hud);
            (string, Action)[] buttons =
            [
                ("Purify 3", () => Purify(3)),
                ("Purify 9", () => Purify(9)),
                ("Corrupt 3", () => Corrupt(3)),
                ("Strike me 3", () => Actions.CorruptAction.CastTargetAmount(Player, 3, Target)),
                ("Reinforced", () => Give(Effects.ReinforcedEffect, 2)),
                ("Affliction", () => Give(Effects.AfflictionEffect, 3)),
                ("Light shield", () => Give(Effects.LightShieldEffect, 4)),
                ("Next battle", Win),
            ];
            // Buttons are 210 wide and 235 apart, which leaves gaps of 25. The first stands at
            // -825 and the eighth at -825 + 7 * 235 = 820.
            foreach (var (index, (text, act)) in buttons.Index())
                screen.NewButton(text, -825 + index * 235, 480, 210).OnClick.Add(act);
            // The player can be chosen too, and then takes the effects and actions of the buttons
            // like an enemy.
            AddTrigger(Player);
            // Enemies are made anew for a battle, so their triggers are added whenever this state
            // reports a change, not once in Start.
            Object.When(GameStateManager.Instance.InitializeBattleState.OnStateChangeVoid, () =>
                CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.ForEach(AddTrigger)
            );
        }

        protected override void Step()
        {
            // With nobody chosen and no enemy active the ring is hidden and keeps its last place.
            ring.Object.SetActive(Target is not null);
            if (Target is { } chosen)
                ring.Transform.Position = chosen.Transform.Position + UnitTemplates.Feet * .84f;
        }

        private void AddTrigger(SceneObject unit)
        {
            // The handler for a new battle may meet a unit again, and this keeps it from getting a
            // second set of triggers.
            if (unit.Get<PointerTriggers>() is null)
                unit.Add<PointerTriggers>(triggers => triggers.Add(PointerAct.Click, () => target = unit));
        }

        private void Purify(int amount)
        {
            // Leaves before the animation, so the player doesn't strike at nothing.
            if (Target is not { } chosen)
                return;
            Player.Get<PlayerSpriteControl>()!.PlayAttackOrSkillAnimation();
            Actions.PurifyAction.CastTargetAmount(chosen, amount, Player);
        }

        private void Corrupt(int amount)
        {
            if (Target is { } chosen)
                Actions.CorruptAction.CastTargetAmount(chosen, amount, Player);
        }

        private static void Win()
        {
            // Goes through a copy, because a purified enemy may leave the active list during the
            // loop, and a list that changes while it is enumerated throws.
            foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.ToArray())
                Actions.PurifyAction.CastTargetAmountPierce(enemy, 999, Player);
        }

        /// <summary>
        /// Does nothing when there is no target.
        /// </summary>
        private void Give(Effect effect, int amount) => Target?.Effects.AddEffect(effect, amount);
    }
}
