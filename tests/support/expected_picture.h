// Compares a picture with the one in tests/pictures. What has changed on purpose is renewed with
//     PELLARO_RENEW_PICTURES=1 ./test -R engine
// and then looked at.
#pragma once
#include "engine/graphics/device/picture.h"

#include <string>

// Small differences between drivers pass; a missing part, a wrong colour or a shift of some pixels does not.
void ExpectPicture(const std::string& name, const Engine::Picture& drawn);
