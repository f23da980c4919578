#include "framework/localization/localized_text.h"

#include "framework/core/core.h"
#include "framework/localization/text_format.h"
#include "framework/log/log.h"
#include "framework/neighbours/localization.h"
#include "framework/primitives/exceptions.h"

namespace Halvene::Localization {

std::string LocalizedEntry::Value() const
{
    if (!isValueLocalizedStringKey) return rawString;
    auto* languages = Core::Localization();
    return languages ? languages->GetString(localizedStringKey) : localizedStringKey;
}

LocalizedText& LocalizedText::operator=(const LocalizedText& other)
{
    localizedEntry = other.localizedEntry;
    localizedTextParams = other.localizedTextParams;
    MarkDirty();
    return *this;
}

const std::string& LocalizedText::Value()
{
    if (isDirty_) UpdateValue();
    return value_;
}

std::vector<std::string> LocalizedText::Parameters() const
{
    std::vector<std::string> texts;
    for (auto& parameter : localizedTextParams) texts.push_back(parameter.Value());
    return texts;
}

void LocalizedText::UpdateValue()
{
    value_ = localizedEntry.Value();
    if (auto parameters = Parameters(); !parameters.empty()) {
        if (auto text = FormatText(value_, parameters)) value_ = std::move(*text);
        else
            Log::ErrorFormat("Incorrect parameters count ({0}) in LocalizedText using localized string key \"{1}\".", parameters.size(),
                             localizedEntry.localizedStringKey);
    }
    isDirty_ = false;
    ValueUpdated.Raise();
}

void LocalizedText::MarkDirty()
{
    isDirty_ = true;
    BecameDirty.Raise();
    if (edits_.IsUnlocked() && isDirty_) UpdateValue();
}

void LocalizedText::EndBatchEdit()
{
    edits_.Release();
    if (edits_.IsUnlocked() && isDirty_) UpdateValue();
}

void LocalizedText::SetLocalizedStringKey(std::string key)
{
    localizedEntry = LocalizedEntry::Key(std::move(key));
    MarkDirty();
}

void LocalizedText::SetRawString(std::string text)
{
    localizedEntry = LocalizedEntry::Raw(std::move(text));
    MarkDirty();
}

void LocalizedText::SetLocalizedStringParameter(int index, std::string key)
{
    SetParameterValue(index, LocalizedEntry::Key(std::move(key)));
}
void LocalizedText::SetRawStringParameter(int index, std::string text) { SetParameterValue(index, LocalizedEntry::Raw(std::move(text))); }

void LocalizedText::SetParameterValue(int index, LocalizedEntry entry)
{
    if (index < 0) return Exceptions::Throw(std::invalid_argument("Index has to be greater than 0"));
    auto place = static_cast<std::size_t>(index);
    if (place >= localizedTextParams.size()) localizedTextParams.resize(place + 1);
    localizedTextParams[place] = std::move(entry);
    MarkDirty();
}

}  // namespace Halvene::Localization
