#pragma once
#include "engine/canvas/graphics/portrait.h"

namespace Tarnwick::Pellaro::UI {

// Used in place of a video: shows a template with a stage on which figures act out a scene, seen by the stage's camera.
//
//     _play->Show("Talents/Skills/OneTouch");
class PlayView final : public Engine::Component {
public:
    void Show(const std::string& play);

private:
    Engine::Handle<Engine::Object> _stage;  // of the current play

public:
    FIELDS(PlayView, _stage)
};

}  // namespace Tarnwick::Pellaro::UI
