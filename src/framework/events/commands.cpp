/*
 * Holds the one table of commands and searches it from the front, so the first added of several
 * fitting entries wins.
 */
#include "framework/events/commands.h"

#include <algorithm>

namespace Halvene::Events {

Commands& Commands::Known()
{
    static Commands commands;
    return commands;
}

const Commands::Command* Commands::Find(const std::string& classType, const std::string& method, const Argument& argument) const
{
    auto found = std::ranges::find_if(
        commands_, [&](const Entry& entry) { return entry.classType == classType && entry.method == method && entry.accepts(argument); });
    // This points into the vector, so a later Add may leave it dangling.
    return found == commands_.end() ? nullptr : &found->command;
}

}  // namespace Halvene::Events
