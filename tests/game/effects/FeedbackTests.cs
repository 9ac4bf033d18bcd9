/*
 * Checks where floating battle texts stand and when they fade, by taking them from their pools,
 * playing them in a stepped world and measuring plates and transforms. The constructor must run
 * first, because it readies localization and the canvas for feedbacks. Each test then plays its
 * texts at chosen positions, lets time run with Pass and compares the results. Positions are in
 * world units and widget sizes in pixels, so sizes go through PixelSize before the two are
 * compared.
 */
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

        // Two plates just touch when their centres are half of both heights apart, so a smaller
        // distance would mean that they overlap.
        var touching = (older.Plate.Rect.Size.Y + newer.Plate.Rect.Size.Y) / 2 * UnitTemplates.PixelSize;
        Assert.True(older.Transform.Position.Y - newer.Transform.Position.Y >= touching);
        // The neighbour started together with the older name, four units aside. Being level with
        // the newer name shows that it was not pushed up as the older one was.
        Assert.Equal(newer.Transform.Position.Y, neighbour.Transform.Position.Y, tolerance: .15);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_name_stands_above_its_units_number_whichever_comes_first(bool isNameFirst)
    {
        var (name, number) = (OmenEffectFeedback.Take(), TakeNumber());
        Action[] feedbacks =
        [
            () => name.PlayEffectFeedback(EffectsList.Instance.AfflictionEffect, 3, Vector3.Zero),
            () => number.PlayPurifyCorruptFeedback(3, purify: true, Vector3.Zero, FeedbackDirectionEnum.LEFT),
        ];
        // The flag picks which feedback starts, and the opposite index plays the other one .1
        // later, so both orders meet the same check.
        feedbacks[isNameFirst ? 0 : 1]();
        Pass(.1);
        feedbacks[isNameFirst ? 1 : 0]();
        Pass(1);

        // Half the plate's height below its centre is the name's lower edge, which may touch the
        // number's top but not sink under it.
        Assert.True(name.Transform.Position.Y - name.Plate.Rect.Size.Y / 2 * UnitTemplates.PixelSize >= number.Top);
    }

    [Fact]
    public void Two_names_and_a_number_over_the_player_end_below_the_blessings_and_a_third_sends_the_first_off()
    {
        const float secondLineOfBlessings = 4.04f;
        var player = new Vector3(-6, .45f, 0);
        var names = new[] { OmenEffectFeedback.Take(), OmenEffectFeedback.Take(), OmenEffectFeedback.Take() };
        TakeNumber().PlayPurifyCorruptFeedback(3, purify: false, player, FeedbackDirectionEnum.LEFT);
        Array.ForEach(names[..2], Show);
        Assert.True(names[0].Top < secondLineOfBlessings);
        Show(names[2]);
        // Show lets .5 pass after each name, so by now the third has had time to push the first
        // out: its alpha is 0 while the other two stay at 1.
        Assert.Equal([0, 1, 1], names.Select(static name => name.Plate.Color.A));

        void Show(OmenEffectFeedback name)
        {
            name.PlayEffectFeedback(EffectsList.Instance.AfflictionEffect, 3, player);
            Pass(.5);
        }
    }

    [Fact]
    public void The_numbers_of_neighbours_that_are_hit_at_once_stand_over_their_own_units()
    {
        var places = CorruptedAnimalsPanel.Layouts[^1];
        var (left, right) = (TakeNumber(), TakeNumber());
        // The two numbers are sent towards each other, left to RIGHT and right to LEFT, which is
        // the case most likely to cross the border.
        left.PlayPurifyCorruptFeedback(44, purify: true, places[0], FeedbackDirectionEnum.RIGHT);
        right.PlayPurifyCorruptFeedback(44, purify: true, places[1], FeedbackDirectionEnum.LEFT);
        Pass(1);

        var border = (places[0].X + places[1].X) / 2;
        Assert.True(left.Transform.Position.X + HalfWidth(left) < border);
        Assert.True(right.Transform.Position.X - HalfWidth(right) > border);

        static float HalfWidth(PurifyCorruptTextFeedback number) =>
            number.ValueText.PreferredSize().X * UnitTemplates.PixelSize * number.Transform.LocalScale.X / 2;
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
        // The earlier play left the icon swollen, so a scale close to 1 shows that Initialize
        // starts a reused object afresh.
        Assert.InRange(feedback.IconImage!.Transform.LocalScale.X, 1, 1.1f);
    }

    private static PurifyCorruptTextFeedback TakeNumber() =>
        PoolHandler.Instance.GetObject(UnitTemplates.PurifyCorruptFeedback).Get<PurifyCorruptTextFeedback>()!;
}
