#include "engine/graphics/solids/solid.h"

#include <algorithm>

namespace Engine {

namespace {
std::vector<Form> known;
}

const Form& Solid::FormOf(int number) { return known[static_cast<std::size_t>(number)]; }

int Solid::FormNumber()
{
    const Form& form = *this;
    if (number_ >= 0 && form == numbered_) return number_;
    auto place = std::ranges::find(known, form);
    number_ = static_cast<int>(place - known.begin());
    if (place == known.end()) known.push_back(form);
    numbered_ = form;
    return number_;
}

}  // namespace Engine
