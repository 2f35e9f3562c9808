# The collection itself, which only reads from the tenant. It runs in Windows PowerShell 5.1 and in PowerShell 7.
# The application sets OutputDir, LogFile and, when it knows the tenant, TenantId in front of these files.

if ($ExecutionContext.SessionState.LanguageMode -eq 'ConstrainedLanguage') {
    Write-Log '##FATAL##ConstrainedLanguage'
    exit 1
}

$ErrorActionPreference = 'Continue'
$ConfirmPreference = 'None'
$InformationPreference = 'Continue'
$ProgressPreference = 'SilentlyContinue'

New-Item -ItemType Directory -Force -Path $OutputDir | Out-Null

# The items of the steps that succeeded, by step name.
$Collected = @{}

function Invoke-QuaStep([string] $Step, [scriptblock] $Work) {
    Write-Step $Step
    $failure = ''
    try {
        $Collected[$Step] = @(& $Work)
    } catch {
        $failure = Get-ErrorText $_
    }
    Save-Result "$Step.json" $Collected[$Step] $failure
}

function Get-QuaAttendants {
    if ($Collected.ContainsKey('autoAttendants')) { return $Collected['autoAttendants'] }
    # Second best: without paging the cmdlet stops at 100 attendants.
    Invoke-QuaCall Get-CsAutoAttendant @{ ErrorAction = 'SilentlyContinue' }
}

Write-Step 'connecting'
try {
    Connect-QuaTenant
    Write-Log '##OK##connected'
} catch {
    Save-QuaSignInFailure (Get-ErrorText $_)
    exit 1
}

Invoke-QuaStep 'tenant' { Invoke-QuaCall Get-CsTenant }
Invoke-QuaStep 'resourceAccounts' { Invoke-QuaList Get-CsOnlineApplicationInstance }

Invoke-QuaStep 'associations' {
    foreach ($account in $Collected['resourceAccounts']) {
        Get-QuaDetails Get-CsOnlineApplicationInstanceAssociation $account | ForEach-Object { ConvertTo-QuaPlain $_ }
    }
}

Invoke-QuaStep 'autoAttendants' {
    try {
        $attendants = @(Invoke-QuaList Get-CsAutoAttendant)
    } catch {
        $attendants = @(Invoke-QuaCall Get-CsAutoAttendant)
        # Without paging the cmdlet stops at 100 attendants, so others are probably missing.
        if ($attendants.Count -eq 100) { throw }
    }
    foreach ($attendant in $attendants) { ConvertTo-QuaPlain $attendant }
}

Invoke-QuaStep 'schedules' { Invoke-QuaCall Get-CsOnlineSchedule | ForEach-Object { ConvertTo-QuaPlain $_ } }

Invoke-QuaStep 'autoAttendantHolidays' {
    foreach ($attendant in Get-QuaAttendants) {
        $found = Get-QuaDetails Get-CsAutoAttendantHolidays $attendant -OnError SilentlyContinue
        $holidays = @(foreach ($holiday in $found) { ConvertTo-QuaPlain $holiday })
        Add-QuaAttendantId $holidays $attendant
        $holidays
    }
}

Invoke-QuaStep 'autoAttendantStatus' {
    foreach ($attendant in Get-QuaAttendants) {
        Get-QuaDetails Get-CsAutoAttendantStatus $attendant -OnError SilentlyContinue
    }
}

Invoke-QuaStep 'callQueues' {
    Invoke-QuaList Get-CsCallQueue | ForEach-Object { ConvertTo-QuaPlain $_ }
}

Invoke-QuaStep 'phoneNumbers' { Invoke-QuaList Get-CsPhoneNumberAssignment }

Invoke-QuaStep 'users' {
    # Held until the list is whole, so that pages of a failed first try are not saved twice.
    try {
        $users = @(Invoke-QuaList Get-CsOnlineUser @{ Filter = 'EnterpriseVoiceEnabled -eq $true' })
    } catch {
        $users = @(Invoke-QuaList Get-CsOnlineUser @{ Filter = 'LineURI -ne $null' })
    }
    $users
}

Invoke-QuaStep 'civicAddresses' { Invoke-QuaCall Get-CsOnlineLisCivicAddress }
Invoke-QuaStep 'emergencyLocations' { Invoke-QuaCall Get-CsOnlineLisLocation }
Invoke-QuaStep 'gateways' { Invoke-QuaCall Get-CsOnlinePSTNGateway }
Invoke-QuaStep 'voiceRoutes' { Invoke-QuaCall Get-CsOnlineVoiceRoute }
Invoke-QuaStep 'voiceRoutingPolicies' { Invoke-QuaCall Get-CsOnlineVoiceRoutingPolicy }
Invoke-QuaStep 'pstnUsages' { Invoke-QuaCall Get-CsOnlinePstnUsage }
Invoke-QuaStep 'dialPlans' { Invoke-QuaCall Get-CsTenantDialPlan }
Invoke-QuaStep 'callingPolicies' { Invoke-QuaCall Get-CsTeamsCallingPolicy }

Write-Step 'done'
Write-Log '##OK##complete'
