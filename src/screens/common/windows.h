// The base classes of the game's windows. presentation/ui/window.h describes each kind.
#pragma once
#include "presentation/localization/label.h"
#include "presentation/ui/hud_window.h"
#include "presentation/ui/modal_window.h"
#include "presentation/ui/standard_window.h"
#include "screens/common/window_parameters.h"

namespace Tarnwick::Pellaro::UI {

using Halvene::UI::HudWindow;
using Halvene::UI::IBackRequestHandler;
using Halvene::UI::Label;
using Halvene::UI::ModalWindow;
using Halvene::UI::StandardWindow;

}  // namespace Tarnwick::Pellaro::UI
