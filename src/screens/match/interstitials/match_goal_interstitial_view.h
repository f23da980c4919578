#pragma once
#include "engine/animation/animation.h"
#include "engine/objects/object.h"
#include "match/kicks/records.h"

namespace Tarnwick::Pellaro::UI {

// The joy or the grief after a goal. Special goals of the player's team have a picture of their own.
class MatchGoalInterstitialView final : public Engine::Component {
public:
    std::string Prepare(const Ingame::GoalData& goal);  // returns the clip that shows it
    const std::string& HideAnimation() const { return _hideAnimation; }
    Engine::Handle<Engine::Animation> GetAnimation() const { return _animation; }

private:
    Engine::Object* FindBackground(const Ingame::GoalData& goal) const;

    Engine::Handle<Engine::Animation> _animation;
    std::string _showAnimation;
    std::string _showExtraAnimation;
    std::string _hideAnimation;
    Engine::Handle<Engine::Object> _hattrickBg, _teamGoalBg, _assistBg;
    std::vector<Engine::Handle<Engine::Object>> _teamAObjects, _teamBObjects;

public:
    FIELDS(MatchGoalInterstitialView, _animation, _showAnimation, _showExtraAnimation, _hideAnimation, _hattrickBg, _teamGoalBg, _assistBg,
           _teamAObjects, _teamBObjects)
};

}  // namespace Tarnwick::Pellaro::UI
