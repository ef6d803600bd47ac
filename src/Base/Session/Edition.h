#pragma once

#include <QStringList>

#include "Enum.h"

class ConfigContainer;
class StringTableSymbols;

/// What differs from edition to edition, each with the base edition's value. Screens ask for the trait that
/// they mean, never which edition it is.
struct Edition
{
    using Word = QLatin1String;

    static const Edition &of(const ConfigContainer &config);

    // Who it is
    /// On the window, and of what the app keeps on the device.
    Word title{"Tarnwick"};
    /// In the addresses of its services.
    Word name{"tarnwick"};
    Word version{"4.7.266 - 23.11.2022"};
    int product = Enum::PRODUCT_TARNWICK;
    /// The product whose books the main book list holds.
    int bookProduct = Enum::PRODUCT_TARNWICK;
    /// Nobody's device: each candidate comes for one exam.
    bool isExamTerminal = false;

    // Its looks
    /// The pictures of the start; null where those of the products serve.
    Word startBackground;
    Word startLogo;
    /// Skins, pictures and wordings of its own, plain and without decoration.
    bool ownLook = false;
    /// The partner's name and logos stand in place of the product's.
    bool partnerBrand = false;
    /// The face of all texts, and that of languages written from right to left.
    Word font{"Noto Sans"};
    Word rightToLeftFont{"Noto Sans"};
    /// The client's texts, pictures and truck book stand in place of the common ones.
    bool clientBrand = false;
    /// A button closes enlarged pictures.
    bool closeButtonOnPictures = true;

    // The service
    /// Where films are; the development service has the same domain.
    Word filmService{"training.tarnwick.example"};
    bool stagingService = true;
    /// Log-ins with a marker find the maker's services for evaluations and votes.
    bool commonServices = true;

    // Texts and languages
    Word mainLanguage{"DE"};
    /// All its languages are on the device and can be chosen before the log-in.
    bool multilingual = false;
    /// The languages that a demo or an exam begins with; empty for all.
    QStringList demoLanguages;
    QStringList ebookLanguages;
    /// The second set of string tables: its folder in application storage, null where there is none, and what
    /// ships of it.
    Word textFolder{"nv-stringtables"};
    StringTableSymbols (*shippedTexts)() = nullptr;
    /// That set replaces texts of the whole edition, not those of professional drivers.
    bool ownTexts = false;
    bool swissSpelling = false;

    enum class ClassNames {
        Plain,
        /// Mopeds stand among the other classes.
        PlainWithMopeds,
        /// One name for all classes of a kind.
        Grouped,
        Swiss
    };
    ClassNames classNames = ClassNames::Plain;

    // Accounts
    /// Schools make the accounts, whose names are mail addresses, and help with a lost password.
    bool accountsBySchool = false;
    bool registrationOnWeb = false;
    /// The shop's rules for iOS allow ways to the web and to other accounts.
    bool webLinksOnIOS = true;
    bool schoolLogoOnIOS = false;
    /// An account may hold several products.
    bool severalProducts = true;
    /// Professional drivers have news and an app of their own.
    bool professionalDrivers = true;
    /// They also have questions of their own. It takes an edition whose product changes with the screen.
    bool professionalTraining = true;

    // Menus and settings
    bool offlineMode = true;
    bool evaluations = true;
    bool voting = true;
    bool programHelp = true;
    /// The log-in has a link to the maker.
    bool makersPage = true;
    bool settingsInMenu = true;
    /// Students change between the classes of trucks and buses.
    bool classChange = false;
    /// The settings offer extended additional training and, on a disc, to begin anew.
    bool fullSettings = true;
    bool videoSettings = true;
    /// The version for offline use ends with the program, not with a log-off.
    bool endsWithoutLogOff = false;
    /// Courses are the chapters of an interactive book, which has a tile in place of the additional training.
    bool interactiveBook = false;
    bool trainsByQuestionnaire = false;
    bool flashCardsFirst = false;
    bool questionSearch = true;
    bool buttonsOnPraxisTile = false;
    /// Films are played from the net on desktops, not loaded beforehand.
    bool streamsOnDesktop = false;

    // Questions
    /// Topics of its own come first, the common ones are a second tree.
    bool ownTopics = false;
    /// The tree of its questionnaires; null where it has none.
    Word questionnaires;
    bool readAloud = true;
    bool questionPoints = true;
    /// Answers keep their order, and where one is right only one can be chosen.
    bool answersInOrder = false;
    /// Films explain a question, not long hints and variations.
    bool helpByFilm = false;
    /// The short help is behind the book, and the long one behind the button of the short one.
    bool shortHelpInBook = false;
    /// A tap on the mark of a difficult question takes it off.
    bool unmarksByTap = false;
    /// The marks stay while the difficult questions are practised.
    bool keepsMarks = false;
    bool savesWhilePractising = true;
    /// Tells students who are learning that the service had newer data.
    bool announcesNewData = true;

    // Exams
    /// Exams ask questions that no catalogue has.
    bool ownExamQuestions = false;
    /// The device composes exams from models; otherwise the service does.
    bool composesExams = false;
    bool ownExamScreen = false;
    /// The basic knowledge is a part of its own that counts for every class.
    bool basicKnowledge = true;
    /// The exam can be finished once its last question was seen.
    bool finishAfterLastQuestion = false;
    bool referenceVehicles = true;
    /// The last exam that the school asked for tells how far a student is.
    bool progressByForcedExam = false;

    /// The state of its exams.
    QString examState() const;
};
