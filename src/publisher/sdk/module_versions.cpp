/*
 * Keeps the list of modules and looks up single versions in it. The list is built at the first
 * call and lives until the program ends, so references to it stay valid.
 */
#include "publisher/sdk/module_versions.h"

#include <algorithm>

namespace Dravendt::Vantaplay {

const std::vector<std::pair<std::string, std::string>>& ModuleVersions()
{
    static const std::vector<std::pair<std::string, std::string>> modules = {
        {"core", "3.4.0.0/beta"},
        {"data", "3.1.0.0/beta"},
        {"localization", "2.2.0.0/beta"},
        {"audio", "2.0.1.0/beta"},
        {"ui", "3.2.0.0/beta"},
        {"states", "2.1.0.0/beta"},
        {"assets", "1.3.0.0/beta"},
        {"consent", "1.4.0.0/beta"},
        {"advertisements", "1.2.0.0/beta"},
        {"cross_promotion", "1.5.0.0/beta"},
        {"cross_promotion_connector", "1.1.0.0/beta"},
        {"Bundle Version", "0.6.6"},
        {"Product Name", "Velmora"},
        {"Application Identifier", "com.tarnwick.pellaro"},
    };
    return modules;
}

std::string ModuleVersion(std::string_view name)
{
    auto module = std::ranges::find(ModuleVersions(), name, [](auto& entry) -> std::string_view { return entry.first; });
    return module == ModuleVersions().end() ? "" : module->second.substr(0, module->second.find('/'));
}

}  // namespace Dravendt::Vantaplay
