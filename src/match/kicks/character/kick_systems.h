// Systems that make a figure aim and kick during play.
#pragma once
#include "match/kicks/character/one_touch_kicks.h"
#include "toolkit/observable/set_safely.h"

namespace Tarnwick::Pellaro::Ingame {

// Lets others pass to the figure.
class IngameCharacterRegisterKickTargetSystem {
public:
    IngameCharacterRegisterKickTargetSystem(KickTargetsFacade& targets, IngameCharacterKickTarget& target)
    {
        targets.RegisterTarget(target);
    }
};

// Aims in the direction in which the figure was last told to run.
class IngameCharacterDefineKickTargetSystem : public ICharacterSystem {
public:
    IngameCharacterDefineKickTargetSystem(CharacterKicks& kicks, InputController& input) : kicks_(kicks), input_(input) {}
    void Step(float) override { kicks_.DefineKickTarget(input_.LastNonZeroDirection()); }

private:
    CharacterKicks& kicks_;
    InputController& input_;
};

// Kicks when the figure is told to act and has the ball.
class IngameCharacterHandleKickInputSystem : public Engine::IInitializable {
public:
    IngameCharacterHandleKickInputSystem(IngameCharacterModel& model, CharacterKicks& kicks, AthleteOneTouchKickService& oneTouch,
                                         CurrentMatch& match)
        : model_(model),
          kicks_(kicks),
          oneTouch_(oneTouch),
          match_(match)
    {
    }
    void Initialize() override { model_.InputController.OnAction().Subscribe({this, &IngameCharacterHandleKickInputSystem::Kick}); }

private:
    void Kick()
    {
        if (!model_.BallData.HasBall.Value()) return;
        bool isOneTouch = match_.HasSkill("one_touch") && oneTouch_.IsOneTouchKick();
        SetSafely(model_.DidOneTouchKick, isOneTouch);
        kicks_.KickWithCurrentKickService();
    }

    IngameCharacterModel& model_;
    CharacterKicks& kicks_;
    AthleteOneTouchKickService& oneTouch_;
    CurrentMatch& match_;
};

}  // namespace Tarnwick::Pellaro::Ingame
