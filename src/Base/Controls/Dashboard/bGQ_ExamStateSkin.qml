import App.Dashboard

/// A professional driver's exams on tablets.
DriverExamList { iconSource: "dashboardExamSimulation" }
