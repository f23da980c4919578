// The picture of one figure of a match: it stands where the figure stands, looks as its data say and moves as it does. What else shows the
// figure, markers and effects, stands on the same object or below and finds it above itself.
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
    void Show(IngameCharacterFacade& character);                                  // once, before it is switched on
    IngameCharacterFacade* Character() const { return character_; }               // none while its template is only looked at
    IngameCharacterBodyPresenter* Presenter() const { return presenter_.Get(); }  // another one in each match

    void Step();             // the figure has acted
    void Draw(float share);  // of the next step that has passed

    void Gesture(Engine::ParameterId trigger);  // at once or, when he lies on the ground, not at all
    void TurnForKick(Engine::Vector3 way);      // of the ball, while the figure may turn to something else already
    Engine::Vector3 KickPosition() const;       // where a foot meets the ball

    void SetFallen(bool isFallen) override;
    void ShowVictory() override;
    void ShowGoalieMove(GoalieMove move) override;
    void OnDestroyed() override;

private:
    void CreateBody(const IngameCharacterCreateData& data);
    void StayAsHeFell(bool hasLeapt);
    void DrawTurn();
    void ShowMovement();
    void ShowWhatStopsHim();
    void ShowPress(bool isPerforming);
    void ShowGoalieSteps();

    static constexpr float turnsBack = 0.2f, turnLasts = 0.35f;  // seconds

    Engine::Handle<Engine::Object> _bodyHolder;
    std::shared_ptr<Engine::StateMachine> _machine;

    IngameBoostsFacade* boosts_ = nullptr;
    IngameCharacterFacade* character_ = nullptr;
    Engine::Handle<IngameCharacterBodyPresenter> presenter_;
    bool isNew_ = false;  // the body
    InBetween position_, facing_;
    Engine::Tween gesture_;                           // until it is too late for it
    Engine::Rotation turnedTo_ = Engine::noRotation;  // by a kick or a fall, while the figure looks elsewhere
    float sinceTurn_ = turnLasts;                     // seconds
    bool isDown_ = false;

public:
    FIELDS(CharacterBody, _bodyHolder, _machine)
};

}  // namespace Tarnwick::Pellaro::Ingame
