// Loads the configuration from assets/Core/config.json and changes it by patches: JSON texts of the same shape that say only what
// is to be different.
//
// Its member "tables" lists balancing tables. Each stands in a file of its own, assets/Tables/NAME.json, which holds a list of rows (or
// one record of settings) and nothing else, so that the rules can read the same text with Engine::ReadResource("Tables/NAME").
// In the configuration it is the member "_data" of the node NAME. In the same way, "nodes" lists nodes that stand in assets/Core/NAME.json.
// "extensions" lists what modules add to the nodes of others, also in assets/Core/NAME.json:
//     {"audio": {"soundsData": [{"key": "drums", "pathToAudioFile": "Sounds/Drums"}]}}
// Its entries come after those of the node's own list.
#pragma once
#include "framework/configuration/config.h"

namespace Halvene::Config {

// Where patches come from. Each source has one in force at most; where two change the same value, the later source here wins.
enum class PatchSource { RemoteParameter, RemoteConfig, TitleData };

class ConfigTools {
public:
    // The one configuration of the program, with the patches that the device has kept. An unreadable text is an
    // InvalidJsonFormatException; an unreadable patch is logged and forgotten.
    static Config& LoadConfig();
    static void ResetConfigCache();  // the next call loads it again; nobody may hold it

    // Undoes what the source changed before, then applies the patch; the nodes in use see it at once. A permanent patch is applied again
    // at every start, until the source brings another one or the packaged configuration changes.
    static void ApplyPatch(std::string_view patchText, bool permanent, PatchSource source = PatchSource::RemoteParameter);

    static std::string LoadConfigText();  // with all its files; empty when there is none
    static std::string_view GetConfigHash();
    static bool IsConfigFileUnchanged();  // since the program was built; false until the text is read
};

}  // namespace Halvene::Config
