// Marks for fields whose JSON differs from the default, placed in the field list: FIELDS(Request, (userId, SerializeToJsonAs{"user_id"}))
#pragma once
#include <string_view>

namespace Halvene::Serialization::Json {

struct DontSerializeToJson {};  // neither written nor read
struct SerializeToJsonAs {      // read under its own name as well
    std::string_view Alias;
};
struct SerializeToJsonAsString {};   // enumerations by name, numbers and booleans in quotes
struct EncodeInstanceTypeToJson {};  // the object's class is always written, even if it is the declared one

}  // namespace Halvene::Serialization::Json
