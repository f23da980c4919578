/*
 * Numbers each distinct form by its place in a list that only grows, so a number stays valid.
 */
#include "engine/graphics/solids/solid.h"

#include <algorithm>

namespace Engine {

namespace {
std::vector<Form> forms;
}

// The reference holds until a new form is added, which may move the list.
const Form& Solid::FormOf(int number) { return forms[static_cast<std::size_t>(number)]; }

int Solid::FormNumber()
{
    const Form& form = *this;
    // Spares the search while the form is unchanged.
    if (number_ >= 0 && form == numbered_) return number_;
    auto place = std::ranges::find(forms, form);
    number_ = static_cast<int>(place - forms.begin());
    if (place == forms.end()) forms.push_back(form);
    numbered_ = form;
    return number_;
}

}  // namespace Engine
