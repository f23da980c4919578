/*
 * Replaces the current stage with a new instance of the named template and lets the portrait show
 * what its camera sees.
 */
#include "screens/common/views/play_view.h"

#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"

namespace Tarnwick::Pellaro::UI {

void PlayView::Show(const std::string& play)
{
    if (_stage) _stage->Destroy();
    auto& stage = Engine::Instantiate(Engine::Templates::Current().Get(play), &GetObject());
    // The stage is switched on afterwards, so the search includes inactive objects.
    GetObject().Get<Engine::Portrait>().SetCamera(stage.GetBelow<Engine::Camera>(Engine::Inactive::Include));
    stage.SetActive(true);
    _stage = stage;
}

}  // namespace Tarnwick::Pellaro::UI
