/*
 * Follows a die's trail through changes of sorting layer and into a card. The die's canvas is
 * switched between layers, and after a step the trail's parts must have taken the layer over, with
 * the line as the exception on the table.
 */
namespace Ondrel.Tests;

public sealed class DiceTrailTests : GameTest
{
    [Fact]
    public void A_trail_is_drawn_where_its_die_is_above_a_panel_on_the_table_or_in_a_card()
    {
        World.Assets.Load(GameContent.Assets);
        var die = new SceneObject("Die");
        var canvas = die.Add<Canvas>(Layers.HudButtons.ApplyTo);
        var trail = Pool.GetObject(DiceTrail.Template).Get<DiceTrail>()!;
        trail.Initialize(die.Transform, Color.White);
        foreach (var layer in (ReadOnlySpan<SortingLayer>)[SortingLayer.Interface, SortingLayer.Table])
        {
            canvas.SortingLayer = layer;
            World.Step(1);
            var line = trail.Trail.Line.Object.Get<Canvas>()!;
            // On the table, the line passes below the gauges.
            Assert.Equal(layer == SortingLayer.Table ? SortingLayer.Stage : layer, line.SortingLayer);
            Assert.All(trail.Object.AllBelow<Canvas>(withInactive: true).Where(part => part != line), part =>
                Assert.Equal(layer, part.SortingLayer)
            );
        }

        var card = new SceneObject("Card");
        die.SetParent(card);
        trail.JoinCard(die);
        World.Step(1);
        // The trail must come before the die among the children, and its canvases give up their
        // own layer once they belong to the card.
        Assert.Equal([trail.Object, die], card.Children);
        Assert.All(trail.Object.AllBelow<Canvas>(withInactive: true), static part => Assert.Null(part.SortingLayer));
    }
}
