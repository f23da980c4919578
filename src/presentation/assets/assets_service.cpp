/*
 * Turns a configured resource or a plain address into a request whose file is found, downloaded if
 * needed, and loaded. Public calls describe the file as a Source and pass it to Begin; Bring then
 * asks FindFile, falls back on Download, and runs the request's Load. Configured files live in
 * bundles_ and temporary ones in temporary_, and two branches tell them apart by the cache's
 * address. downloads_ maps a path to its running download. OnInitialize must come first, since
 * configured lookups read node_.
 */
#include "presentation/assets/assets_service.h"

#include "engine/actions/at_end.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/utilities/file_utility.h"
#include "framework/web/addresses.h"
#include "framework/web/file_download.h"

#include <algorithm>

namespace Halvene::Assets {

using Code = AssetsRequestStatusCode;
using Engine::Task;
using Web::FileDownloaderStatusCode;
using Path = std::optional<std::filesystem::path>;

namespace {
bool Has(const std::vector<std::string>& names, const std::string& name) { return std::ranges::find(names, name) != names.end(); }

// For an empty path or one of slashes only, the search gives npos; the cap at the size then yields
// an empty string where substr would throw.
std::string WithoutLeadingSlash(const std::string& path) { return path.substr(std::min(path.find_first_not_of('/'), path.size())); }

// Joins with exactly one slash: "files/" and "/ui/a.png" give "files/ui/a.png". Without a server
// the result is empty, which Download reports as a bad request.
std::string CombineUri(std::string_view base, const std::string& relative)
{
    if (base.empty()) return {};
    return fmt::format("{}/{}", base.substr(0, base.find_last_not_of('/') + 1), WithoutLeadingSlash(relative));
}

// A variant lies in a folder named after its resource, as in "banner/en"; without a variant
// identifier the name is just "banner".
std::string NameInCache(const AssetsResource& resource, const AssetsResourceVariant& variant)
{
    return variant.identifier.empty() ? resource.identifier : fmt::format("{}/{}", resource.identifier, variant.identifier);
}

Code CodeOf(FileDownloaderStatusCode status)
{
    switch (status) {
    case FileDownloaderStatusCode::FileAlreadyExist:
        return Code::ResourceSaveFailed;
    case FileDownloaderStatusCode::Timeout:
        return Code::UnknownError;
    default:
        // The remaining statuses are carried over by number, so both enums have to agree on their
        // values.
        return static_cast<Code>(status);
    }
}
}  // namespace

void AssetsService::OnInitialize()
{
    node_ = Core::Config().GetDeserializedPropertyTree<AssetsConfigNode>(AssetsConfigNode::ConfigKey);
    // Needs the node read above: whatever it does not list is deleted from the cache.
    CleanCache();
}

void AssetsService::OnDeinitialize()
{
    // The map is emptied first, because cancelling ends requests, and tasks that wake up then may
    // change downloads_ during the loop.
    for (auto& [path, request] : std::exchange(downloads_, {}))
        if (!request->IsDone()) request->CancelDownload();
    defaultVariants_.clear();
}

// Deletes configured files that the configuration no longer names, then temporary files past their
// retention, then what interrupted downloads left. It runs before downloads begin, as their
// partial files would look like remains.
void AssetsService::CleanCache() const
{
    std::vector<std::string> configured;
    auto add = [&](auto& resource, auto& variant) {
        configured.push_back(NameInCache(resource, variant));
        configured.push_back(WithoutLeadingSlash(variant.serverRelativePath));  // where earlier versions of the game kept it
    };
    for (auto& resource : node_->resources) {
        // The default variant counts only if there are no others, the same rule as in GetVariant.
        if (resource.variants.empty()) add(resource, resource.defaultVariant);
        for (auto& variant : resource.variants) add(resource, variant);
    }
    for (auto& name : bundles_.AllNames()) {
        if (Has(configured, name)) continue;
        Log::InfoFormat("Removed undefined assets resource from the cache: {0}", name);
        bundles_.Delete(name);
    }
    for (auto& name : temporary_.AllNames()) {
        // The hours are compared with whole days: with a retention of 7, a file unused for 168
        // hours stays and one unused for 169 goes.
        if (temporary_.UnusedFor(name) <= std::chrono::days(node_->temporaryResourcesRetention)) continue;
        Log::InfoFormat("Removed unused assets temporary file from the cache: {0}", name);
        temporary_.Delete(name);
    }
    for (auto* cache : {&bundles_, &temporary_}) cache->DeleteRemains();
}

// The reference points into node_ and is valid only as long as that node is kept.
const AssetsResource& AssetsService::FindResource(const std::string& identifier) const
{
    auto found = std::ranges::find(node_->resources, identifier, &AssetsResource::identifier);
    if (found != node_->resources.end()) return *found;
    throw std::invalid_argument(fmt::format("Could not find resource named \"{}\" in Assets config.", identifier));
}

// An explicit identifier must match exactly. With an empty one, a resource without variants gives
// its default, and otherwise the first variant listed in defaultVariants_ is taken, in the order
// of the configuration. If the variants are "en" and "de" and the defaults hold "de", the result
// is "de". No match throws.
const AssetsResourceVariant& AssetsService::GetVariant(const AssetsResource& resource, const std::string& identifier) const
{
    if (identifier.empty() && resource.variants.empty()) return resource.defaultVariant;
    auto found = std::ranges::find_if(resource.variants, [&](auto& variant) {
        return identifier.empty() ? Has(defaultVariants_, variant.identifier) : variant.identifier == identifier;
    });
    if (found != resource.variants.end()) return *found;
    if (!identifier.empty())
        throw std::invalid_argument(
            fmt::format("Variant with identifier \"{}\" does not exist in \"{}\" resource.", identifier, resource.identifier));
    throw std::invalid_argument(
        fmt::format("Resource with identifier \"{}\" contains at least one variant. None from default variants were "
                    "found. Use GetVariant with variantName instead.",
                    resource.identifier));
}

AssetsService::Source AssetsService::Find(const std::string& identifier, const std::string& variantIdentifier) const
{
    auto& resource = FindResource(identifier);
    auto& variant = GetVariant(resource, variantIdentifier);
    auto& server = variant.customServerConfig.url.empty() ? node_->serverConfig : variant.customServerConfig;
    Source source{.label = fmt::format("\"{}\"", identifier),
                  .cache = bundles_,
                  .name = NameInCache(resource, variant),
                  .version = variant.requiredVersion,
                  .url = CombineUri(server.url, variant.serverRelativePath),
                  .formerName = WithoutLeadingSlash(variant.serverRelativePath)};
    if (!variant.identifier.empty()) source.label += fmt::format(" variant \"{}\"", variant.identifier);
    // The shipped copy is offered only if it is new enough: shipped 1 and required 2 leave
    // packaged empty, so the cache or the server is used.
    if (variant.versionInStreamingAssets >= variant.requiredVersion) source.packaged = variant.streamingAssetsPath;
    return source;
}

// Leaves packaged and formerName empty, so FindFile goes straight to the cache.
AssetsService::Source AssetsService::FindTemporary(const std::string& url, std::uint32_t version) const
{
    return {.label = fmt::format("\"{}\"", url), .cache = temporary_, .name = TemporaryNameFor(url), .version = version, .url = url};
}

// Looks for a shipped copy, then for a file under its former name, then in the cache. Although
// const, it changes the disk: it may move the file and it renews the time of last use.
Path AssetsService::FindFile(const Source& source) const
{
    using namespace Utility;
    if (!source.packaged.empty() && FileUtility::FileExists(source.packaged, TargetDirectory::StreamingAssets))
        return FileUtility::GetGlobalPathToFile(source.packaged, TargetDirectory::StreamingAssets);
    auto& [label, cache, name, version, url, packaged, formerName] = source;
    // The names must differ, since Move would otherwise delete the file it is about to move. An
    // outdated file is not worth moving and stays where it is.
    if (!formerName.empty() && formerName != name && cache.IsCachedVersionUpToDate(formerName, version)) {
        Log::InfoFormat("Moving resource {0} to the new path...", label);
        cache.Move(formerName, name);
    }
    if (!cache.IsCachedVersionUpToDate(name, version)) return std::nullopt;
    cache.MarkAsUsed(name);
    return cache.Find(name)->path;
}

template <class T> std::shared_ptr<T> AssetsService::Begin(Source source)
{
    auto request = std::make_shared<T>();
    // The task holds its own pointer to the request, so the work goes on even if the caller drops
    // the one returned.
    Bring(request, std::move(source)).Forget();
    return request;
}

Task<> AssetsService::Bring(Request request, Source source)
{
    // After a regular end the request is done and this does nothing.
    Engine::AtEnd closed([&] { request->Fail(Code::ClientClosedRequest); });  // nobody waits forever, even if the service ends first
    try {
        // A temporary address comes straight from the caller and is checked before the cache is
        // asked, so a refused one fails even if its file is there.
        if (&source.cache == &temporary_ && !Web::IsSafeAddress(source.url))
            co_return request->Fail(Code::BadWebRequest, fmt::format("Invalid url `{}`.", source.url));
        auto file = FindFile(source);
        if (!file) file = co_await Download(request, source);
        // Download returns no path only when the request has already ended, so there is nothing
        // left to report.
        if (!file) co_return;
        // From here on the request can no longer be cancelled, and an exception is taken as a sign
        // of a damaged file.
        request->state_ = AssetRequestState::Loading;
        request->destination_ = *file;
        co_await request->Load(*file);
        request->End();
    } catch (const std::exception& error) {
        // Only a failure while loading costs the cached file; an error before that leaves an older
        // version in place.
        if (request->state_ == AssetRequestState::Loading) source.cache.Delete(source.name);  // damaged; the next download may be complete
        request->Fail(Code::ResourceLoadFailed, error.what());
    }
}

// A cancelled request can stay in the map until its task wakes up and erases it, so finished
// entries count as none.
AssetsService::Request AssetsService::FindDownload(const std::filesystem::path& path) const
{
    auto found = downloads_.find(path);
    return found == downloads_.end() || found->second->IsDone() ? nullptr : found->second;
}

// If a temporary resource is already being downloaded, the request waits for that download. For a configured resource, it fails.
Task<Path> AssetsService::Download(Request request, Source source)
{
    if (source.url.empty()) co_return request->Fail(Code::BadWebRequest, "Server url cannot be empty."), std::nullopt;
    auto path = source.cache.PathFor(source.name);
    request->state_ = AssetRequestState::Downloading;
    // A loop, since several requests may wait for the same path. If the download fails, the first
    // to wake starts its own, and the next finds that one and waits again.
    while (auto running = FindDownload(path)) {
        if (&source.cache == &bundles_) co_return request->Fail(Code::AlreadyDownloading), std::nullopt;
        co_await running->Ended();
        // The request may have been cancelled while it waited.
        if (request->IsDone()) co_return std::nullopt;
        // The finished download may have been of a lower version than this request needs; then no
        // file is found and the loop goes on.
        if (auto file = FindFile(source)) co_return file;
    }
    Log::InfoFormat("Downloading resource {0} from remote server...", source.label);
    // Milliseconds become seconds; dividing by a double keeps fractions, so 1500 gives 1.5.
    Web::FileDownloadRequest download(source.url, path, node_->timeout / 1000.0);
    download.OverwriteIfExists = true;
    // 200 times 2^20, or 209715200, computed in 64 bits.
    download.SizeLimit = std::int64_t{200} << 20;
    download.DownloadProgressChangedTo.Subscribe({request.get(), &AssetRequest::SetProgress});
    // The result is kept in a variable until the function ends. The callback refers to the local
    // download, which is declared earlier and so outlives it.
    auto cancelled = request->cancellation_.Token().OnCancel([&] { download.CancelDownload(); });
    // Entered before the wait, so that other requests for this path find it. It may replace the
    // entry of a cancelled request.
    downloads_[path] = request;
    bool isThere = co_await download.StartDownload();
    // After a cancellation, a newer request may have taken over this path during the wait; erasing
    // its entry would hide a running download.
    if (auto own = downloads_.find(path); own != downloads_.end() && own->second == request) downloads_.erase(own);
    if (!isThere) co_return request->Fail(CodeOf(download.StatusCode()), download.Error()), std::nullopt;
    // A complete file is kept even if the request was cancelled in the meantime, so the next
    // request can use it.
    auto file = source.cache.Keep(source.name, source.version, download.ContentType()).path;
    if (request->IsDone()) co_return std::nullopt;
    co_return file;
}

AssetsService::Request AssetsService::DownloadResource(const std::string& resource, const std::string& variant)
{
    return Begin<AssetRequest>(Find(resource, variant));
}

std::shared_ptr<TextureRequest> AssetsService::LoadTexture(const std::string& resource, const std::string& variant)
{
    return Begin<TextureRequest>(Find(resource, variant));
}

// Hands out the bundle already in memory under the variant's resourceName as long as someone still
// holds it. Such a request has ended when it is returned, and its DestinationPath is empty.
std::shared_ptr<BundleRequest> AssetsService::LoadBundle(const std::string& resource, const std::string& variant)
{
    auto& name = GetVariant(FindResource(resource), variant).resourceName;
    if (auto loaded = bundled_.find(name); loaded != bundled_.end() && !loaded->second.expired()) {
        auto request = std::make_shared<BundleRequest>();
        request->Bundle = loaded->second.lock();
        request->End();
        return request;
    }
    auto request = Begin<BundleRequest>(Find(resource, variant));
    // Unnamed bundles are not remembered, so the search above finds nothing for an empty name and
    // they are loaded each time.
    if (!name.empty()) Remember(request, name).Forget();
    return request;
}

// Takes the name by value, because the task outlives the call that started it. Only a successful
// load is recorded; if two loads of one name overlap, the later to finish replaces the entry.
Task<> AssetsService::Remember(std::shared_ptr<BundleRequest> request, std::string name)
{
    if (co_await request->Ended()) bundled_[name] = request->Bundle;
}

// Builds the path just as Download does, since that is the key. Temporary downloads are not found
// here.
AssetsService::Request AssetsService::GetCurrentDownloadRequest(const std::string& resource, const std::string& variant) const
{
    return FindDownload(bundles_.PathFor(Find(resource, variant).name));
}

// An unknown resource or variant throws during the lookup and does not get as far as the warning.
void AssetsService::CancelDownload(const std::string& resource, const std::string& variant)
{
    if (auto request = GetCurrentDownloadRequest(resource, variant)) return request->CancelDownload();
    Log::WarningFormat("There is no asset download request being active for the resource: {0}.", Find(resource, variant).label);
}

// A shipped copy counts as well. As this goes through FindFile, asking may move a file from its
// former name.
bool AssetsService::IsResourceUpToDate(const std::string& resource, const std::string& variant) const
{
    return FindFile(Find(resource, variant)).has_value();
}

// Ignores both the required version and the shipped copy, so the file may be outdated.
Path AssetsService::GetCachedResourcePath(const std::string& resource, const std::string& variant) const
{
    auto cached = bundles_.Find(Find(resource, variant).name);
    return cached ? Path(cached->path) : std::nullopt;
}

// Removes only the file in the cache. A bundle already in memory holds its own bytes and keeps
// working.
void AssetsService::DeleteCachedResource(const std::string& resource, const std::string& variant)
{
    bundles_.Delete(Find(resource, variant).name);
}

AssetsService::Request AssetsService::DownloadTemporaryResource(const std::string& url, std::uint32_t version)
{
    return Begin<AssetRequest>(FindTemporary(url, version));
}

std::shared_ptr<TextureRequest> AssetsService::LoadTemporaryTexture(const std::string& url, std::uint32_t version)
{
    return Begin<TextureRequest>(FindTemporary(url, version));
}

// Unlike LoadBundle, nothing is shared: each call makes a bundle of its own.
std::shared_ptr<BundleRequest> AssetsService::LoadTemporaryBundle(const std::string& url, std::uint32_t version)
{
    return Begin<BundleRequest>(FindTemporary(url, version));
}

// Asks the cache directly and does not mark the file as used, so checking does not prolong its
// retention.
bool AssetsService::IsTemporaryResourceUpToDate(const std::string& url, std::uint32_t version) const
{
    return temporary_.IsCachedVersionUpToDate(TemporaryNameFor(url), version);
}

// Returns whatever version is stored.
Path AssetsService::GetCachedTemporaryResourcePath(const std::string& url) const
{
    auto cached = temporary_.Find(TemporaryNameFor(url));
    return cached ? Path(cached->path) : std::nullopt;
}

void AssetsService::DeleteTemporaryResource(const std::string& url) { temporary_.Delete(TemporaryNameFor(url)); }

}  // namespace Halvene::Assets
