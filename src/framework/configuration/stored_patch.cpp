/*
 * Keeps a patch and its counter-patch in two files, and in the preferences the hash of the
 * configuration they belong to and the digest of the patch text. The hash decides whether the
 * patch counts: Save clears it first and sets it again after both files are written, so an
 * interrupted save does not leave a half-written patch in force. An object holds only names, so
 * two objects for the same source see the same state.
 */
#include "framework/configuration/stored_patch.h"

#include "engine/files/files.h"
#include "engine/files/preferences.h"
#include "framework/json/json_parser.h"
#include "framework/log/log.h"
#include "framework/utilities/cryptography_utility.h"
#include "framework/utilities/file_utility.h"

namespace Halvene::Config {

namespace {
using Serialization::Json::GetPropertyTreeFromJson;
using Utility::TargetDirectory;
using Utility::CryptographyUtility::MD5;
namespace FileUtility = Utility::FileUtility;

constexpr auto directory = TargetDirectory::PersistentDataPath;

std::string_view Suffix(PatchSource source)
{
    switch (source) {
    case PatchSource::RemoteConfig:
        return "_RemoteConfig";
    case PatchSource::TitleData:
        return "_TitleData";
    // RemoteParameter has no suffix and uses lastPatch.json, while RemoteConfig uses
    // lastPatch_RemoteConfig.json. A new source needs a case of its own, or it would share these
    // files and entries.
    default:
        return "";
    }
}
}  // namespace

StoredPatch::StoredPatch(PatchSource source)
    : patchFile_(fmt::format("lastPatch{}.json", Suffix(source))),
      counterPatchFile_(fmt::format("lastCounterPatch{}.json", Suffix(source))),
      hashKey_(fmt::format("Core_PatchedConfigHash{}", Suffix(source))),
      idKey_(fmt::format("Core_LastPatchId{}", Suffix(source)))
{
}

bool StoredPatch::IsInForce() const
{
    // The hash must match because the counter-patch contains values of one particular packaged
    // configuration.
    return FileUtility::FileExists(patchFile_, directory) && Engine::Preferences::Current().Get(hashKey_) == ConfigTools::GetConfigHash();
}

bool StoredPatch::IsSame(std::string_view patchText) const
{
    // Compares digests, so the stored text need not be read.
    return FileUtility::FileExists(patchFile_, directory) && Engine::Preferences::Current().Get(idKey_) == MD5(patchText);
}

std::shared_ptr<PropertyTree> StoredPatch::Patch() const
{
    return GetPropertyTreeFromJson(FileUtility::ReadTextFile(patchFile_, directory).value_or(""));
}

std::shared_ptr<PropertyTree> StoredPatch::CounterPatch() const
{
    auto text = FileUtility::ReadTextFile(counterPatchFile_, directory).value_or("");
    // An empty file counts as missing; other text that cannot be parsed throws.
    return text.empty() ? nullptr : GetPropertyTreeFromJson(text);
}

bool StoredPatch::Save(std::string_view patchText, const PropertyTree& counterPatch) const
{
    auto& preferences = Engine::Preferences::Current();
    auto mark = [&](std::string hash, std::string id) {
        preferences.Set(hashKey_, std::move(hash));
        preferences.Set(idKey_, std::move(id));
        // Written out at once, so that the marks on the device keep their order relative to the
        // files.
        preferences.Flush();
    };
    try {
        mark("", "");  // not in force until both files are written
        // If the counter-patch cannot be written, the patch is not written either: it could not be
        // undone.
        if (!FileUtility::WriteTextFile(counterPatchFile_, Serialization::Json::GetJsonFromPropertyTree(counterPatch), directory) ||
            !FileUtility::WriteTextFile(patchFile_, patchText, directory))
            return false;
        mark(std::string(ConfigTools::GetConfigHash()), MD5(patchText));
        return true;
    } catch (const Engine::FileError& error) {
        Log::Error(error);
        return false;
    }
}

void StoredPatch::Discard() const
{
    // The patch file is the sign that there is something to discard, so without it the preferences
    // stay untouched.
    if (!FileUtility::FileExists(patchFile_, directory)) return;
    FileUtility::DeleteFile(patchFile_, directory);
    FileUtility::DeleteFile(counterPatchFile_, directory);
    Engine::Preferences::Current().Set(hashKey_, "");
    Engine::Preferences::Current().Set(idKey_, "");
}

}  // namespace Halvene::Config
