// One of the publisher's own ads, as a server lists it.
#pragma once
#include <string>

namespace Halvene::CrossPromo {

// What is known about an ad while it is shown.
struct DisplayedAdInfo {
    std::string placementIdentifier;  // where in the game it is shown
    std::string creationId;           // of its picture or video
    std::string promotedAppId;        // "com.tarnwick.kartclub"
    std::string promotedAppName;
    std::string promotedMediaType;  // the kind of app, as the server names it
    std::string clickTrackingUrl;   // counts taps and leads to the store
    std::string impressionTrackingUrl;
    std::string alternativeClickUrl;  // what a tap opens instead, unless it is empty
};

struct AdFile {
    enum class Download { None, Waiting, Running, Done, Failed };

    std::string remoteUrl;
    std::string localUrl;  // its path, once it has been downloaded
    Download download = Download::None;
    bool IsReady() const { return remoteUrl.empty() || !localUrl.empty(); }
};

struct AdData {
    DisplayedAdInfo info;
    AdFile host;     // the page in which a phone shows the content
    AdFile content;  // a picture or a video
    bool HasFiles() const { return host.IsReady() && content.IsReady(); }
};

}  // namespace Halvene::CrossPromo
