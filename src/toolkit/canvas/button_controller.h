// A button of the game. While it is not interactable, it looks disabled and refuses taps. These raise a signal of their own, so that its
// owner can say what is missing.
//
//     _claim->OnClicked().Join({this, &QuestRow::Claim});
//     _claim->SetInteractable(quest.IsDone());
#pragma once
#include "engine/canvas/controls/button.h"
#include "engine/canvas/graphics/image.h"
#include "engine/canvas/graphics/text.h"
#include "engine/flows/cancellation.h"
#include "toolkit/audio/audio_components.h"

namespace Tarnwick::inline Ui {

class ButtonController : public Engine::Component, public IButtonController {
public:
    Engine::Signal<>& OnClicked() override { return clicked_; }
    Engine::Signal<>& OnNotInteractableClicked() override { return notInteractableClicked_; }

    virtual bool IsInteractable() const { return isInteractable_; }
    void SetInteractable(bool isInteractable);
    void SetActive(bool isActive) { GetObject().SetActive(isActive); }
    void SetupText(const std::string& text) { _text->SetText(text); }

    // Makes the button interactable and waits for a click. Once cancelled, the wait never ends, so the code after it never runs.
    Engine::Task<> WaitForInteractableClick(Engine::CancellationToken cancellation);

    void OnCreated() override;

protected:
    void ShowState();                  // shows whether it is interactable
    virtual void Refuse();             // called for a tap while it is not interactable
    void Play(std::string_view clip);  // if it has such a clip

private:
    void HandleClicked();

    Engine::Sprite _notInteractableSprite;  // empty: it always looks the same
    Engine::Handle<Engine::Text> _text;
    Engine::Sprite usualSprite_;
    Engine::Signal<> clicked_, notInteractableClicked_;
    bool isInteractable_ = true;

public:
    FIELDS(ButtonController, _notInteractableSprite, _text)
};

}  // namespace Tarnwick::inline Ui
