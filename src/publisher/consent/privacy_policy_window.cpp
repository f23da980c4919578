/*
 * Runs one request at a time: Ask fills in the labels, opens the window and returns a task that
 * Accept completes. The optional accepted_ marks a request as open, and IsAsking relies on it.
 * Links and cancel messages leave that request untouched.
 */
#include "publisher/consent/privacy_policy_window.h"

#include "engine/animation/animation.h"
#include "engine/window/links.h"

namespace Halvene::Privacy {

void PrivacyPolicyWindow::Initialize()
{
    _terms->OnClicked().Join([this] { Engine::OpenLink(termsOfServiceUrl_); });
    _privacy->OnClicked().Join([this] { Engine::OpenLink(privacyPolicyUrl_); });
    _acknowledge->OnClicked().Join({this, &PrivacyPolicyWindow::Accept});
    _around->clicked.Join({this, &PrivacyPolicyWindow::ShowCancelMessage});
}

Engine::Task<> PrivacyPolicyWindow::Ask(const PrivacyPolicyTexts& texts)
{
    // Keys go through translation, while plain texts must bypass it.
    auto say = [&](UI::Label& label, const std::string& text) { texts.areKeys ? label.SetText(text) : label.SetTextDirectly(text); };
    say(*_title, texts.title);
    say(*_content, texts.content);
    say(*_cancelText, texts.cancelMessage);
    say(*_termsText, texts.termsOfServiceLabel);
    say(*_privacyText, texts.privacyPolicyLabel);
    say(*_acknowledgeText, texts.acknowledgeLabel);
    // The addresses are copied because the click handlers need them after texts has gone.
    termsOfServiceUrl_ = texts.termsOfServiceUrl;
    privacyPolicyUrl_ = texts.privacyPolicyUrl;
    _terms->SetInteractable(!termsOfServiceUrl_.empty());
    _privacy->SetInteractable(!privacyPolicyUrl_.empty());
    Show().Forget();
    return accepted_.emplace().Task();
}

void PrivacyPolicyWindow::Accept()
{
    Hide().Forget();
    // Empties accepted_ before completing it, so that code resumed by the completion can already
    // ask again. A second tap finds nothing to complete.
    if (auto accepted = std::exchange(accepted_, {})) accepted->Complete();
}

void PrivacyPolicyWindow::ShowCancelMessage()
{
    _cancelMessage->SetActive(true);
    _cancelMessage->Get<Engine::Animation>().Restart();
}

}  // namespace Halvene::Privacy
