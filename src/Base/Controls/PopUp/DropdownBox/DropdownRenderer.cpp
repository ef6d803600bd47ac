#include "DropdownRenderer.h"

#include "LicenseClass.h"
#include "SessionData.h"
#include "StringTableContainer.h"

void DropdownRenderer::onDataChange()
{
    const auto choice = data().value<DropdownChoice>();
    if (!choice.item.isValid())
        return;
    setSelected(choice.isSelected);
    showItem(choice.item);
}

void DropdownInstructorClassRenderer::showItem(const QVariant &item)
{
    const auto calendar = item.value<std::shared_ptr<InstructorClass>>();
    if (!calendar)
        return;
    setIconSource(calendar->isSimulator() ? QStringLiteral("iconCalendar") : QStringLiteral("iconStudent"));
    setLabel(calendar->instructor());
    setInfo(SessionData::stringTable().getLicenseClassText(calendar->licenseClass()));
}

#include "moc_DropdownRenderer.cpp"
