/*
 * Keeps a modal window open until the backend reports a connection, and ignores the back key
 * meanwhile. It follows the connection only from OnShown to OnWillHide.
 */
#pragma once
#include "backend/backend_facade.h"
#include "screens/common/windows.h"

namespace Tarnwick::Pellaro::UI {

// Covers the game until the connection is back.
class WaitForConnectionWindow final : public ModalWindow, public IBackRequestHandler {
public:
    void Inject(Backend::BackendFacade& backend) { backend_ = &backend; }
    void ProcessBackRequest() override {}

private:
    void OnShown() override { backend_->HasConnection().Subscribe({shown_, this, &WaitForConnectionWindow::Follow}, withCall); }
    // Once the window is closing, further changes of the connection must not call Hide again; the
    // next OnShown subscribes anew.
    void OnWillHide() override { shown_.End(); }
    void Follow(bool hasConnection)
    {
        if (hasConnection) Hide().Forget();
    }

    Backend::BackendFacade* backend_ = nullptr;
    Engine::Subscriptions shown_;

public:
    FIELDS_OF(ModalWindow, WaitForConnectionWindow)
};

}  // namespace Tarnwick::Pellaro::UI
