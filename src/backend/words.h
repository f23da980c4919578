#pragma once

namespace Tarnwick::Backend {

void AddBackendWords();  // for scenes

}  // namespace Tarnwick::Backend
