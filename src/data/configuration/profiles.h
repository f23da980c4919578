// The profiles that the stored data is divided into.
#pragma once
#include "data/configuration/data_config_node.h"

#include <algorithm>

namespace Halvene::Data {

using Profile = Configuration::ProfileDefinition;

class Profiles {
public:
    void Initialize(std::vector<Profile> configured)
    {
        profiles_ = std::move(configured);
        // After Initialize there is at least one profile, even if none is configured.
        if (profiles_.empty()) profiles_.push_back({"DefaultProfile", ""});
    }
    const std::vector<Profile>& All() const { return profiles_; }
    const Profile* GetProfile(std::string_view key) const { return Find(&Profile::key, key); }
    const Profile* GetProfileByIdentifier(std::string_view identifier) const { return Find(&Profile::uniqueIdentifier, identifier); }

private:
    // Serves both lookups, with member choosing the field to compare. The first match wins, and
    // null means none. The pointer leads into profiles_, so it must not be kept across another
    // call of Initialize.
    const Profile* Find(std::string Profile::* member, std::string_view text) const
    {
        auto found = std::ranges::find(profiles_, text, member);
        return found == profiles_.end() ? nullptr : &*found;
    }
    std::vector<Profile> profiles_;
};

}  // namespace Halvene::Data
