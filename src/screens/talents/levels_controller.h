#pragma once
#include "meta/player/profile/player_facade.h"
#include "presentation/localization/label.h"
#include "screens/talents/level_heights.h"

namespace Tarnwick::Pellaro::UI {

// The number of a level.
class TalentsLevelIndicatorController final : public Engine::Component {
public:
    void Setup(int level, float height);

private:
    Engine::Handle<Halvene::UI::Label> _levelNumberText;

public:
    FIELDS(TalentsLevelIndicatorController, _levelNumberText)
};

// The levels next to their talents, and a bar that is filled up to the player's level.
class LevelsController final : public Engine::Component {
public:
    void Inject(const Player::PlayerFacade& player) { player_ = &player; }

    void Setup(LevelHeights levels);

    void OnEnabled() override { player_->Level().Qty().Subscribe({shown_, this, &LevelsController::ShowProgress}, withCall); }
    void OnDisabled() override { shown_.End(); }

private:
    void ShowProgress();

    const Player::PlayerFacade* player_ = nullptr;
    LevelHeights levels_;
    Engine::Subscriptions shown_;

    Engine::Handle<TalentsLevelIndicatorController> _levelTemplate;
    Engine::Handle<Engine::RectTransform> _levelProgressBg;  // its lower edge does not move

public:
    FIELDS(LevelsController, _levelTemplate, _levelProgressBg)
};

}  // namespace Tarnwick::Pellaro::UI
