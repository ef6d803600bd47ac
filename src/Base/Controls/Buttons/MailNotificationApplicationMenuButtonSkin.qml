import QtQuick
import App.Buttons

/// The mailbox entry, with a mark while there is unread mail.
ApplicationMenuScalingButtonSkin {
    id: skin

    NotificationMark {
        parent: skin.iconMask
        visible: skin.hostComponent.showNotification
    }
}
