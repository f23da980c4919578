// Lists the functions of a component that can be called by name: by events in animation clips and by clicks set up in templates.
//
//     struct ChestView : Component {
//         void ShowContents();
//         OPERATIONS(ChestView, ShowContents)
//     };
#pragma once
#include "engine/description/fields.h"

#include <array>
#include <string_view>

namespace Engine {

template <class Owner> struct Operation {
    std::string_view name;
    void (*call)(Owner&);
};

}  // namespace Engine

#define OPERATIONS_EACH(Type, x, ...)                                                                                                      \
    ::Engine::Operation<Type>                                                                                                              \
    {                                                                                                                                      \
        #x, [](Type& owner) { owner.x(); }                                                                                                 \
    }                                                                                                                                      \
    __VA_OPT__(, OPERATIONS_AGAIN FIELDS_PARENS(Type, __VA_ARGS__))
#define OPERATIONS_AGAIN() OPERATIONS_EACH
#define OPERATIONS(Type, ...)                                                                                                              \
    static constexpr auto Operations() { return std::array{FIELDS_EXPAND(OPERATIONS_EACH(Type, __VA_ARGS__))}; }
