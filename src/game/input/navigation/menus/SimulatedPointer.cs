namespace Ondrel;

/// <summary>Does for keys and pads what the pointer does to a thing, so that the thing answers alike.</summary>
public static class SimulatedPointer
{
    extension(SceneObject thing)
    {
        /// <summary>The item grows and opens its tooltip, as under the pointer.</summary>
        public void HoverItem()
        {
            if (!thing.IsActive)
                return;
            if (thing.Get<ZoomableInstance>() is { } hover)
                hover.BeginHover();
            else
            {
                thing.Get<PointerTriggers>()?.InvokeFirst(PointerAct.Enter);
                thing.FindInnerHover()?.BeginHover();
            }
        }

        /// <summary>Also for what has been put away meanwhile, or it would still count as hovered when it comes back.</summary>
        public void UnHoverItem()
        {
            if (thing.Get<ZoomableInstance>() is { } hover)
                hover.EndHover();
            else
            {
                thing.Get<PointerTriggers>()?.InvokeFirst(PointerAct.Exit);
                thing.FindInnerHover()?.EndHover();
            }
        }

        /// <summary>A row is hovered with what can be set in it.</summary>
        private MouseOverButtons? FindInnerHover() =>
            thing.GetBelow<DropDown>(withInactive: true) is { } dropDown
                ? dropDown.IsExpanded
                    ? null
                    : dropDown.Object.Get<MouseOverButtons>()
                : thing.GetBelow<Toggle>(withInactive: true)?.Object.Get<MouseOverButtons>();
    }
}
