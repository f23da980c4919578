#pragma once

namespace Tarnwick::Pellaro {

void AddPublisherWords();  // for scenes and templates

}  // namespace Tarnwick::Pellaro
