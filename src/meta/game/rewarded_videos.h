// What features need from the ads: videos that are watched for a reward. A placement names the offer ("rv_energy_refill").
#pragma once
#include "engine/flows/task.h"

#include <string>

namespace Tarnwick::Pellaro::Ads {

struct IRewardedVideos {
    virtual ~IRewardedVideos() = default;
    virtual bool IsRewardedVideoAvailable(const std::string& placementId) const = 0;
    // Whether it was watched to the end.
    virtual Engine::Task<bool> TryPlayRewardedVideoAsync(std::string placementId, bool showMessageOnFail) = 0;
};

}  // namespace Tarnwick::Pellaro::Ads
