#include "RegisterCourseSelect.h"

#include "GetText.h"
#include "IScreenServices.h"

using namespace Qt::StringLiterals;

void RegisterCourseSelect::partAdded(const SkinPartBase &part)
{
    IValidate::partAdded(part);
    if (part != buttonContainer)
        return;
    for (const LicenseClassInfo &course : courses()) {
        auto *button =
            qobject_cast<HClassSelectIconButton *>(fctClassButton->create(qmlContext(fctClassButton)));
        button->setToggleIconSource(course.licenseClassSymbol);
        button->setIconScale(course.iconScale);
        button->setKey(QVariant::fromValue(course));
        button->setLabel(getText(course.label));
        if (!course.label2.isNull())
            button->setLabel2(getText(course.label2));
        connect(button, &PushButton::clicked, this,
                [this, button, serviceKeys = keys(course)] { onClick(button, serviceKeys); });
        button->setParent(buttonContainer);
        button->setParentItem(buttonContainer);
    }
}

void RegisterCourseSelect::onClick(HClassSelectIconButton *button, const QStringList &keys)
{
    if (!button->selected()) {
        m_classes.removeIf([&keys](const QString &key) { return keys.contains(key); });
        --m_count;
    } else if (m_count >= maximum()) {
        button->setSelected(false);
        QString message = getText(refusalKey());
        message.replace("{count}"_L1, QString::number(maximum()));
        return showMessage(message);
    } else {
        m_classes += keys;
        ++m_count;
    }
    emit dataChanged();
}

#include "moc_RegisterCourseSelect.cpp"
