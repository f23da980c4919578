// Backend functions of the outfits.
#pragma once
#include "data/records/general/request_parameters.h"

#include <string>
#include <vector>

namespace Tarnwick::BackendModel::VanityItems {

namespace VanityItemsConstants {
inline constexpr char SetVanityItemsMethodName[] = "SetVanityItems";
inline constexpr char Debug_AddItemMethodName[] = "Debug_VanityAddItem";
}  // namespace VanityItemsConstants

struct SetVanityItemsParameters : RequestParameters {
    std::vector<std::string> EquippedItems;

    // The default argument makes this the default constructor too, so the parameters can be
    // created empty and then filled through their fields. A bare list does not turn into a request
    // by itself, because the constructor is explicit.
    explicit SetVanityItemsParameters(std::vector<std::string> equippedItems = {}) : EquippedItems(std::move(equippedItems)) {}
    FIELDS_OF(RequestParameters, SetVanityItemsParameters, EquippedItems)
};
// Has the same field as the request but no base, hence FIELDS instead of FIELDS_OF.
struct SetVanityItemsResponse {
    std::vector<std::string> EquippedItems;
    FIELDS(SetVanityItemsResponse, EquippedItems)
};

struct VanityAddItemParameters : RequestParameters {
    std::string Id;

    // Taken by value and moved, so a temporary string is not copied.
    explicit VanityAddItemParameters(std::string id = {}) : Id(std::move(id)) {}
    FIELDS_OF(RequestParameters, VanityAddItemParameters, Id)
};

// Same shape as VanityAddItemParameters, yet a type of its own, so neither can be passed for the
// other.
struct VanityRemoveItemParameters : RequestParameters {
    std::string Id;

    explicit VanityRemoveItemParameters(std::string id = {}) : Id(std::move(id)) {}
    FIELDS_OF(RequestParameters, VanityRemoveItemParameters, Id)
};

}  // namespace Tarnwick::BackendModel::VanityItems
