// Passes one record of a property tree to the subscribers to its key.
#pragma once
#include "engine/actions/action.h"
#include "framework/json/json.h"
#include "framework/log/log.h"

#include <algorithm>
#include <vector>

namespace Tarnwick::Backend {

// Reads the record once per update and gives each subscriber the same object, so a subscriber
// should copy what it wants to keep.
template <class T> class DataSubscriberHandler {
public:
    using Subscriber = Engine::Action<void(const T&)>;

    explicit DataSubscriberHandler(std::string dataKey) : DataKey(std::move(dataKey)) {}
    const std::string DataKey;

    void AddSubscriber(Subscriber subscriber) { subscribers_.push_back(std::move(subscriber)); }
    void RemoveSubscriber(const Subscriber& subscriber)
    {
        // Finds the first equal subscriber, so one that was added twice needs two removals.
        auto found = std::ranges::find(subscribers_, subscriber);
        if (found == subscribers_.end()) Halvene::Log::Error("A callback is not contained within subscribers.");
        else subscribers_.erase(found);
    }
    void HandleDataUpdated(const Halvene::PropertyTree& data) const
    {
        // Without a record under this key, no subscriber is called.
        auto tree = data.GetPropertyTree(DataKey);
        if (!tree) return Halvene::Log::Error("There is no data with key: " + DataKey + ". Subscriber will be ignored");
        auto value = Halvene::Serialization::Json::DeserializeFromPropertyTree<T>(*tree);
        for (std::size_t i = 0; i < subscribers_.size(); ++i) {  // a subscriber may add another
            // A copy, because adding a subscriber can make the vector move its elements while this
            // one is still running.
            auto subscriber = subscribers_[i];
            subscriber(*value);
        }
    }

private:
    std::vector<Subscriber> subscribers_;
};

}  // namespace Tarnwick::Backend
