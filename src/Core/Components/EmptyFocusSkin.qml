import QtQuick

/// Stands in for the focus ring of controls that show the focus in their own way.
Item {}
