#pragma once
#include "presentation/audio/sound_loader.h"

#include <map>

namespace Halvene::Assets {

// Files that were downloaded together, as one tar archive. Only their bytes are used; none is ever run.
class AssetBundle final : public Audio::ISoundBundle {
public:
    explicit AssetBundle(std::string archive);  // std::runtime_error when it is damaged

    std::vector<std::string> AssetNames() const override;
    Engine::Task<std::optional<std::string>> Read(std::string path) override;  // in any letter case

private:
    struct Place {
        std::size_t begin = 0, size = 0;
    };

    std::string archive_;
    std::map<std::string, Place> files_;  // by their paths in small letters
};

}  // namespace Halvene::Assets
