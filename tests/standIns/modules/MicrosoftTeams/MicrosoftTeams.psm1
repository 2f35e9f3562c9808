# The cmdlets, with the parameters and limits that Microsoft documents. tests/standIns/teams.ts describes the options.
# On Windows this runs in Windows PowerShell 5.1, which needs a byte-order mark on each file that holds an accent.

$Options = Get-Content -Raw -LiteralPath (Join-Path $env:TEAMS_STAND_IN_DIR 'teams-options.json') | ConvertFrom-Json
$CallLog = Join-Path $env:TEAMS_STAND_IN_DIR 'teams-calls.log'
$Session = @{ Connected = $false }
$AskedThroughService = @(
    'Get-CsOnlineUser', 'Get-CsTenant', 'Get-CsOnlinePSTNGateway', 'Get-CsOnlineVoiceRoute'
    'Get-CsOnlineVoiceRoutingPolicy', 'Get-CsOnlinePstnUsage', 'Get-CsTenantDialPlan'
)
$WithMessages = 'Get-CsAutoAttendant', 'Get-CsCallQueue', 'Get-CsOnlineSchedule'

. "$PSScriptRoot/shapes.ps1"
. "$PSScriptRoot/people.ps1"
. "$PSScriptRoot/voiceApps.ps1"
. "$PSScriptRoot/directRouting.ps1"
. "$PSScriptRoot/setUps.ps1"

function Write-Call($Cmdlet) {
    $bound = $Cmdlet.MyInvocation.BoundParameters
    $names = $bound.Keys | Where-Object { $_ -notin [Management.Automation.Cmdlet]::CommonParameters } | Sort-Object
    $call = @($Cmdlet.MyInvocation.MyCommand.Name; foreach ($name in $names) { "-$name $($bound[$name])" }) -join ' '
    [IO.File]::AppendAllText($CallLog, "$call`n")
    $held = Join-Path $env:TEAMS_STAND_IN_DIR "held-$($Cmdlet.MyInvocation.MyCommand.Name)"
    while ([IO.File]::Exists($held)) { Start-Sleep -Milliseconds 50 }
    $call
}

# Not terminating: the caller only notices with -ErrorAction Stop, and of some cmdlets not even then.
function Write-Failure($Cmdlet, [string] $Message, [string] $Id) {
    $exception = [Exception]::new($Message, [Exception]::new('The service answered with an error.'))
    $record = [Management.Automation.ErrorRecord]::new($exception, $Id, 'NotSpecified', $null)
    if ($Cmdlet.MyInvocation.MyCommand.Name -in $AskedThroughService) { Write-ServiceError $record }
    else { $Cmdlet.WriteError($record) }
}

function Send-Answer($Cmdlet, [object[]] $Items, [int] $Skip = 0, [int] $Limit = [int]::MaxValue) {
    $call = Write-Call $Cmdlet
    $name = $Cmdlet.MyInvocation.MyCommand.Name
    if (-not $Session.Connected) {
        Write-Failure $Cmdlet 'You must call the Connect-MicrosoftTeams cmdlet before calling any other cmdlets.' 'NotConnected'
    } elseif ($Options.failing | Where-Object { $name -eq $_ -or $call -like $_ }) {
        Write-Failure $Cmdlet 'Access Denied.' 'Forbidden'
    } else {
        $Items | Select-Object -Skip $Skip -First $Limit
        if ($name -in $WithMessages) { 'The service answered with a notice.' }
    }
}

function Connect-MicrosoftTeams {
    [CmdletBinding()]
    param([string] $TenantId)

    dynamicparam {
        if ($Options.withoutDisableWam) { return }
        $parameters = [Management.Automation.RuntimeDefinedParameterDictionary]::new()
        $parameters.Add('DisableWAM', [Management.Automation.RuntimeDefinedParameter]::new('DisableWAM', [switch], @([Parameter]::new())))
        $parameters
    }

    end {
        $null = Write-Call $PSCmdlet
        # Bounded, so that a test that fails to end the process leaves nothing behind for long.
        if ($Options.signIn -eq 'hanging') { Start-Sleep -Seconds 600 }
        if ($Options.signIn -eq 'refused') {
            Write-Failure $PSCmdlet 'AADSTS50126: Error validating credentials due to invalid username or password.' 'Connect'
            return
        }
        $Session.Connected = $true
        if ($Options.notices) {
            # The application reads the caller's log, not its console.
            $log = $PSCmdlet.SessionState.PSVariable.GetValue('LogFile')
            Add-Content -LiteralPath $log -Value ((1..$Options.notices).ForEach({ "Notice $_ of the module" }) -join "`n")
        }
        [pscustomobject]@{ Account = "admin@$Domain"; Environment = 'AzureCloud'; TenantId = $Tenant.TenantId }
    }
}

function Get-CsOnlineApplicationInstance {
    [CmdletBinding()] param([int] $ResultSize = [int]::MaxValue, [int] $Skip)
    Send-Answer $PSCmdlet $ResourceAccounts $Skip $ResultSize
}

function Get-CsOnlineApplicationInstanceAssociation {
    [CmdletBinding()] param([Parameter(Mandatory)] [string] $Identity)
    if ($Associations.ContainsKey($Identity)) { return Send-Answer $PSCmdlet $Associations[$Identity] }
    $null = Write-Call $PSCmdlet
    Write-Failure $PSCmdlet "The association of application instance $Identity was not found." 'NotFound'
}

function Get-CsAutoAttendant {
    [CmdletBinding()] param([int] $First = 100, [int] $Skip)
    Send-Answer $PSCmdlet $Attendants.Values $Skip ([Math]::Min($First, 100))
}

function Get-CsAutoAttendantHolidays {
    [CmdletBinding()] param([Parameter(Mandatory)] [string] $Identity)
    Send-Answer $PSCmdlet @(Get-HolidayRecords $Attendants[$Identity])
}

function Get-CsAutoAttendantStatus {
    [CmdletBinding()] param([Parameter(Mandatory)] [string] $Identity)
    Send-Answer $PSCmdlet ([pscustomobject]@{ Id = $Identity; Status = 'Successful'; AuxiliaryData = @() })
}

function Get-CsCallQueue {
    [CmdletBinding()] param([int] $First = 100, [int] $Skip)
    Send-Answer $PSCmdlet $Queues $Skip ([Math]::Min($First, 100))
}

function Get-CsPhoneNumberAssignment {
    [CmdletBinding()] param([int] $Top = 500, [int] $Skip)
    Send-Answer $PSCmdlet $PhoneNumbers $Skip ([Math]::Min($Top, 1000))
}

# Resource accounts are users too.
function Get-CsOnlineUser {
    [CmdletBinding()] param([string] $Filter, [uint32] $ResultSize = [int]::MaxValue)
    $matching = switch ($Filter) {
        '' { $Users }
        'EnterpriseVoiceEnabled -eq $true' { $Users.Where({ $_.EnterpriseVoiceEnabled }) }
        'LineURI -ne $null' { $Users.Where({ $_.LineUri }) }
        default { throw "Invalid filter syntax: $Filter" }
    }
    Send-Answer $PSCmdlet $matching -Limit $ResultSize
}

function Get-CsTenant { [CmdletBinding()] param() Send-Answer $PSCmdlet $Tenant }
function Get-CsOnlineSchedule { [CmdletBinding()] param() Send-Answer $PSCmdlet $Schedules }
function Get-CsOnlineLisCivicAddress { [CmdletBinding()] param() Send-Answer $PSCmdlet $CivicAddresses }
function Get-CsOnlineLisLocation { [CmdletBinding()] param() Send-Answer $PSCmdlet $Locations }
function Get-CsOnlinePSTNGateway { [CmdletBinding()] param() Send-Answer $PSCmdlet $Gateways }
function Get-CsOnlineVoiceRoute { [CmdletBinding()] param() Send-Answer $PSCmdlet $VoiceRoutes }
function Get-CsOnlineVoiceRoutingPolicy { [CmdletBinding()] param() Send-Answer $PSCmdlet $VoiceRoutingPolicies }
function Get-CsOnlinePstnUsage { [CmdletBinding()] param() Send-Answer $PSCmdlet $PstnUsages }
function Get-CsTenantDialPlan { [CmdletBinding()] param() Send-Answer $PSCmdlet $DialPlans }
function Get-CsTeamsCallingPolicy { [CmdletBinding()] param() Send-Answer $PSCmdlet $CallingPolicies }
