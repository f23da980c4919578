#pragma once

namespace Tarnwick::Pellaro {

void AddPublisherEventsWords();  // for scenes and templates

}  // namespace Tarnwick::Pellaro
