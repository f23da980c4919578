// Texts in the player's language: a key or a plain text, with parameters that can also be keys.
#pragma once
#include "engine/description/fields.h"
#include "framework/primitives/event.h"
#include "framework/primitives/semaphore.h"

#include <string>
#include <vector>

namespace Halvene::Localization {

struct LocalizedEntry {
    bool isValueLocalizedStringKey = true;
    std::string localizedStringKey;
    std::string rawString;
    FIELDS(LocalizedEntry, isValueLocalizedStringKey, localizedStringKey, rawString)

    static LocalizedEntry Key(std::string key) { return {true, std::move(key), {}}; }
    static LocalizedEntry Raw(std::string text) { return {false, {}, std::move(text)}; }
    std::string Value() const;  // in the active language; the key itself if there are no languages
};

// Caches its text until it is marked as dirty. Code that shows it must mark it when the language changes.
class LocalizedText {
public:
    LocalizedText() = default;
    explicit LocalizedText(LocalizedEntry entry, std::vector<LocalizedEntry> parameters = {})
        : localizedEntry(std::move(entry)),
          localizedTextParams(std::move(parameters))
    {
    }
    LocalizedText(const LocalizedText& other) : LocalizedText(other.localizedEntry, other.localizedTextParams) {}
    LocalizedText& operator=(const LocalizedText& other);

    const std::string& Value();
    std::vector<std::string> Parameters() const;

    void SetLocalizedStringKey(std::string key);
    void SetRawString(std::string text);
    void SetLocalizedStringParameter(int index, std::string key);  // missing parameters before it become empty
    void SetRawStringParameter(int index, std::string text);

    void MarkDirty();
    void BeginBatchEdit() { edits_.Raise(); }  // until EndBatchEdit, changes only mark the text as dirty
    void EndBatchEdit();

    Event<> BecameDirty;
    Event<> ValueUpdated;

    LocalizedEntry localizedEntry;
    std::vector<LocalizedEntry> localizedTextParams;
    FIELDS(LocalizedText, localizedEntry, localizedTextParams)

private:
    void SetParameterValue(int index, LocalizedEntry entry);
    void UpdateValue();

    std::string value_;
    Semaphore edits_;
    bool isDirty_ = true;
};

}  // namespace Halvene::Localization
