# The objects of attendants and queues: true classes, and enumerations in the order in which Microsoft lists their names.

enum MenuAction { DisconnectCall; TransferCallToOperator; TransferCallToTarget; Announcement }
enum DtmfTone { Tone0; Tone1; Tone2; Tone3; Tone4; Tone5; Tone6; Tone7; Tone8; Tone9; ToneStar; TonePound; Automatic = 100 }
enum CallableEntityType { User; ApplicationEndpoint; ConfigurationEndpoint; ExternalPstn; SharedVoicemail }
enum PromptType { None; TextToSpeech; AudioFile }
enum DirectorySearchMethod { None; ByName; ByExtension }
enum CallHandlingType { AfterHours; Holiday }
enum ScheduleType { WeeklyRecurrence; Fixed }
enum RoutingMethod { Attendant; Serial; RoundRobin; LongestIdle }
enum OverflowAction { DisconnectWithBusy; Forward; Voicemail; SharedVoicemail }
enum TimeoutAction { Disconnect; Forward; Voicemail; SharedVoicemail }
enum NoAgentAction { Queue; Disconnect; Forward; Voicemail; SharedVoicemail }
enum ConfigurationType { AutoAttendant; CallQueue }

class CallableEntity {
    [string] $Id
    [CallableEntityType] $Type
    [bool] $EnableTranscription
    [int] $CallPriority = 3
}

class AudioFile {
    [string] $Id
    [string] $FileName
    [uri] $DownloadUri
}

class Prompt {
    [PromptType] $ActiveType
    [string] $TextToSpeechPrompt
    [AudioFile] $AudioFilePrompt
}

class MenuOption {
    [MenuAction] $Action
    [DtmfTone] $DtmfResponse
    [string[]] $VoiceResponses
    [CallableEntity] $CallTarget
    [Prompt] $Prompt
}

class Menu {
    [string] $Name
    [Prompt[]] $Prompts
    [MenuOption[]] $MenuOptions
    [bool] $DialByNameEnabled
    [DirectorySearchMethod] $DirectorySearchMethod
}

class CallFlow {
    [string] $Id
    [string] $Name
    [Prompt[]] $Greetings
    [Menu] $Menu
    [bool] $ForceListenMenuEnabled
}

class TimeRange {
    [timespan] $Start
    [timespan] $End
}

class WeeklyRecurrentSchedule {
    [bool] $ComplementEnabled
    [TimeRange[]] $MondayHours
    [TimeRange[]] $TuesdayHours
    [TimeRange[]] $WednesdayHours
    [TimeRange[]] $ThursdayHours
    [TimeRange[]] $FridayHours
    [TimeRange[]] $SaturdayHours
    [TimeRange[]] $SundayHours
}

class DateTimeRange {
    [datetime] $Start
    [datetime] $End
}

class FixedSchedule {
    [DateTimeRange[]] $DateTimeRanges
}

class Schedule {
    [string] $Id
    [string] $Name
    [ScheduleType] $Type
    [WeeklyRecurrentSchedule] $WeeklyRecurrentSchedule
    [FixedSchedule] $FixedSchedule
}

class CallHandlingAssociation {
    [CallHandlingType] $Type
    [string] $ScheduleId
    [string] $CallFlowId
    [bool] $Enabled
}

class GroupDialScope {
    [string[]] $GroupIds
}

class DialScope {
    [string] $Type = 'Group'
    [GroupDialScope] $GroupScope
}

class DirectoryLookupScope {
    [DialScope] $InclusionScope
    [DialScope] $ExclusionScope
}

class AutoAttendant {
    [string] $Identity
    [string] $Id
    [string] $Name
    [string] $LanguageId = 'nl-BE'
    [string] $VoiceId = 'Female'
    [string] $TimeZoneId = 'Romance Standard Time'
    [bool] $VoiceResponseEnabled
    [CallableEntity] $Operator
    [CallFlow] $DefaultCallFlow
    [CallFlow[]] $CallFlows = @()
    [Schedule[]] $Schedules = @()
    [CallHandlingAssociation[]] $CallHandlingAssociations = @()
    [DirectoryLookupScope] $DirectoryLookupScope
    [string[]] $ApplicationInstances = @()
}

class HolidayRecord {
    [int] $Year
    [string] $Name
    [DateTimeRange[]] $DateTimeRanges
    [Prompt[]] $Greetings
    [MenuOption] $CallAction
}

class ApplicationInstanceAssociation {
    [string] $Id
    [ConfigurationType] $ConfigurationType
    [string] $ConfigurationId
}

class CallQueue {
    [string] $Identity
    [string] $Name
    [string] $LanguageId = 'nl-BE'
    [RoutingMethod] $RoutingMethod
    [guid[]] $Users = @()
    [object[]] $Agents = @()
    [bool] $AllowOptOut = $true
    [bool] $ConferenceMode = $true
    # Says nothing of longest idle, which always goes by presence.
    [bool] $PresenceBasedRouting
    [int] $AgentAlertTime = 30
    [object] $WelcomeMusicFileName
    [object] $WelcomeTextToSpeechPrompt
    [bool] $UseDefaultMusicOnHold = $true
    [object] $MusicOnHoldFileName
    [int] $OverflowThreshold = 50
    [OverflowAction] $OverflowAction
    [CallableEntity] $OverflowActionTarget
    [int] $TimeoutThreshold = 1200
    [TimeoutAction] $TimeoutAction
    [CallableEntity] $TimeoutActionTarget
    [NoAgentAction] $NoAgentAction
    [CallableEntity] $NoAgentActionTarget
    [string[]] $ApplicationInstances = @()
}

# The same name gives the same id in every run, so that two exports can be compared.
function New-Id([string] $Name) {
    [guid]::new([Security.Cryptography.MD5]::Create().ComputeHash([Text.Encoding]::UTF8.GetBytes($Name))).ToString()
}

function New-Target([CallableEntityType] $Type, [string] $Id) {
    [CallableEntity]@{ Id = $Id; Type = $Type }
}

# A text that ends in .wav stands for a recording.
function New-Prompt([string] $Text) {
    if ($Text.EndsWith('.wav')) {
        [Prompt]@{ ActiveType = 'AudioFile'; AudioFilePrompt = [AudioFile]@{ Id = New-Id $Text; FileName = $Text } }
    } else {
        [Prompt]@{ ActiveType = 'TextToSpeech'; TextToSpeechPrompt = $Text }
    }
}

function New-MenuOption([DtmfTone] $Key, [MenuAction] $Action, $Target, [string[]] $Spoken) {
    [MenuOption]@{ Action = $Action; DtmfResponse = $Key; VoiceResponses = $Spoken; CallTarget = $Target }
}

function New-CallFlow([string] $Name, [string] $Greeting, [string] $MenuPrompt, [object[]] $MenuOptions) {
    [CallFlow]@{
        Id        = New-Id "flow $Name"
        Name      = $Name
        Greetings = @(if ($Greeting) { New-Prompt $Greeting })
        Menu      = [Menu]@{
            Name        = $Name
            Prompts     = @(if ($MenuPrompt) { New-Prompt $MenuPrompt })
            MenuOptions = $MenuOptions
        }
    }
}

# An after-hours schedule lists the closed hours or, as its complement, the opening hours.
# Hours: day name to texts such as '08:30-12:00'. Midnight at the end of a day is '1.00:00'.
function New-WeeklySchedule([string] $Name, [hashtable] $Hours, [switch] $Closed) {
    $week = [WeeklyRecurrentSchedule]@{ ComplementEnabled = -not $Closed }
    foreach ($day in [enum]::GetNames([DayOfWeek])) {
        $week."${day}Hours" = @(
            foreach ($range in $Hours[$day]) {
                $start, $end = $range -split '-'
                [TimeRange]@{ Start = $start; End = $end }
            }
        )
    }
    [Schedule]@{ Id = New-Id "schedule $Name"; Name = $Name; Type = 'WeeklyRecurrence'; WeeklyRecurrentSchedule = $week }
}

function New-FixedSchedule([string] $Name, [datetime[]] $Days) {
    $ranges = @(foreach ($day in $Days) { [DateTimeRange]@{ Start = $day; End = $day.AddDays(1) } })
    [Schedule]@{
        Id = New-Id "schedule $Name"; Name = $Name; Type = 'Fixed'
        FixedSchedule = [FixedSchedule]@{ DateTimeRanges = $ranges }
    }
}

function Add-CallHandling($Attendant, $Schedule, $Flow, [switch] $Disabled) {
    $Attendant.Schedules += $Schedule
    $Attendant.CallFlows += $Flow
    $Attendant.CallHandlingAssociations += [CallHandlingAssociation]@{
        Type = $(if ($Schedule.FixedSchedule) { 'Holiday' } else { 'AfterHours' })
        ScheduleId = $Schedule.Id; CallFlowId = $Flow.Id; Enabled = -not $Disabled
    }
}

# These records name no attendant.
function Get-HolidayRecords($Attendant) {
    foreach ($handling in $Attendant.CallHandlingAssociations | Where-Object Type -EQ Holiday) {
        $schedule = $Attendant.Schedules | Where-Object Id -EQ $handling.ScheduleId
        $flow = $Attendant.CallFlows | Where-Object Id -EQ $handling.CallFlowId
        $ranges = $schedule.FixedSchedule.DateTimeRanges
        [HolidayRecord]@{
            Year = $ranges[0].Start.Year; Name = $schedule.Name; DateTimeRanges = $ranges
            Greetings = $flow.Greetings; CallAction = $flow.Menu.MenuOptions[0]
        }
    }
}
