// What this device remembers about its ways to sign in: flags in the container of its settings.
#pragma once
#include "engine/flows/task.h"

#include <string>

namespace Halvene::PlayFab {

bool ReadFlag(const std::string& key);                            // false until it is set
Engine::Task<bool> KeepFlag(const std::string& key, bool value);  // set at once; returns whether it was saved

}  // namespace Halvene::PlayFab
