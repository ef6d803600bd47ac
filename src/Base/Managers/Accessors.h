#pragma once

class ApplicationFeatureContainer;
class ConfigContainer;
class IScreenServices;
class RequestManager;
class SettingContainer;
class StatusManager;
class Student;
struct Edition;

// Short names for what managers and screens ask for all the time. Files are compiled together, so no file
// defines such names of its own. A function whose class or variable has the same name writes `::settings()`.
StatusManager &status();
RequestManager &requests();
IScreenServices &screen();
const Edition &edition();
ConfigContainer &config();
SettingContainer &settings();
ApplicationFeatureContainer &features();
Student &student();
