/*
 * Stores the container as one text, split over a few named records of the player. Write packs and
 * splits it, and Update sends the parts and removes unused ones. Read joins the records from the
 * login answer and unpacks them, without a request of its own. The compressed variant replaces
 * just the packing and unpacking.
 */
#include "data/cloud/player_data_provider.h"

#include "framework/json/json.h"
#include "framework/log/log.h"
#include "framework/utilities/base64.h"
#include "framework/utilities/gzip.h"

#include <fmt/format.h>

namespace Halvene::Data {

using Engine::CompletedTask;
using Engine::Task;

namespace {
// Upper limit for a decompressed save, 67,108,864 bytes, so that a damaged one cannot fill the
// memory.
constexpr std::size_t largestSave = 64 << 20;

// Part 0 is "CombinedData", part 1 is "CombinedData_0" and part 3 is "CombinedData_2".
std::string RecordName(std::size_t part) { return part == 0 ? "CombinedData" : fmt::format("CombinedData_{}", part - 1); }
}  // namespace

Task<std::optional<Entries>> PlayerDataPlayFabDataProvider::Read(PlayFab::LoginAnswer& login)
{
    if (!login.UserData) co_return std::nullopt;
    std::string text;
    for (std::size_t part = 0; part <= MaxSplitDataParts; ++part) {
        auto record = login.UserData->find(RecordName(part));
        // Parts have no gaps, so the first missing name ends the text.
        if (record == login.UserData->end()) break;
        Log::InfoFormat("{0} LoginSucceeded. Received {1} save record for provider {2}. Data size is '{3}'", Name(), record->first,
                        DataIdentifier, record->second.size());
        // An empty part makes the whole save unavailable, since joining the rest would give a
        // broken text.
        if (record->second.empty()) co_return std::nullopt;
        text += record->second;
    }
    if (text.empty()) co_return Entries{};
    co_return Unpack(text);
}

Task<bool> PlayerDataPlayFabDataProvider::Write(std::string json)
{
    const std::string text = Pack(std::move(json));
    auto parts = ChunksUpto(text, SplitDataSize);
    // Four parts hold up to 1,100,000 units. A larger text is refused whole, which leaves the
    // previous save in place.
    if (parts.size() > MaxSplitDataParts + 1) {
        Log::ErrorFormat("{0}: the data of provider {1} is too large for the cloud and is not saved there", Name(), DataIdentifier);
        return CompletedTask(false);
    }
    PlayFab::Records records;
    // The map's size serves as the part number: 600,000 units become parts 0 and 1 of 275,000 and
    // part 2 of 50,000.
    for (auto part : parts) records.emplace(RecordName(records.size()), part);
    return Update(std::move(records));
}

// Also updates the answer of the last login, since a restarted framework reads the data from there.
Task<bool> PlayerDataPlayFabDataProvider::Update(PlayFab::Records records)
{
    std::vector<std::string> removed;
    // After a save of two parts, "CombinedData_1" and "CombinedData_2" are removed, or Read would
    // append old text to the new.
    for (std::size_t part = records.size(); part <= MaxSplitDataParts; ++part) removed.push_back(RecordName(part));
    // Kept for the check below, because another player may log in during the request, and that
    // player's answer must not receive these records.
    const auto owner = Owner();
    auto answer = co_await Client()->UpdateUserData(records, removed);
    if (!answer) {
        Log::ErrorFormat("{0}: the cloud save of provider {1} failed: {2}", Name(), DataIdentifier, answer.error->ErrorMessage);
        co_return false;
    }
    if (auto* login = Login()->LastLoginAnswer(); login && login->UserData && Owner() == owner) {
        for (auto& key : removed) login->UserData->erase(key);
        for (auto& [key, value] : records) login->UserData->insert_or_assign(key, std::move(value));
    }
    co_return true;
}

Task<ProfileEmptiness> PlayerDataPlayFabDataProvider::IsProfileEmpty(std::string)
{
    Log::Error("Profile not supported");
    return CompletedTask(ProfileEmptiness{false, false});
}

// With no records to write, all four names land in the list to remove.
Task<bool> PlayerDataPlayFabDataProvider::DeleteProfileData(std::string) { return Update({}); }

namespace {
// Both fields are strings, even the flag, because Unpack reads this object with Parse, which
// accepts only string values.
struct Wrapper {
    std::string ENC = "False";
    std::string DATA;
    FIELDS(Wrapper, ENC, DATA)
};
}  // namespace

std::string PlayerDataPlayFabCompressedDataProvider::Pack(std::string json) const
{
    Wrapper wrapper;
    try {
        auto compressed = Utility::CompressGZip(json);
        // A whole percentage: 30,000 bytes from 120,000 give 25. The divisor is not zero, as even
        // an empty container is the text "{}".
        Log::InfoFormat("Compressing request data. Data size after compression is {0}% of original size.",
                        100 * compressed.size() / json.size());
        // Base64 because a record holds text. Set after both steps have succeeded, so an exception
        // leaves "False" in place for the plain data.
        wrapper = {"True", Utility::EncodeBase64(compressed)};
    } catch (const std::exception& error) {
        Log::WarningFormat("Exception while compressing request. Will send uncompressed data. For more details see the exception:\n{0}",
                           error.what());
        wrapper.DATA = std::move(json);
    }
    return Serialization::Json::SerializeToString(wrapper);
}

std::optional<Entries> PlayerDataPlayFabCompressedDataProvider::Unpack(const std::string& text) const
{
    auto wrapper = Parse(text);
    // Without "ENC" the text is a plain container, as the uncompressed provider writes it, and is
    // already parsed.
    if (!wrapper || !wrapper->contains("ENC")) return wrapper;
    auto& data = (*wrapper)["DATA"];
    if (auto& isCompressed = (*wrapper)["ENC"]; isCompressed != "True" && isCompressed != "true") return Parse(data);
    auto bytes = Utility::DecodeBase64(data);
    auto json = bytes ? Utility::DecompressGZip(*bytes, largestSave) : std::nullopt;
    // Failed decoding and failed decompression both leave json empty and end in the error below.
    if (json) return Parse(*json);
    Log::ErrorFormat("{0}: the compressed save of provider {1} is damaged", Name(), DataIdentifier);
    return std::nullopt;
}

}  // namespace Halvene::Data
