// Compares a picture with the one in tests/pictures. After an intended change, renew that one with
//     PELLARO_RENEW_PICTURES=1 ./test -R engine
// and look at it.
#pragma once
#include "engine/graphics/device/picture.h"

#include <string>

// Small differences between drivers pass; a missing part, a wrong color or a shift of some pixels does not.
void ExpectPicture(const std::string& name, const Engine::Picture& drawn);
