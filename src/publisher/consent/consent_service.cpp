/*
 * Asks the player for consent through configured views, keeps the answers in a
 * ConsentStatusController and tells subscribers what changed. OnInitialize creates the controller
 * and the sorted list of views, then starts the automatic request, which uses AskForConsentAsync
 * like any other request. That method and the management view both ask through Show and hand the
 * answers to Apply, which stores, saves and announces them. Each takes a snapshot of the statuses
 * before asking, and Apply compares the answers with it. Without configuration statuses_ stays
 * empty, so the public methods test it first.
 */
#include "publisher/consent/consent_service.h"

#include "engine/description/classes.h"
#include "framework/core/core.h"
#include "framework/log/log.h"

#include <algorithm>

namespace Halvene::Privacy {

using Engine::Task;
using enum ConsentType;

namespace {
// Views are shown in this order, so moving an entry changes what the player is asked first.
constexpr std::array priorities{PrivacyPolicy, Analytics, Profiling, Over16YearsOld, AdvertisingIdentifier};

// Gives the position of the first listed type that the mask contains: Analytics with
// AdvertisingIdentifier gives 1. A mask with none of them gives 5 and sorts last.
auto PriorityOf(ConsentType types)
{
    return std::ranges::find_if(priorities, [=](auto type) { return Contains(types, type); }) - priorities.begin();
}

std::shared_ptr<IConsentView> CreateView(const std::string& typeName) { return Engine::Classes::Known().Create<IConsentView>(typeName); }
ConsentViewResult Failure(std::string error) { return {std::move(error), {}}; }
}  // namespace

void ConsentService::OnInitialize()
{
    if (!Core::Config().ContainsPropertyTreeKey(ConsentConfigNode::ConfigKey))
        return Log::ErrorFormat("'{0}' is not set up. This is required for {1} to work.", "ConsentConfigNode", "ConsentService");
    settings_ = Core::Config().GetDeserializedPropertyTree<ConsentConfigNode>(ConsentConfigNode::ConfigKey);
    statuses_.emplace(settings_->consentStatusDataTypeName);
    // Changes that the controller reports by itself reach subscribers through the same event as
    // answers from views.
    statuses_->ConsentStatusChanged.Subscribe({this, &ConsentService::Tell});
    // Has to come before the automatic request, which would otherwise find no supported types and
    // fail.
    FindViews();
    AskForConsentAutomatically().Forget();
}

void ConsentService::OnDeinitialize()
{
    // Tasks end first, because a suspended request would go on to use statuses_ and views_, which
    // are emptied below.
    EndTasks();
    views_.clear();
    supportedConsentTypes_ = None;
    statuses_.reset();
}

void ConsentService::FindViews()
{
    for (auto& configured : settings_->consentTypeViewConfigurations) {
        auto& name = configured.consentViewTypeName;
        if (name.empty()) continue;
        // Creates a view only to learn whether the name is known. Unknown names are left out, so
        // their types count as unsupported unless another view covers them.
        if (!CreateView(name)) {
            Log::ErrorFormat("{0} consent view type '{1}' not found. Check '{2}'.", "ConsentService", name, "ConsentConfigNode");
            continue;
        }
        // Entries with the same view name are merged: one for Analytics and one for Profiling give
        // a single view with both types, shown once.
        auto known = std::ranges::find(views_, name, &ViewInfo::typeName);
        auto& view = known == views_.end() ? views_.emplace_back(name, None) : *known;
        view.types = view.types | configured.consentType;
        supportedConsentTypes_ = supportedConsentTypes_ | configured.consentType;
    }
    // Sorted after merging, since a type added by a later entry can raise a view's priority.
    std::ranges::sort(views_, {}, [](auto& view) { return PriorityOf(view.types); });
}

Task<> ConsentService::AskForConsentAutomatically()
{
    auto automatic = None;
    for (auto& configured : settings_->consentTypeViewConfigurations)
        if (configured.askForConsentAutomatically) automatic = automatic | configured.consentType;
    // Before this the stored answers may not be there yet, and the player could be asked again for
    // something already answered.
    co_await statuses_->WaitForInitialization();
    auto unanswered = None;
    for (auto& [type, status] : statuses_->AllStatuses())
        if (status == ConsentStatus::Unknown) unanswered = unanswered | type;
    // Denied counts as an answer. With PrivacyPolicy and Analytics automatic and Analytics already
    // denied, only PrivacyPolicy is requested.
    if (auto types = Common(automatic, unanswered); types != None) co_await AskForConsentAsync(types);
}

Task<ConsentViewResult> ConsentService::AskForConsentAsync(ConsentType types)
{
    // One unsupported type fails the whole request before any view is shown. Without configuration
    // nothing is supported, so any real type ends here, and the test of statuses_ below catches an
    // empty mask.
    if (auto unsupported = Without(types, supportedConsentTypes_); unsupported != None) {
        Log::ErrorFormat("{0} {1} unable to ask for consent of type '{2}'. Supported consent types are '{3}'. Configure consent views for "
                         "missing types in '{4}'.",
                         "ConsentService", "AskForConsentAsync", Describe(unsupported), Describe(supportedConsentTypes_),
                         "ConsentConfigNode");
        co_return Failure("Unable to ask for consent. Unsupported consent type.");
    }
    if (!statuses_) co_return Failure("Consent is not configured.");
    co_await statuses_->WaitForInitialization();
    auto before = statuses_->AllStatuses();
    ConsentViewResult all;
    // Runs over a copy because the loop is suspended while a view is open, and a change to views_
    // would invalidate its iterators.
    for (auto& info : std::vector(views_)) {
        // One common type is enough, and the view is then shown with all its types. A request for
        // Analytics also asks for Profiling if the same view is configured for both.
        if (Common(info.types, types) == None) continue;
        auto view = CreateView(info.typeName);
        if (!Contains(view->SupportedConsentTypes(), info.types)) {
            Log::ErrorFormat(
                "{0} {1} '{2}' does not support consent types '{3}'. Asking for consent type '{4}' failed. Fix configuration in "
                "'{5}'.",
                "ConsentService", "AskForConsentAsync", info.typeName, Describe(Without(info.types, view->SupportedConsentTypes())),
                Describe(types), "ConsentConfigNode");
            co_return Failure("Configuration error. Invalid consent type for view.");
        }
        auto result = co_await Show(view, info.types);
        if (!result.Error.empty()) co_return result;
        all.ConsentsStates.insert(all.ConsentsStates.end(), result.ConsentsStates.begin(), result.ConsentsStates.end());
    }
    // Applied once, after the last view has answered, so an error in any view leaves the earlier
    // answers unstored.
    Apply(all.ConsentsStates, before);
    co_return all;
}

Task<ConsentViewResult> ConsentService::OpenConsentManagementAsync()
{
    // settings_ is read only if statuses_ exists, since it is null without configuration. An
    // unknown view name ends in the same failure as missing configuration.
    auto view = statuses_ ? CreateView(settings_->consentManagementViewTypeName) : nullptr;
    if (!view) co_return Failure("Configuration consent view is not configured.");
    auto before = statuses_->AllStatuses();
    auto result = co_await Show(view, All);
    if (result.Error.empty()) Apply(result.ConsentsStates, before);
    co_return result;
}

// Gives the view the current status of each requested type and waits for its answer. Taking the
// pointer by value keeps the view alive while this task is suspended. An error is logged here and
// returned, and the caller decides what to drop.
Task<ConsentViewResult> ConsentService::Show(std::shared_ptr<IConsentView> view, ConsentType types)
{
    std::vector<ConsentState> states;
    for (auto& [type, status] : statuses_->AllStatuses())
        if (Contains(types, type)) states.emplace_back(type, status);
    auto result = co_await view->Show(std::move(states));
    if (!result.Error.empty())
        Log::WarningFormat("{0} asked for {1} without an answer: {2}", "ConsentService", Describe(types), result.Error);
    co_return result;
}

void ConsentService::Apply(const std::vector<ConsentState>& answers, const Statuses& before)
{
    auto changes = answers;
    // If Analytics was Unknown and Profiling Granted, and both are answered with Granted, only
    // Analytics remains. Each answered type has to be in the snapshot, because at throws for a
    // missing key.
    std::erase_if(changes, [&](auto& answer) { return before.at(answer.Type) == answer.Status; });
    if (changes.empty()) return;
    // All changes are stored before the first one is announced, so a subscriber that reads another
    // type already gets its new status.
    for (auto& [type, status] : changes) statuses_->SetConsentStatus(type, status);
    // Not awaited, so subscribers are told without waiting for the save to finish.
    statuses_->SaveConsentStatuses().Forget();
    for (auto& [type, status] : changes) {
        Log::InfoFormat("{0} {1} consent type '{2}' status changed from '{3}' to '{4}'.", "ConsentService", "ApplyConsentStatusChange",
                        Engine::NameOf(type), Engine::NameOf(before.at(type)), Engine::NameOf(status));
        Tell(type, status);
    }
}

ConsentStatus ConsentService::GetConsentStatus(ConsentType type) const
{
    // Only single types have one status. A combination such as Analytics with Profiling logs a
    // warning and returns Unknown, which callers treat as not granted.
    if (std::ranges::find(singleConsentTypes, type) == singleConsentTypes.end()) {
        Log::WarningFormat("{0} {1} invalid '{2}'. {1} method does not support '{2}' parameter in form of bitmask.", "ConsentService",
                           "GetConsentStatus", "consentType");
        return ConsentStatus::Unknown;
    }
    return statuses_ ? statuses_->GetConsentStatus(type) : ConsentStatus::Unknown;
}

void ConsentService::SetConsentStatus(ConsentType types, ConsentStatus status)
{
    // Splits the mask, since the controller keeps one status per type. Without configuration the
    // call does nothing.
    for (auto type : singleConsentTypes)
        if (statuses_ && Contains(types, type)) statuses_->SetConsentStatus(type, status);
}

}  // namespace Halvene::Privacy
