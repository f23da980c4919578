// Loads the configuration from assets/Core/config.json and applies patches to it: JSON texts of the same structure that contain only what
// is to change.
//
// Its member "tables" lists balancing tables. Each has a file of its own, assets/Tables/NAME.json, which contains a list of rows (or one
// record of settings) and nothing else, so that the rules can read the same text with Engine::ReadResource("Tables/NAME"). In the
// configuration, it is the member "_data" of the node NAME. In the same way, "nodes" lists nodes that are in assets/Core/NAME.json.
// "extensions" lists what modules add to the nodes of others, also in assets/Core/NAME.json:
//     {"audio": {"soundsData": [{"key": "drums", "pathToAudioFile": "Sounds/Drums"}]}}
// Its entries come after those of the node's own list.
#pragma once
#include "framework/configuration/config.h"

namespace Halvene::Config {

// Where patches come from. Each source has at most one in force; if two change the same value, the source that is listed later wins.
enum class PatchSource { RemoteParameter, RemoteConfig, TitleData };

class ConfigTools {
public:
    // The program's only configuration, with the patches stored on the device. Throws InvalidJsonFormatException if the text is unreadable;
    // an unreadable patch is logged and discarded.
    static Config& LoadConfig();
    static void ResetConfigCache();  // the next call loads it again; no reference to the old one may be left

    // Undoes the source's previous changes, then applies the patch; the nodes in use change at once. A permanent patch is applied again at
    // every start, until the source provides another one or the packaged configuration changes.
    static void ApplyPatch(std::string_view patchText, bool permanent, PatchSource source = PatchSource::RemoteParameter);

    static std::string LoadConfigText();  // with all its files; empty if there is none
    static std::string_view GetConfigHash();
    static bool IsConfigFileUnchanged();  // since the program was built; false until the text is read
};

}  // namespace Halvene::Config
