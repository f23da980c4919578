#pragma once

namespace Halvene {

void AddPresentationWords();  // for scenes and templates

}  // namespace Halvene
