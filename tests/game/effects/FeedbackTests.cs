using System.Numerics;

namespace Ondrel.Tests;

public sealed class FeedbackTests : BattleTest
{
    public FeedbackTests()
    {
        Managers.Add<LocalizationManager>();
        World.Step(3);
        Widgets.NewScreen("Feedbacks", Layers.Feedbacks).Add<FeedbackCanvas>();
    }

    [Fact]
    public void A_name_makes_room_for_the_next_over_the_same_unit_and_for_no_other()
    {
        var effect = EffectsList.Instance.AfflictionEffect;
        var neighbour = OmenEffectFeedback.Take();
        var older = OmenEffectFeedback.Take();
        var newer = OmenEffectFeedback.Take();
        neighbour.PlayRemoveEffectFeedback(effect, new(4, 0, 0));
        older.PlayRemoveEffectFeedback(effect, Vector3.Zero);
        Pass(.6);
        newer.PlayEffectFeedback(effect, 3, Vector3.Zero);
        Pass(.3);

        var touching = (older.Plate.Rect.Size.Y + newer.Plate.Rect.Size.Y) / 2 * UnitTemplates.PixelSize;
        Assert.True(older.Transform.Position.Y - newer.Transform.Position.Y >= touching);
        Assert.Equal(newer.Transform.Position.Y, neighbour.Transform.Position.Y, tolerance: .15);
    }

    [Fact]
    public void A_name_that_stands_still_swells_fades_and_can_be_taken_again()
    {
        var feedback = PoolHandler.Instance.GetObject(UnitTemplates.StandingEffectFeedback).Get<EffectFeedback>()!;
        feedback.Initialize(EffectsList.Instance.AfflictionEffect, new(3, 1, 5));
        Pass(.5);
        Assert.Equal(("Affliction", new Vector3(3, 1, 0)), (feedback.ValueText.Text, feedback.Transform.Position));
        Assert.True(feedback.IconImage!.Transform.LocalScale.X > 1);
        Pass(feedback.DelayToStore);
        Assert.Equal(0, feedback.ValueText.Color.A);
        Assert.Same(feedback.Object, PoolHandler.Instance.GetObject(UnitTemplates.StandingEffectFeedback));
        feedback.Initialize(EffectsList.Instance.DoomEffect, Vector3.Zero);
        Assert.Equal("Doom", feedback.ValueText.Text);
        Assert.InRange(feedback.IconImage!.Transform.LocalScale.X, 1, 1.1f);
    }
}
