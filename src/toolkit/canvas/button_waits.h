#pragma once
#include "engine/canvas/controls/button.h"
#include "engine/flows/cancellation.h"
#include "engine/flows/task.h"

namespace Tarnwick::inline Ui {

Engine::Task<> WaitForClick(Engine::Handle<Engine::Button> button, Engine::CancellationToken token);  // or for the cancellation

}  // namespace Tarnwick::inline Ui
