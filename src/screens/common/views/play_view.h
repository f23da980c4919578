#pragma once
#include "engine/canvas/graphics/portrait.h"

namespace Tarnwick::Pellaro::UI {

// In place of a film: shows a template with a stage on which figures play something, seen by its camera.
//
//     _play->Show("Talents/Skills/OneTouch");
class PlayView final : public Engine::Component {
public:
    void Show(const std::string& play);

private:
    Engine::Handle<Engine::Object> _stage;  // of the play that is on

public:
    FIELDS(PlayView, _stage)
};

}  // namespace Tarnwick::Pellaro::UI
