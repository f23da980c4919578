/*
 * Keeps one ClassInfo per C++ class and finds it by name, type or role with linear searches in
 * order of registration. Entries sit behind unique_ptr, so pointers handed out survive growth of
 * the vector.
 */
#include "engine/description/classes.h"

#include <algorithm>

namespace Engine {

const ClassInfo::Role* ClassInfo::FindRole(std::type_index wanted) const
{
    auto role = std::ranges::find(roles, wanted, &Role::type);
    return role == roles.end() ? nullptr : &*role;
}

Classes& Classes::Known()
{
    static Classes classes;
    return classes;
}

ClassInfo& Classes::Keep(ClassInfo info)
{
    for (auto& known : classes_)
        if (*known->info == *info.info) return *known;
    return *classes_.emplace_back(std::make_unique<ClassInfo>(std::move(info)));
}

const ClassInfo* Classes::Find(std::string_view name) const
{
    // "A.B, Module" becomes "A.B"; without a comma, find returns npos and substr keeps the whole
    // name.
    name = name.substr(0, name.find(','));
    for (auto& known : classes_)
        if (known->name == name) return known.get();
    // Former names come second, so they can't hide a class that bears the name now.
    for (auto& known : classes_)
        if (std::ranges::find(known->formerNames, name) != known->formerNames.end()) return known.get();
    return nullptr;
}

bool Classes::AddFormerName(std::string_view name, std::string formerName)
{
    auto* found = Find(name);
    // Adding a name that already leads to this class changes nothing, yet still returns true.
    if (found && Find(formerName) != found) const_cast<ClassInfo*>(found)->formerNames.push_back(std::move(formerName));
    return found;
}

const ClassInfo* Classes::Find(const std::type_info& type) const
{
    for (auto& known : classes_)
        if (*known->info == type) return known.get();
    return nullptr;
}

std::vector<const ClassInfo*> Classes::WithRole(std::type_index role) const
{
    std::vector<const ClassInfo*> found;
    for (auto& known : classes_)
        if (known->FindRole(role)) found.push_back(known.get());
    return found;
}

WholeObject WholeOf(const Type& declared, void* object)
{
    if (!declared.whole) return {&declared, object};
    auto [info, whole] = declared.whole(object);
    // For a derived object the address may change too, since a base need not lie at its start.
    if (*info == *declared.info) return {&declared, object};
    auto* known = Classes::Known().Find(*info);
    return {known ? known->type : nullptr, whole};
}

}  // namespace Engine
