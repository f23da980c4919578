#pragma once

namespace Tarnwick::Pellaro {

void AddMetaWords();  // for scenes and templates

}  // namespace Tarnwick::Pellaro
