/*
 * Adds shop moves to NodeTest, so that tests read as what a player does. Each move first steps the
 * game until the panel it needs is there, or waits for a fade, and then plays gestures; pressing
 * earlier could hit a panel that is still opening. Shop and EditPanel are the waiting points on
 * which Buy, ComeBack, PickDie and PickFace build.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>What a player does in shops and in the panels that edit the pool.</summary>
internal static class ShopMoves
{
    private const int StepsToFade = 20;

    extension(NodeTest node)
    {
        public void Rest() => node.Play(static gestures => gestures.Wait(StepsToFade));

        public void Escape()
        {
            node.Play(static gestures => gestures.Tap(Key.Escape));
            node.Rest();
        }

        /// <summary>Presses a button of the upper bar, and waits for what it opens.</summary>
        public void PressInBar(TransformReference button)
        {
            node.Play(gestures => gestures.Click(button.Value!.Object));
            node.Play(static gestures => gestures.Wait(3 * StepsToFade));
        }

        public T Shop<T>()
            where T : ShopPanel
        {
            node.StepUntil(static () => ShopBot.Panel is T);
            node.Rest();
            return (T)ShopBot.Panel!;
        }

        public void Buy(ShopItemInstance item)
        {
            // Asking for the base type accepts whichever shop is open, and waits until it is.
            var panel = node.Shop<ShopPanel>();
            node.Play(gestures => ShopBot.Buy(gestures, panel, item));
            node.Rest();
        }

        /// <summary>Leaves the shop, and enters the same node again from the map.</summary>
        public void ComeBack()
        {
            // The count is taken before leaving, so that an earlier return to the map cannot end
            // the wait too soon.
            var returns = node.ReturnsToMap;
            node.Click(node.Shop<ShopPanel>().LeaveButtonZoomableInstance);
            node.StepUntil(() => node.ReturnsToMap > returns);
            node.Play(static gestures => gestures.Wait(4 * StepsToFade));
            MapHandler.Instance.NodePressed(MapHandler.Instance.CurrentNodeIndex, MapHandler.Instance.CurrentAreaLevelIndex);
        }

        public DestroyDuplicateForgeDicePoolPanel EditPanel()
        {
            node.StepUntil(static () => PoolEditBot.Panel is not null);
            node.Rest();
            return PoolEditBot.Panel!;
        }

        public void PickDie()
        {
            // The click only raises a question; the die is changed once Answer confirms it.
            // PickFace leaves that answer to the caller.
            node.Click(node.EditPanel().DicePreviews[0].NameText);
            node.Answer(confirm: true);
        }

        public DiceFaceInstance2D PickFace(int index)
        {
            var face = node.EditPanel().DicePreviews[0].DiceFaceInstance2Ds[index];
            node.Click(face);
            return face;
        }

        public void Answer(bool confirm)
        {
            node.Rest();
            // The question must already have been raised by a pick, since it is read without
            // waiting for it.
            var question = PoolEditBot.Question!;
            node.Click(confirm ? question.ConfirmButtonZoomableInstance : question.CancelButtonZoomableInstance);
        }
    }
}
