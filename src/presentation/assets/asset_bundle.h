#pragma once
#include "presentation/audio/sound_loader.h"

#include <map>

namespace Halvene::Assets {

// Files that were downloaded together as one tar archive. Only their bytes are read; nothing in them is ever executed.
class AssetBundle final : public Audio::ISoundBundle {
public:
    explicit AssetBundle(std::string archive);  // throws std::runtime_error if it is damaged

    std::vector<std::string> AssetNames() const override;
    Engine::Task<std::optional<std::string>> Read(std::string path) override;  // ignores letter case

private:
    struct Place {
        std::size_t begin = 0, size = 0;
    };

    std::string archive_;
    std::map<std::string, Place> files_;  // by their paths in lower case
};

}  // namespace Halvene::Assets
