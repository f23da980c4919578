/*
 * Builds the program's configuration and changes it by patches. Loading joins the main text with
 * the files it lists, parses the result, merges the extensions and then applies the stored patches
 * in the order of their sources. A new patch is first worked out on a copy, starting from the
 * packaged values, and only the difference to the live state is checked, stored and applied. The
 * loaded configuration is static state that all callers of LoadConfig share.
 */
#include "framework/configuration/config_tools.h"

#include "engine/files/files.h"
#include "framework/configuration/counter_patch.h"
#include "framework/configuration/stored_patch.h"
#include "framework/json/json_parser.h"
#include "framework/log/log.h"
#include "framework/tree/elements.h"
#include "framework/utilities/cryptography_utility.h"

#include <algorithm>
#include <array>

namespace Halvene::Config {

namespace {
using Serialization::Json::GetPropertyTreeFromJson;
using Utility::CryptographyUtility::MD5;

// The order of application, so a later source overwrites an earlier one. Loading and patching both
// follow it, which gives the same result after a restart.
constexpr std::array sources = {PatchSource::RemoteParameter, PatchSource::RemoteConfig, PatchSource::TitleData};

struct Loaded {
    std::unique_ptr<Config> config;
    bool isFileUnchanged = false;
};
Loaded& TheLoaded()
{
    static Loaded loaded;
    return loaded;
}

// Inserts the contents of the listed files before the text's last bracket, and appends their digests.
std::string WithFiles(std::string text, std::string& digests)
{
    // Parsed here just to read the lists. The files are inserted as text and parsed with the rest
    // later.
    auto tree = GetPropertyTreeFromJson(text);
    std::string nodes;
    auto add = [&](std::string_view list, std::string_view folder, auto asNode) {
        auto names = tree->GetPropertyTree(list);
        if (!names) return;
        for (auto& [index, name] : names->Properties()) {
            auto content = Engine::ReadResource(fmt::format("{}/{}", folder, name.Value()));
            if (content) nodes += fmt::format(",\"{}\":{}", name.Value(), asNode(*content));
            else Log::ErrorFormat("The configuration lists {0}/{1}, which is missing", folder, name.Value());
            // A missing file counts as an empty one, so its absence also changes the digest.
            digests += MD5(content.value_or(""));
        }
    };
    // A table file T with the text [1,2] becomes ,"T":{"_data":[1,2]}.
    add("tables", "Tables", [](auto& rows) { return "{\"_data\":" + rows + "}"; });
    add("nodes", "Core", [](auto& node) { return node; });
    add("extensions", "Core", [](auto& extension) { return extension; });
    // Each insertion starts with a comma, which is valid because the list that named the file is
    // already a member before it. Without a bracket, rfind gives npos, which insert would reject;
    // min turns it into the end of the text.
    return text.insert(std::min(text.rfind('}'), text.size()), nodes);
}

// Adds an extension to a node: lists are continued with the extension's elements.
void AddTo(PropertyTree& node, const PropertyTree& extension)
{
    if (node.HasSequentialLayout)
        for (auto& [index, text, tree] : ElementsOf(extension)) {
            // The extension's own indices are not used: its elements 0 and 1 become 2 and 3 in a
            // list of two. The length is taken anew for each element because the previous one has
            // made the list longer.
            auto next = std::to_string(node.Properties().size() + node.PropertyTrees().size());
            if (tree) node.AddPropertyTree(std::move(next), *tree);
            else node.AddProperty(std::move(next), text->Property());
        }
    else {
        for (auto& [name, text] : extension.Properties()) node.AddProperty(name, text.Property());
        for (auto& [name, tree] : extension.PropertyTrees())
            if (auto* own = node.PropertyTrees().Find(name)) AddTo(**own, *tree);
            else node.AddPropertyTree(name, tree);
    }
}

void MergeExtensions(PropertyTree& config)
{
    auto names = config.GetPropertyTree("extensions");
    if (!names) return;
    for (auto& [index, name] : names->Properties())
        if (auto extension = config.GetPropertyTree(name.Value())) {
            // The extension was loaded as a member of the configuration under its file name. It is
            // taken out before its content is spread over the real nodes; the local pointer keeps
            // it alive.
            config.RemovePropertyTree(name.Value());
            AddTo(config, *extension);
        }
}

// Removes objects from a patch that would replace single values: they could not be read, nor undone by the next patch.
void LeaveOutMisfits(PropertyTree& patch, const PropertyTree& present)
{
    // Names are collected first, since removing members inside the loop would disturb the
    // iteration.
    std::vector<std::string> misfits;
    for (auto& [name, change] : patch.PropertyTrees()) {
        auto* value = present.Properties().Find(name);
        auto* tree = present.PropertyTrees().Find(name);
        // A null may be replaced by an object. For a present volume of 0.5, the patch
        // {"volume":{"x":1}} loses its member.
        if (value && !value->IsNull()) misfits.push_back(name);
        else if (tree) LeaveOutMisfits(*change, **tree);
    }
    for (auto& name : misfits) {
        Log::WarningFormat("A configuration patch has an object for {0}, which is a single value. It is ignored.", name);
        patch.RemovePropertyTree(name);
    }
}

void Apply(PropertyTree& patch, Config& config)
{
    LeaveOutMisfits(patch, config);
    config.Update(patch);
}

void ApplyStoredPatch(Config& config, PatchSource source)
{
    StoredPatch stored(source);
    // A patch made for another packaged configuration is deleted here, not just skipped.
    if (!stored.IsInForce()) return stored.Discard();
    // An unreadable patch costs only itself: loading goes on with the next source.
    try {
        Apply(*stored.Patch(), config);
    } catch (const std::exception& error) {
        Log::ErrorFormat("The stored configuration patch is unreadable and is discarded: {0}", error.what());
        stored.Discard();
    }
}

std::unique_ptr<Config> BuildConfig()
{
    try {
        auto config = std::make_unique<Config>(std::move(*GetPropertyTreeFromJson(ConfigTools::LoadConfigText())));
        // Has to precede the patches, because their list indices count the elements that
        // extensions add.
        MergeExtensions(*config);
        for (auto source : sources) ApplyStoredPatch(*config, source);
        return config;
    } catch (const Serialization::Json::InvalidJsonFormatException&) {
        Log::Error("Corrupted config file. Check config.json.");
        throw;
    }
}

// What the patches in force have replaced; null if a part of it is lost.
std::shared_ptr<PropertyTree> PackagedValues()
{
    auto values = std::make_shared<PropertyTree>();
    for (auto source : sources) {
        StoredPatch stored(source);
        if (!stored.IsInForce()) continue;
        auto counterPatch = stored.CounterPatch();
        // Without this part the packaged values cannot be restored completely, so the caller gives
        // up the merge.
        if (!counterPatch) return nullptr;
        values->Update(*counterPatch);
    }
    return values;
}

// The live nodes that at least one of the patches names.
std::shared_ptr<PropertyTree> FindNodes(const Config& live, std::initializer_list<const PropertyTree*> patches)
{
    auto nodes = std::make_shared<PropertyTree>();
    auto isNamed = [&](auto& name) {
        return std::ranges::any_of(
            patches, [&](auto* patch) { return patch->Properties().Contains(name) || patch->PropertyTrees().Contains(name); });
    };
    for (auto& [name, text] : live.Properties())
        if (isNamed(name)) nodes->AddProperty(name, text.Property());
    // The subtrees are shared with the live configuration, so the result must be copied before
    // anything is changed in it.
    for (auto& [name, tree] : live.PropertyTrees())
        if (isNamed(name)) nodes->AddPropertyTree(name, tree);
    return nodes;
}
}  // namespace

std::string ConfigTools::LoadConfigText()
{
    auto text = Engine::ReadResource("Core/config").value_or("");
    if (text.empty()) {
        Log::Warning("Local config not found");
        return text;
    }
    // Collects the digest of the main text, then one for each listed file. The digest of this
    // string is compared with the hash from the build, so a change in one of the files is noticed
    // too.
    auto digests = MD5(text);
    text = WithFiles(std::move(text), digests);
    TheLoaded().isFileUnchanged = MD5(digests) == GetConfigHash();
    return text;
}

std::string_view ConfigTools::GetConfigHash() { return PELLARO_CONFIG_HASH; }
bool ConfigTools::IsConfigFileUnchanged() { return TheLoaded().isFileUnchanged; }

Config& ConfigTools::LoadConfig()
{
    auto& config = TheLoaded().config;
    // If building throws, the pointer stays null and the next call tries again.
    if (!config) config = BuildConfig();
    return *config;
}

void ConfigTools::ResetConfigCache() { TheLoaded() = {}; }

void ConfigTools::ApplyPatch(std::string_view patchText, bool permanent, PatchSource source)
{
    StoredPatch stored(source);
    if (stored.IsSame(patchText)) return Log::Info("New patch is identical to currently applied one");
    // Stands outside the try block: if the packaged configuration is unreadable, the exception
    // reaches the caller.
    auto& config = LoadConfig();
    try {
        auto patch = GetPropertyTreeFromJson(patchText);
        auto packaged = PackagedValues();
        if (!packaged) return Log::Error("Can't load last patch's counter-patch. To prevent data corruption, merge won't happen!");
        auto live = FindNodes(config, {patch.get(), packaged.get()});
        // A Config rather than a plain tree, because its Update also shortens lists. It has no
        // typed objects of its own, so the steps below do not touch those in use.
        Config patched(std::move(*Copy(*live)));
        patched.Update(*packaged);
        // Has to be taken between undoing the stored patches and applying the new ones, so that it
        // holds the packaged values and not those of another source.
        auto counterPatch = CounterPatch(*patch, patched);
        // All sources are applied again, not just the new one. If RemoteParameter now sets a value
        // to 2 and TitleData has set it to 3, it stays 3. The source's own old patch is left out,
        // which undoes it.
        for (auto other : sources)
            if (other == source) Apply(*patch, patched);
            else ApplyStoredPatch(patched, other);
        auto changes = Difference(*live, patched);
        // Throws before anything is stored or changed live. If saving fails afterwards, the patch
        // still takes effect for this run.
        config.Check(*changes);
        if (permanent && !stored.Save(patchText, *counterPatch)) Log::Error("Could not save patch on the disk because of I/O Exception");
        config.Update(*changes);
    } catch (const Serialization::Json::InvalidJsonFormatException& error) {
        Log::ErrorFormat("Unable to apply patch. Invalid json format. Details in exception:\n{0}", error.what());
    } catch (const std::exception& error) {
        Log::ErrorFormat("Unable to apply patch. {0}", error.what());
    }
}

}  // namespace Halvene::Config
