/*
 * Checks how the figures of a match appear in the pitch scene: place, facing, outfit, animation
 * state and the aura of a rarity. Most checks change a figure or its model, run steps so that the
 * show catches up, and then read the body found by BodyOf. Body and presenter are looked up anew
 * each time, because new data for a figure replace its presenter. InBetween is tested without a
 * scene, with positions fed in by hand.
 */
#include "engine/graphics/flat/sprites.h"
#include "match/show/figures/character_bodies.h"
#include "match/show/figures/ingame_character_animator.h"
#include "match/show/figures/markers/actor_rarity_presenter.h"
#include "tests/support/match_show_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Ingame;
using Engine::Vector3;

namespace {

struct FiguresTest : MatchShowTest {
    // Searches the loaded scenes; a missing body throws, so the test fails there instead of going
    // on with a null pointer.
    CharacterBody& BodyOf(Figure& figure)
    {
        for (auto* body : world.scenes.FindAll<CharacterBody>())
            if (body->Character() == &figure) return *body;
        throw std::runtime_error("this figure has no body");
    }
    // The figure hands out its model read-only, so the const is cast away to set by hand what the
    // match would otherwise work out.
    IngameCharacterModel& ModelOf(Figure& figure) { return const_cast<IngameCharacterModel&>(figure.Model()); }
    // Lets 30 steps pass so that a transition can end. Each call therefore moves the match on,
    // which also uses up the time of a stun.
    std::string StateOf(Figure& figure)
    {
        Step(30);
        return BodyOf(figure).Presenter()->Animator().State();
    }
};

TEST_F(FiguresTest, AreShownAtTheirPlaceAndInTheirOutfit)
{
    AddTeams();
    Step();
    for (auto* figure : Get<IngameCharactersFacade>().AllCharacters()) {
        auto& body = BodyOf(*figure);
        EXPECT_EQ(body.GetTransform().Position(), figure->Position());
        EXPECT_NEAR(glm::distance(body.GetTransform().Forward(), figure->FacingDirection()), 0, 1e-5f);
        EXPECT_EQ(body.Presenter()->CurrentOutfits(), figure->CreateData().Value().InitData->OutfitPartsData);
    }
    auto& first = *Get<IngameCharactersFacade>().AllCharacters()[3];
    first.SetPose({{2, 0, 1}, {1, 0, 0}});
    Step();
    EXPECT_EQ(BodyOf(first).GetTransform().Position(), Vector3(2, 0, 1));
    first.SetEnable(false);
    Step();
    // Relies on the bodies being children in the same order as AllCharacters, so that index 3
    // means the same figure in both.
    EXPECT_FALSE(world.scenes.FindAll<CharacterBodies>()[0]->GetObject().Children()[3]->IsActive());
    Finish(world.scenes.Unload("Samples/Match/Pitch"));
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(FiguresTest, ShowTheirMovesAndActions)
{
    auto& player = Add(TeamId::TeamA, HeroPosition);
    EXPECT_EQ(StateOf(player), "Idle");
    struct {
        float speed;
        Vector3 look, move;
        const char* state;
    } runs[] = {{1.5f, {0, 0, 1}, {0, 0, 1}, "Run"},    {4.5f, {0, 0, 1}, {0.1f, 0, 1}, "Run"}, {3, {0, 0, 1}, {0, 0, 0.5f}, "Run"},
                {2, {0, 0, 1}, {1, 0, 0}, "StepRight"}, {2, {0, 0, 1}, {-1, 0, 0}, "StepLeft"}, {2, {0, 0, 1}, {0, 0, -1}, "Back"}};
    auto* run = runs;
    // Writes the row into the model again in each step, because the match computes these values
    // itself. The lambda holds run by reference, so the loop below changes the row just by
    // advancing it.
    steps.Join(MatchPhase::Rules, [&](float) {  // after the figure has moved
        if (run == std::end(runs)) return;
        ModelOf(player).FrameVelocity = run->speed * MatchSteps::Duration;
        ModelOf(player).LookDirection = run->look;
        ModelOf(player).MoveForce = run->move;
    });
    for (; run != std::end(runs); ++run) {
        EXPECT_EQ(StateOf(player), run->state);
        // A force longer than 1 counts as 1: the second row covers 4.5 and expects 150, while the
        // third covers 3 * 0.5 = 1.5 and expects 50.
        float covered = run->speed * std::min(glm::length(run->move), 1.0f);
        EXPECT_NEAR(BodyOf(player).Presenter()->Animator().Get("Velocity"), covered / 3 * 100, 1e-3f);
    }
    player.DoFall();
    EXPECT_EQ(StateOf(player), "Fall");
    player.Reset();
    Step(60);
    player.ShowVictory();
    EXPECT_THAT(StateOf(player), testing::AnyOf("Cheer", "Chicken", "Muscles", "Somersault"));
    ModelOf(player).PressingModel.IsPerformingPress.SetValue(true);
    Step(5);
    EXPECT_EQ(BodyOf(player).Presenter()->Animator().State(), "Press");
    // Pressing is still set when the tackle begins, and the tackle when the stun begins, so these
    // checks also fix which state wins.
    ModelOf(player).Tackle.IsTackling.SetValue(true);
    EXPECT_EQ(StateOf(player), "Slide");
    player.AddStun(CharacterStunData::TackleId, 1);
    EXPECT_EQ(StateOf(player), "Stunned");
    ModelOf(player).Tackle.IsTackling.SetValue(false);
    Step(90);
    EXPECT_NE(StateOf(player), "Stunned") << "the player must get up";

    auto& keeper = Add(TeamId::TeamB, {CharacterRole::Goalkeeper, CharacterSide::Center});
    EXPECT_EQ(StateOf(keeper), "Guard");
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(FiguresTest, GetAnotherBodyWithTheNextMatch)
{
    auto& player = Add(TeamId::TeamA, HeroPosition);
    auto next = std::make_shared<IngameInitData>(*match.data);
    auto& data = next->TeamsData[0].Characters[1];
    data.BodyType = CharacterBodyType::Dummy;
    data.OutfitPartsData = {"kit_away"};
    data.Rarity = RarityType::Titanium3;
    // The handle turns empty when its presenter is destroyed, which proves that the old body is
    // gone and not merely hidden.
    Engine::Handle<IngameCharacterBodyPresenter> before = BodyOf(player).Presenter();
    player.SetCreateData({.TeamData = {TeamId::TeamB, false}, .Match = next, .InitData = &data, .ActorId = 77});
    Step();
    EXPECT_FALSE(before);
    auto& body = *BodyOf(player).Presenter();
    EXPECT_EQ(body.GetObject().Name(), "Dummy");
    EXPECT_EQ(body.CurrentOutfits(), data.OutfitPartsData);

    auto* aura = BodyOf(player).GetObject().FindChild("Titanium");
    ASSERT_TRUE(aura);
    EXPECT_TRUE(aura->Find<Tarnwick::VfxEffect>()->IsShown());
    EXPECT_NEAR(aura->FindBelow<Engine::SpriteRenderer>()->color.a, 0.18f, 1e-3f);

    EXPECT_THAT(complaints, testing::IsEmpty());
    SkeletonSlotId ids[] = {SkeletonSlotId::RightLeg, SkeletonSlotId::Head};
    // Two slots are asked for but the dummy has one: the missing slot is left out with a
    // complaint, and the other is still returned.
    EXPECT_EQ(body.GetSlots(ids).size(), 1);
    EXPECT_THAT(complaints, testing::ElementsAre(testing::HasSubstr("There is no slot presenter with id RightLeg")));
    complaints.clear();
}

TEST(InBetweenTest, ExtrapolatesBetweenStepsButNotAfterALeap)
{
    InBetween place;
    place.Step({0.1f, 0, 0});
    place.Step({0.2f, 0, 0});
    // The last step went 0.1 forward, so half a step later the place is 0.2 + 0.05 = 0.25. The
    // leap from 0.2 to 5 must not be carried on in this way, or the place would be 7.4.
    EXPECT_NEAR(place.At(0.5f).x, 0.25f, 1e-6f);
    place.Step({5, 0, 0});
    EXPECT_EQ(place.At(0.5f).x, 5);
}

}  // namespace
