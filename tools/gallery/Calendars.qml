import QtQuick
import Varn.Components
import App.Buttons
import App.Calendar
import App.FormControls

Page {
    Sample {
        title: "MonthCalendar"
        MonthCalendar {}
    }
    Sample {
        title: "MonthCalendar that chooses any date"
        MonthCalendar { choosesDate: true }
    }
    Sample {
        title: "MonthCalendar that chooses a date to come"
        MonthCalendar { endYear: 2030; fadePastDatesAndHideAppointment: true; showYearSelection: true; startYear: 2020 }
    }
    Sample {
        title: "WeekCalendar"
        WeekCalendar { height: 480 }
    }
    Sample {
        title: "TimeSelector"
        TimeSelector {}
    }
    Sample {
        title: "ChoiceSlotScroller"
        ChoiceSlotScroller { accessibleName: "Start"; dataProvider: ["08        00", "09        30", "11        00"] }
    }
    Sample {
        title: "ChoiceSlotScroller without start times"
        ChoiceSlotScroller { accessibleName: "Start"; enabled: false; showDataProvider: false }
    }
    Sample {
        title: "TimeSlotSelector"
        TimeSlotSelector { accessibleName: "Start"; Component.onCompleted: updateSlotList(9, 30) }
    }
    Sample {
        title: "DropDownListInstructorButtonSkin"
        ExtendedIconButton { iconSource: "iconStudent"; label: "Clara Holm"; label2: "B"; skinClass: "DropDownListInstructorButtonSkin" }
    }
    Sample {
        title: "CalendarDropdownButtonSkin"
        ExtendedIconButton { label: "2026"; skinClass: "CalendarDropdownButtonSkin" }
    }
    Sample {
        title: "CalendarIconButton"
        CalendarIconButton { accessibleName: "Next"; iconSource: "iconScrollForward" }
    }
}
