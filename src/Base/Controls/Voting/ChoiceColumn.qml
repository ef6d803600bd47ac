import QtQuick
import Varn.Components

/// Holds the options to choose from.
Column { spacing: Guide.phone ? Guide.space2 : 6 }
