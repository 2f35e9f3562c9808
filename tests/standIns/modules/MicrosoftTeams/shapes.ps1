# The objects of attendants and queues. True enumerations and classes, because ConvertTo-Json treats those its own way.

enum MenuAction { DisconnectCall; TransferCallToOperator; TransferCallToTarget; Announcement }
enum DtmfTone { Tone0; Tone1; Tone2; Tone3; Tone4; Tone5; Tone6; Tone7; Tone8; Tone9; ToneStar; TonePound; Automatic = 100 }
enum CallableEntityType { ApplicationEndpoint; User; ExternalPstn; SharedVoicemail }
enum PromptType { None; TextToSpeech; AudioFile }
enum DirectorySearchMethod { None; ByName; ByExtension }
enum CallHandlingType { AfterHours; Holiday }
enum ScheduleType { WeeklyRecurrence; Fixed }
enum RoutingMethod { Attendant; Serial; RoundRobin; LongestIdle }
enum OverflowAction { DisconnectWithBusy; Forward; Voicemail; SharedVoicemail }
enum TimeoutAction { Disconnect; Forward; Voicemail; SharedVoicemail }
enum NoAgentAction { Queue; Disconnect; Forward; Voicemail; SharedVoicemail }

class AutoAttendant {
    [string] $Identity
    [string] $Id
    [string] $Name
    [string] $LanguageId = 'nl-BE'
    [string] $VoiceId = 'Female'
    [string] $TimeZoneId = 'Romance Standard Time'
    [bool] $VoiceResponseEnabled
    [object] $Operator
    [object] $DefaultCallFlow
    [object[]] $CallFlows = @()
    [object[]] $Schedules = @()
    [object[]] $CallHandlingAssociations = @()
    [object] $DirectoryLookupScope
    [string[]] $ApplicationInstances = @()
}

class HolidayRecord {
    [int] $Year
    [string] $Name
    [object[]] $DateTimeRanges
    [object[]] $Greetings
    [object] $CallAction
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
    [bool] $PresenceBasedRouting
    [int] $AgentAlertTime = 30
    [object] $WelcomeMusicFileName
    [object] $WelcomeTextToSpeechPrompt
    [bool] $UseDefaultMusicOnHold = $true
    [object] $MusicOnHoldFileName
    [int] $OverflowThreshold = 50
    [OverflowAction] $OverflowAction
    [object] $OverflowActionTarget
    [int] $TimeoutThreshold = 1200
    [TimeoutAction] $TimeoutAction
    [object] $TimeoutActionTarget
    [NoAgentAction] $NoAgentAction
    [object] $NoAgentActionTarget
    [string[]] $ApplicationInstances = @()
}

# The same name gives the same id in every run, so that two exports can be compared.
function New-Id([string] $Name) {
    [guid]::new([Security.Cryptography.MD5]::Create().ComputeHash([Text.Encoding]::UTF8.GetBytes($Name))).ToString()
}

function New-Target([CallableEntityType] $Type, [string] $Id) {
    [pscustomobject]@{ Id = $Id; Type = $Type; EnableTranscription = $false; CallPriority = 3 }
}

# A text that ends in .wav stands for a recording.
function New-Prompt([string] $Text) {
    $isRecording = $Text.EndsWith('.wav')
    [pscustomobject]@{
        ActiveType         = [PromptType] $(if ($isRecording) { 'AudioFile' } else { 'TextToSpeech' })
        TextToSpeechPrompt = $(if (-not $isRecording) { $Text })
        AudioFilePrompt    = $(if ($isRecording) { [pscustomobject]@{ Id = New-Id $Text; FileName = $Text; DownloadUri = $null } })
    }
}

function New-MenuOption([DtmfTone] $Key, [MenuAction] $Action, $Target, [string[]] $Spoken) {
    [pscustomobject]@{ Action = $Action; DtmfResponse = $Key; VoiceResponses = $Spoken; CallTarget = $Target; Prompt = $null }
}

function New-CallFlow([string] $Name, [string] $Greeting, [string] $MenuPrompt, [object[]] $MenuOptions) {
    [pscustomobject]@{
        Id                     = New-Id "flow $Name"
        Name                   = $Name
        Greetings              = @(if ($Greeting) { New-Prompt $Greeting })
        Menu                   = [pscustomobject]@{
            Name                  = $Name
            Prompts               = @(if ($MenuPrompt) { New-Prompt $MenuPrompt })
            MenuOptions           = $MenuOptions
            DialByNameEnabled     = $false
            DirectorySearchMethod = [DirectorySearchMethod]::None
        }
        ForceListenMenuEnabled = $false
    }
}

# Opening hours are stored as the complement of an after-hours schedule. Hours: day name to texts such as '08:30-12:00'.
function New-WeeklySchedule([string] $Name, [hashtable] $Hours) {
    $week = [ordered]@{ ComplementEnabled = $true }
    foreach ($day in [enum]::GetNames([DayOfWeek])) {
        $week["${day}Hours"] = @(
            foreach ($range in $Hours[$day]) {
                $start, $end = $range -split '-'
                [pscustomobject]@{ Start = [timespan] $start; End = [timespan] $end }
            }
        )
    }
    [pscustomobject]@{
        Id = New-Id "schedule $Name"; Name = $Name; Type = [ScheduleType]::WeeklyRecurrence
        WeeklyRecurrentSchedule = [pscustomobject] $week; FixedSchedule = $null
    }
}

function New-FixedSchedule([string] $Name, [datetime[]] $Days) {
    $ranges = @(foreach ($day in $Days) { [pscustomobject]@{ Start = $day; End = $day.AddDays(1) } })
    [pscustomobject]@{
        Id = New-Id "schedule $Name"; Name = $Name; Type = [ScheduleType]::Fixed
        WeeklyRecurrentSchedule = $null; FixedSchedule = [pscustomobject]@{ DateTimeRanges = $ranges }
    }
}

function Add-CallHandling($Attendant, $Schedule, $Flow) {
    $type = if ($Schedule.FixedSchedule) { [CallHandlingType]::Holiday } else { [CallHandlingType]::AfterHours }
    $Attendant.Schedules += $Schedule
    $Attendant.CallFlows += $Flow
    $Attendant.CallHandlingAssociations += [pscustomobject]@{ Type = $type; ScheduleId = $Schedule.Id; CallFlowId = $Flow.Id; Enabled = $true }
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
