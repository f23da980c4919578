/*
 * Runs requests on one network thread with libcurl's multi interface. Send prepares a transfer on
 * the caller's thread and queues it in new_ under the mutex; Run moves it to running_ and drives
 * it until it is over, and Answer posts its completion to the main thread. running_ belongs to the
 * network thread until the destructor has joined it.
 */
#include "engine/network/http_client.h"

#include "engine/network/transfer.h"

#include <algorithm>
#include <strings.h>

namespace Engine {

const std::string* HttpResponse::FindHeader(std::string_view name) const
{
    auto found = std::ranges::find_if(headers, [&](auto& header) {
        return header.name.size() == name.size() && ::strncasecmp(header.name.data(), name.data(), name.size()) == 0;
    });
    return found == headers.end() ? nullptr : &found->value;
}

HttpClient::HttpClient(MainThread& mainThread) : mainThread_(mainThread) {}

HttpClient::~HttpClient()
{
    if (!thread_.joinable()) return;
    {
        std::lock_guard lock(mutex_);
        ending_ = true;
    }
    // The thread may be sleeping in curl_multi_poll for up to a minute.
    curl_multi_wakeup(transfers_);
    thread_.join();
    for (auto& transfer : running_) {
        curl_easy_setopt(transfer->Handle(), CURLOPT_QUICK_EXIT, 1L);  // otherwise a pending name look-up would delay the end
        curl_multi_remove_handle(transfers_, transfer->Handle());
    }
    running_.clear();
    curl_multi_cleanup(transfers_);
}

Task<HttpResponse> HttpClient::Send(HttpRequest request, const CancellationToken& cancellation)
{
    if (!thread_.joinable()) {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        transfers_ = curl_multi_init();
        thread_ = std::thread([this] { Run(); });
    }
    auto transfer = std::make_shared<Transfer>(std::move(request), mainThread_);
    auto task = transfer->completion.Task();
    if (!transfer->Prepare()) {
        Answer(std::move(transfer));
        return task;
    }
    // A plain pointer, since a shared one would form a cycle with the registration that the
    // transfer owns; Answer releases the registration before it completes the task.
    transfer->cancellation = cancellation.OnCancel([transfer = transfer.get()] { transfer->Cancel(); });
    std::lock_guard lock(mutex_);
    new_.push_back(std::move(transfer));
    curl_multi_wakeup(transfers_);
    return task;
}

void HttpClient::Run()
{
    // A cancellation only sets a flag and wakes nothing, so the wait is short while transfers are
    // running.
    constexpr int idle = 60'000, working = 50;  // milliseconds between checks for cancelled and stalled transfers
    while (TakeNew()) {
        int active = 0;
        curl_multi_perform(transfers_, &active);
        TakeResults();
        for (auto& transfer : running_) {
            if (!transfer->IsOver()) continue;
            // Removed before Answer, as the main thread may destroy the handle soon after.
            curl_multi_remove_handle(transfers_, transfer->Handle());
            Answer(std::move(transfer));
        }
        std::erase(running_, nullptr);
        curl_multi_poll(transfers_, nullptr, 0, running_.empty() ? idle : working, nullptr);
    }
}

bool HttpClient::TakeNew()
{
    std::lock_guard lock(mutex_);
    // Done even when the client is ending, so that the destructor finds the queued transfers in
    // running_ and can remove their handles.
    for (auto& transfer : new_) {
        curl_multi_add_handle(transfers_, transfer->Handle());
        running_.push_back(std::move(transfer));
    }
    new_.clear();
    return !ending_;
}

void HttpClient::TakeResults()
{
    int left = 0;
    while (auto* message = curl_multi_info_read(transfers_, &left)) {
        void* transfer = nullptr;
        curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &transfer);
        if (message->msg == CURLMSG_DONE) static_cast<Transfer*>(transfer)->SetResult(message->data.result);
    }
}

void HttpClient::Answer(std::shared_ptr<Transfer> transfer)
{
    // The network thread gives its reference away here, so that the transfer is destroyed on the
    // main thread.
    mainThread_.Post([transfer = std::move(transfer)] {
        transfer->cancellation.Release();
        transfer->DiscardIfCancelled();
        transfer->completion.Complete(std::move(transfer->response));
    });
}

}  // namespace Engine
