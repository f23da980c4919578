/*
 * Follows a value's Type down to its shared pointers and gives each its own record, skipping
 * branches that hold none.
 */
#include "engine/description/copy.h"

namespace Engine {

void Unshare(const Type& type, void* value)
{
    if (!type.shares) return;
    if (type.kind == Kind::Record) {
        for (auto& field : type.fields) Unshare(*field.type, field.in(value));
    } else if (type.kind == Kind::Map) {
        auto unshare = [](void* element, const void*, const void* entry) {
            Unshare(*static_cast<const Type*>(element), const_cast<void*>(entry));
        };
        type.each(value, unshare, const_cast<Type*>(type.element));
    } else {
        if (type.kind == Kind::Shared && type.count(value)) {
            if (!type.unshare) return;
            // Copy first, then descend: the inner pointers must be replaced in the new record, not
            // in the original's.
            type.unshare(value);
        }
        for (std::size_t i = 0; i < type.count(value); ++i) Unshare(*type.element, type.item(value, i));
    }
}

}  // namespace Engine
