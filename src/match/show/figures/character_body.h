// The picture of a figure in a match: it stands where the figure stands, looks as its data say and moves as it does. Components for the
// figure's markers and effects are on the same object or below it, and find this one from there.
#pragma once
#include "engine/animation/tween.h"
#include "match/character/boosts/ingame_boosts_facade.h"
#include "match/character/ingame_character_facade.h"
#include "match/show/figures/ingame_character_body_presenter.h"
#include "match/show/in_between.h"

namespace Tarnwick::Pellaro::Ingame {

class CharacterBody final : public Engine::Component, public ICharacterBody {
public:
    void Inject(IngameBoostsFacade& boosts) { boosts_ = &boosts; }
    void Show(IngameCharacterFacade& character);                                  // once, before its object is switched on
    IngameCharacterFacade* Character() const { return character_; }               // null in the preview of a template
    IngameCharacterBodyPresenter* Presenter() const { return presenter_.Get(); }  // a new one for each match

    void Step();             // after the figure has acted
    void Draw(float share);  // see MatchSteps::NextStepShare

    void Gesture(Engine::ParameterId trigger);  // at once, or not at all while the figure lies on the ground
    void TurnForKick(Engine::Vector3 way);      // half way to the ball's path, even if the figure already turns elsewhere
    Engine::Vector3 KickPosition() const;       // where a foot meets the ball

    void SetFallen(bool isFallen) override;
    void ShowVictory() override;
    void ShowGoalieMove(GoalieMove move) override;
    void OnDestroyed() override;

private:
    void CreateBody(const IngameCharacterCreateData& data);
    void KeepTurnWhileDown(bool hasLeapt);
    void DrawTurn();
    void DrawSave(float share);
    void ShowMovement();
    void ShowTackleAndStun();
    void ShowPress(bool isPerforming);
    void ShowGoalieSteps();

    static constexpr float turnsBack = 0.2f, turnLasts = 0.35f, saveLasts = 0.9f;  // seconds

    Engine::Handle<Engine::Object> _bodyHolder;
    std::shared_ptr<Engine::StateMachine> _machine;

    IngameBoostsFacade* boosts_ = nullptr;
    IngameCharacterFacade* character_ = nullptr;
    Engine::Handle<IngameCharacterBodyPresenter> presenter_;
    bool isNew_ = false;  // the body has just been created
    InBetween position_, facing_;
    Engine::Tween gesture_;                           // runs until it is too late for the gesture
    Engine::Rotation turnedTo_ = Engine::noRotation;  // by a kick or a fall, while the figure looks elsewhere
    float sinceTurn_ = turnLasts;                     // seconds
    bool isDown_ = false;
    float sinceSave_ = saveLasts;  // seconds since a goalkeeper began to dive for a ball that it saves
    float saveSide_ = 0;           // -1: to its left, 1: to its right
    float saveStart_ = 0;          // where its body was then: another save may not be over yet

public:
    FIELDS(CharacterBody, _bodyHolder, _machine)
};

}  // namespace Tarnwick::Pellaro::Ingame
