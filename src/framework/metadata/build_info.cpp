/*
 * Reads the build's data from the configuration afresh for each question, and turns the stored
 * date into ticks.
 */
#include "framework/metadata/build_info.h"

#include "engine/time/date_time.h"
#include "framework/core/core.h"
#include "framework/log/log.h"

namespace Halvene {

namespace {
struct BuildInfoConfigNode final : Config::ConfigNode {
    std::string_view Key() const override { return "BuildInfo"; }
    std::string infoString = "N/A";
    std::string version;
    std::int32_t build = 0;
    std::string dateTimeText;
    FIELDS(BuildInfoConfigNode, infoString, version, build, dateTimeText)
};

// Nothing is kept between calls, so the configuration must be available whenever a BuildInfo
// method runs.
std::shared_ptr<BuildInfoConfigNode> Read() { return Core::Config().GetDeserializedPropertyTree<BuildInfoConfigNode>("BuildInfo"); }
}  // namespace

std::string BuildInfo::BuildVersion() { return Read()->version; }
int BuildInfo::BuildNumber() { return Read()->build; }
std::string BuildInfo::InfoString() { return Read()->infoString; }

Engine::Ticks BuildInfo::BuildDateTime()
{
    // Copied because the pointer from Read() is gone after this statement, while the warning below
    // still needs the text.
    auto text = Read()->dateTimeText;
    auto time = Engine::ParseDateTime(text);
    if (!time) Log::WarningFormat("The build's date '{0}' is not readable", text);
    return time.value_or(0);
}

}  // namespace Halvene
