/*
 * Joins the names of the consents contained in a combination, in the order of singleConsentTypes.
 */
#include "publisher/consent/consent_types.h"

namespace Halvene::Privacy {

std::string Describe(ConsentType types)
{
    std::string names;
    for (auto type : singleConsentTypes)
        if (Contains(types, type)) (names += names.empty() ? "" : ", ") += Engine::NameOf(type);
    return names;
}

}  // namespace Halvene::Privacy
