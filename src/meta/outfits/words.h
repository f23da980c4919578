#pragma once

namespace Tarnwick::Pellaro::Outfits {

void AddWords();  // for scenes and templates

}  // namespace Tarnwick::Pellaro::Outfits
