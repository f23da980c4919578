// The gate through which the winners leave for their next match. It is visible only then.
#pragma once
#include "engine/flows/latest_flow.h"
#include "toolkit/effects/vfx_effect.h"

namespace Tarnwick::Pellaro::Ingame {

class PitchExitPresenter final : public Engine::Component {
public:
    void Show() { showing_.Start(this, &PitchExitPresenter::ShowAsync); }
    void Hide();

    std::vector<Engine::Vector3> GetExitPath(float side) const;  // from the pitch; side: metres to the right of the middle
    void ShowCharacterExit();                                    // when somebody has run through it

private:
    Engine::Task<> ShowAsync();

    Engine::Handle<Engine::Animation> _animation;
    Engine::Handle<VfxEffect> _showEffect;
    Engine::Handle<VfxEffect> _characterExitEffect;
    std::vector<Engine::Handle<Engine::Object>> _exitPath;

    Engine::LatestFlow showing_;

public:
    FIELDS(PitchExitPresenter, _animation, _showEffect, _characterExitEffect, _exitPath)
};

}  // namespace Tarnwick::Pellaro::Ingame
