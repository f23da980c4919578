// Files that are not shipped with the game, or are newer than its own. Each comes from the game, the cache or the server: the first of
// these that has the requested version.
//
//     auto request = Core::GetService<AssetsService>()->LoadTemporaryTexture(address, version);
//     if (co_await request->Ended()) Show(request->LoadedTexture);
//
// Resources are listed in the configuration (assets_config.h), each with an identifier and possibly several variants; if no variant is
// named, the first one that is a default variant is used. Temporary resources only have a URL and a version. Identifiers that are not in
// the configuration throw std::invalid_argument.
#pragma once
#include "framework/core/service_class.h"
#include "presentation/assets/asset_cache.h"
#include "presentation/assets/asset_request.h"
#include "presentation/assets/assets_config.h"

namespace Halvene::Assets {

struct IAssetsService {
    static constexpr ServiceTypeKey TypeKey{"assetsServiceType", "Halvene.Assets.AssetsService"};
    static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;
};

class AssetsService final : public CoreService, public IAssetsService {
public:
    using RequiredServices = ServiceTypes<>;
    using Request = std::shared_ptr<AssetRequest>;

    void AddDefaultVariant(std::string variantIdentifier) { defaultVariants_.push_back(std::move(variantIdentifier)); }
    const std::vector<std::string>& GetDefaultVariants() const { return defaultVariants_; }

    Request DownloadResource(const std::string& resource, const std::string& variant = {});
    std::shared_ptr<TextureRequest> LoadTexture(const std::string& resource, const std::string& variant = {});
    std::shared_ptr<BundleRequest> LoadBundle(const std::string& resource, const std::string& variant = {});
    Request GetCurrentDownloadRequest(const std::string& resource, const std::string& variant = {}) const;  // null if none is running
    void CancelDownload(const std::string& resource, const std::string& variant = {});
    bool IsResourceUpToDate(const std::string& resource, const std::string& variant = {}) const;  // it needs no download
    std::optional<std::filesystem::path> GetCachedResourcePath(const std::string& resource, const std::string& variant = {}) const;
    void DeleteCachedResource(const std::string& resource, const std::string& variant = {});

    Request DownloadTemporaryResource(const std::string& url, std::uint32_t version);
    std::shared_ptr<TextureRequest> LoadTemporaryTexture(const std::string& url, std::uint32_t version);
    std::shared_ptr<BundleRequest> LoadTemporaryBundle(const std::string& url, std::uint32_t version);
    bool IsTemporaryResourceUpToDate(const std::string& url, std::uint32_t version) const;
    std::optional<std::filesystem::path> GetCachedTemporaryResourcePath(const std::string& url) const;  // of any version
    void DeleteTemporaryResource(const std::string& url);

protected:
    void OnInitialize() override;
    void OnDeinitialize() override;

private:
    struct Source {
        std::string label;  // for the log
        const AssetCache& cache;
        std::string name;
        std::uint32_t version;
        std::string url;
        std::string packaged = {};    // among the game's own files
        std::string formerName = {};  // used by earlier versions of the game
    };
    const AssetsResource& FindResource(const std::string& identifier) const;
    const AssetsResourceVariant& GetVariant(const AssetsResource& resource, const std::string& identifier) const;
    Source Find(const std::string& resource, const std::string& variant) const;
    Source FindTemporary(const std::string& url, std::uint32_t version) const;

    template <class T> std::shared_ptr<T> Begin(Source source);
    Engine::Task<> Bring(Request request, Source source);
    Engine::Task<std::optional<std::filesystem::path>> Download(Request request, Source source);
    Request FindDownload(const std::filesystem::path& path) const;  // null once it has ended or was cancelled
    Engine::Task<> Remember(std::shared_ptr<BundleRequest> request, std::string name);
    std::optional<std::filesystem::path> FindFile(const Source& source) const;
    void CleanCache() const;

    std::shared_ptr<const AssetsConfigNode> node_ = std::make_shared<AssetsConfigNode>();
    AssetCache bundles_{"AssetBundles"}, temporary_{"Temp"};
    std::vector<std::string> defaultVariants_;
    std::map<std::filesystem::path, Request> downloads_;         // by destination path
    std::map<std::string, std::weak_ptr<AssetBundle>> bundled_;  // by their resource names
};

}  // namespace Halvene::Assets
