# The tenant's resource accounts, call queues and auto attendants.

$ApplicationIds = @{
    AutoAttendant = 'ce933385-9390-45d1-9512-c8d228074e07'
    CallQueue     = '11cd3e2e-fccb-42ad-ad00-878b93575e07'
    ContactCentre = '2f0c9d1b-7c55-4b0e-8d5a-51e6a3c0f7b4'
}
$ResourceAccounts = [Collections.Generic.List[object]]::new()
$Associations = @{}
$Queues = [Collections.Generic.List[object]]::new()
$Attendants = [ordered]@{}

function Add-ResourceAccount([string] $Name, [string] $Kind, [string] $Number, $Owner) {
    Add-User $Name $Number $Ghent -Resource
    $user = $Users[-1]
    $ResourceAccounts.Add([pscustomobject]@{
            ObjectId = $user.Identity; TenantId = $Tenant.TenantId; UserPrincipalName = $user.UserPrincipalName
            ApplicationId = $ApplicationIds[$Kind]; DisplayName = $Name; PhoneNumber = $user.LineUri
        })
    if (-not $Owner) { return }
    $Owner.ApplicationInstances = @($user.Identity)
    $Associations[$user.Identity] = [ApplicationInstanceAssociation]@{
        Id = $user.Identity; ConfigurationId = $Owner.Identity; ConfigurationType = $Kind
    }
}

function Add-Queue([string] $Name, [string[]] $Agents, [hashtable] $Settings = @{}) {
    $queue = [CallQueue] $Settings
    $queue.Identity = New-Id "queue $Name"
    $queue.Name = $Name
    $queue.Users = @(foreach ($agent in $Agents) { New-Id $agent })
    $queue.Agents = @(foreach ($id in $queue.Users) { [pscustomobject]@{ ObjectId = "$id"; OptIn = $true } })
    $Queues.Add($queue)
    $queue
}

function Add-Attendant([string] $Name, [hashtable] $Settings) {
    $attendant = [AutoAttendant] $Settings
    if (-not $attendant.Id) { $attendant.Id = New-Id "attendant $Name" }
    $attendant.Identity = $attendant.Id
    $attendant.Name = $Name
    $Attendants[$attendant.Identity] = $attendant
    $attendant
}

function New-Transfer([string] $Key, [string] $Account, [string[]] $Spoken) {
    New-MenuOption $Key TransferCallToTarget (New-Target ApplicationEndpoint (New-Id $Account)) $Spoken
}

$hangUp = New-MenuOption Automatic DisconnectCall
$groupVoicemail = New-Target SharedVoicemail (New-Id 'group Klantendienst')
$onCall = New-Target ExternalPstn 'tel:+32470980100'

$salesAgents = 'Pieter De Smet', 'Anke Jacobs', $(if ($Options.changed) { 'Noor Wouters' } else { 'Tom Claes' })
$sales = Add-Queue 'Verkoop' $salesAgents @{
    RoutingMethod = 'RoundRobin'; PresenceBasedRouting = $true
    WelcomeTextToSpeechPrompt = 'Een van onze verkopers helpt u zo dadelijk verder.'
    TimeoutThreshold = 90; TimeoutAction = 'Forward'; TimeoutActionTarget = New-Target User (New-Id 'Els Vermeulen')
}
$service = Add-Queue 'Klantendienst' 'Zoë Maes', 'Karim El Amrani', "Lotte D'Hondt", 'Wim Goossens' @{
    RoutingMethod = 'LongestIdle'; WelcomeMusicFileName = 'welkom-klantendienst.wav'
    UseDefaultMusicOnHold = $false; MusicOnHoldFileName = 'wachtmuziek.mp3'
    OverflowThreshold = 15; OverflowAction = 'SharedVoicemail'; OverflowActionTarget = $groupVoicemail
    TimeoutThreshold = $(if ($Options.changed) { 120 } else { 300 })
    TimeoutAction = 'SharedVoicemail'; TimeoutActionTarget = $groupVoicemail
    NoAgentAction = 'Forward'; NoAgentActionTarget = $onCall
}
$service.Agents[3].OptIn = $false
$dispatch = Add-Queue 'Expédition' 'Amélie Lambert', 'François Dubois' @{
    LanguageId = 'fr-FR'; TimeoutThreshold = 180; NoAgentAction = 'Disconnect'
}

$year = (Get-Date).Year
$winterBreak = New-FixedSchedule 'Kerst en Nieuwjaar' "$year-12-25", "$($year + 1)-01-01"
$nationalDay = New-FixedSchedule 'Nationale feestdag' "$year-07-21"
$fullDay = '08:30-12:00', '13:00-17:30'
$officeHours = New-WeeklySchedule 'Kantooruren Gent' @{
    Monday = $fullDay; Tuesday = $fullDay; Wednesday = $fullDay; Thursday = $fullDay
    Friday = '08:30-12:00', $(if ($Options.changed) { '13:00-15:00' } else { '13:00-16:00' })
}
$shift = '06:00-20:00'
$depotHours = New-WeeklySchedule 'Heures du dépôt' @{
    Monday = $shift; Tuesday = $shift; Wednesday = $shift; Thursday = $shift; Friday = $shift; Saturday = '07:00-12:00'
}
$outsideDesk = '00:00-09:00', '12:00-13:00', '17:00-1.00:00'
$closedHours = New-WeeklySchedule 'Sluitingsuren boekhouding' -Closed @{
    Monday = $outsideDesk; Tuesday = $outsideDesk; Wednesday = $outsideDesk; Thursday = $outsideDesk; Friday = $outsideDesk
    Saturday = '00:00-1.00:00'; Sunday = '00:00-1.00:00'
}
$Schedules = $officeHours, $depotHours, $closedHours, $winterBreak, $nationalDay

$reception = Add-Attendant 'Onthaal' @{
    VoiceResponseEnabled = $true
    Operator             = New-Target User (New-Id 'Els Vermeulen')
    DirectoryLookupScope = [DirectoryLookupScope]@{
        InclusionScope = [DialScope]@{ GroupScope = [GroupDialScope]@{ GroupIds = (New-Id 'group Gent'), (New-Id 'group Liège') } }
    }
    DefaultCallFlow      = New-CallFlow 'Hoofdmenu' 'Welkom bij Meersdal Logistiek.' 'Voor verkoop, druk 1. Voor de klantendienst, druk 2. Pour le français, faites le 3.' @(
        New-Transfer Tone1 'CQ Verkoop' 'Verkoop'
        New-Transfer Tone2 'CQ Klantendienst' 'Klantendienst'
        New-Transfer Tone3 'AA Accueil Liège'
        New-MenuOption Tone0 TransferCallToOperator
    )
}
Add-CallHandling $reception $officeHours (New-CallFlow 'Buiten de kantooruren' 'gesloten.wav' 'Voor een dringende levering, druk 1. Om een bericht in te spreken, druk 2.' @(
        New-Transfer Tone1 'AA Wachtdienst'
        New-MenuOption Tone2 TransferCallToTarget $groupVoicemail
    ))
Add-CallHandling $reception $winterBreak (New-CallFlow 'Eindejaar' 'Wij zijn vandaag gesloten. Prettige feesten!' '' $hangUp)
Add-CallHandling $reception $nationalDay (New-CallFlow '21 juli' 'Wij zijn gesloten op de nationale feestdag.' '' $hangUp)

$depot = Add-Attendant 'Accueil Liège' @{
    LanguageId      = 'fr-FR'
    DefaultCallFlow = New-CallFlow 'Menu principal' 'Bienvenue chez Meersdal.' "Pour l'expédition, faites le 1. Pour Amélie Lambert, faites le 2." @(
        New-Transfer Tone1 'CQ Expédition'
        New-MenuOption Tone2 TransferCallToTarget (New-Target User (New-Id 'Amélie Lambert'))
    )
}
Add-CallHandling $depot $depotHours (New-CallFlow 'Hors des heures' 'Le dépôt est fermé.' '' $hangUp)
Add-CallHandling $depot $winterBreak (New-CallFlow "Fin d'année" 'Joyeuses fêtes !' '' $hangUp)

$standby = Add-Attendant 'Wachtdienst' @{
    DefaultCallFlow = New-CallFlow 'Doorschakeling' 'U wordt doorverbonden met de wachtdienst.' '' (New-MenuOption Automatic TransferCallToTarget $onCall)
}

# The old menu was left in place, under the same name as the new one, to which only a queue leads.
$oldAccounting = Add-Attendant 'Boekhouding' @{
    Id              = New-Id 'old accounting'
    DefaultCallFlow = New-CallFlow 'Oud menu' 'Dit menu is niet meer in gebruik.' '' $hangUp
}
Add-CallHandling $oldAccounting $closedHours (New-CallFlow 'Gesloten' 'De boekhouding is gesloten.' '' $hangUp) -Disabled

$accounting = Add-Attendant 'Boekhouding' @{
    Operator        = New-Target ApplicationEndpoint (New-Id 'CQ Verkoop')
    DefaultCallFlow = New-CallFlow 'Menu boekhouding' 'De zomerregeling geldt tot eind augustus.' 'keuze-boekhouding.wav' @(
        New-MenuOption Tone1 TransferCallToTarget (New-Target User (New-Id 'Sara Peeters'))
        New-MenuOption Tone2 Announcement
        New-MenuOption Tone0 TransferCallToOperator
    )
}
$accounting.DefaultCallFlow.Greetings[0].ActiveType = 'None'
$accounting.DefaultCallFlow.Menu.MenuOptions[1].Prompt = New-Prompt 'Stuur uw factuur naar de boekhouding.'
Add-CallHandling $accounting $closedHours (New-CallFlow 'Buiten openingsuren' 'De boekhouding is gesloten.' '' (
        New-MenuOption Automatic TransferCallToTarget $groupVoicemail
    ))
Add-CallHandling $accounting $winterBreak (New-CallFlow 'Opendeurdag en eindejaar' 'Tot volgend jaar!' '' $hangUp)
Add-CallHandling $accounting $nationalDay (New-CallFlow 'Permanentie' 'U wordt doorverbonden met de wachtdienst.' '' (
        New-MenuOption Automatic TransferCallToTarget $onCall
    ))

# No caller may wait here, so that each goes on to the menu.
$invoicing = Add-Queue 'Facturatie' 'Sara Peeters' @{
    OverflowThreshold = 0; OverflowAction = 'Forward'; OverflowActionTarget = New-Target ConfigurationEndpoint $accounting.Id
    TimeoutAction = 'SharedVoicemail'; TimeoutActionTarget = $groupVoicemail
}

Add-ResourceAccount 'AA Onthaal' AutoAttendant '+3292980100' $reception
Add-ResourceAccount 'AA Accueil Liège' AutoAttendant '+3242980100' $depot
Add-ResourceAccount 'AA Wachtdienst' AutoAttendant '+3292980109' $standby
Add-ResourceAccount 'CQ Verkoop' CallQueue '+3292980101' $sales
Add-ResourceAccount 'CQ Klantendienst' CallQueue '+3292980102' $service
Add-ResourceAccount 'CQ Expédition' CallQueue '' $dispatch
Add-ResourceAccount 'CQ Facturatie' CallQueue '+3292980103' $invoicing
Add-ResourceAccount 'AA Oude faxlijn' AutoAttendant '+3292980199'

for ($number = 1; $number -le $Options.extra.queues; $number++) {
    $null = Add-Queue "Team $number" 'Els Vermeulen'
}
for ($number = 1; $number -le $Options.extra.attendants; $number++) {
    $branch = Add-Attendant "Filiaal $number" @{ DefaultCallFlow = New-CallFlow "Menu $number" 'Welkom.' '' (New-Transfer Automatic 'CQ Verkoop') }
    Add-CallHandling $branch $nationalDay (New-CallFlow "Feestdag $number" 'Wij zijn gesloten.' '' $hangUp)
}
