#pragma once
#include "engine/animation/animation.h"
#include "engine/canvas/graphics/image.h"
#include "engine/objects/object.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

// A round in the strip above a cup's tree.
class TournamentRoundView final : public Engine::Component {
public:
    void Setup(int roundIndex, int currentRoundIndex, int roundsCount);

private:
    Engine::Handle<Halvene::UI::Label> _roundText;
    Engine::Color _lastRoundColor;
    Engine::Handle<Engine::Object> _roundFullObject;  // on when the round has been reached
    Engine::Handle<Engine::Image> _dotImage;          // between this round and the previous one
    Engine::Sprite _regularDotSprite, _completedDotSprite;
    Engine::Handle<Engine::Animation> _animation;
    std::string _currentAnimation;

public:
    FIELDS(TournamentRoundView, _roundText, _lastRoundColor, _roundFullObject, _dotImage, _regularDotSprite, _completedDotSprite,
           _animation, _currentAnimation)
};

}  // namespace Tarnwick::Pellaro::UI
