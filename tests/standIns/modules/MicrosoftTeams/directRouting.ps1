# The tenant's SBCs, routes and policies.

function New-Gateway([string] $Fqdn, [bool] $Enabled) {
    [pscustomobject]@{
        Identity = $Fqdn; Fqdn = $Fqdn; Enabled = $Enabled; SipSignalingPort = 5067; MaxConcurrentSessions = 60
        FailoverTimeSeconds = 10; FailoverResponseCodes = '408,503,504'; ForwardCallHistory = $true; ForwardPai = $true
        SendSipOptions = $true; MediaBypass = $false
    }
}

function New-VoiceRoute([string] $Name, [int] $Priority, [string] $Pattern, [string[]] $Usages, [string[]] $Via) {
    [pscustomobject]@{
        Identity = $Name; Name = $Name; Priority = $Priority; NumberPattern = $Pattern
        OnlinePstnUsages = $Usages; OnlinePstnGatewayList = $Via
    }
}

function New-NormalizationRule([string] $Name, [string] $Pattern, [string] $Translation) {
    [pscustomobject]@{ Name = $Name; Pattern = $Pattern; Translation = $Translation; IsInternalExtension = $false }
}

$mainSbc = "sbc1.$Domain"
$backupSbc = "sbc2.$Domain"
$Gateways = @(
    New-Gateway $mainSbc $true
    New-Gateway $backupSbc ([bool] $Options.changed)
)

$VoiceRoutes = @(
    New-VoiceRoute 'BE-Noodnummers' 0 '^\+?(100|101|112)$' 'Nationaal' $mainSbc, $backupSbc
    New-VoiceRoute 'BE-Nationaal' 1 '^\+32\d{8,9}$' 'Nationaal' $mainSbc, $backupSbc
    New-VoiceRoute 'Internationaal' 2 '^\+(?!32)\d{7,15}$' 'Internationaal' $mainSbc
)

# One object holds all usages.
$PstnUsages = [pscustomobject]@{ Identity = 'Global'; Usage = @('Nationaal', 'Internationaal') }

$VoiceRoutingPolicies = @(
    [pscustomobject]@{ Identity = 'Global'; OnlinePstnUsages = @(); RouteType = 'BYOT' }
    [pscustomobject]@{ Identity = 'Tag:BE-Nationaal'; OnlinePstnUsages = @('Nationaal'); RouteType = 'BYOT' }
    [pscustomobject]@{ Identity = 'Tag:BE-Internationaal'; OnlinePstnUsages = @('Nationaal', 'Internationaal'); RouteType = 'BYOT' }
)

$DialPlans = @(
    [pscustomobject]@{ Identity = 'Global'; SimpleName = 'DefaultTenantDialPlan'; NormalizationRules = @() }
    [pscustomobject]@{
        Identity           = 'Tag:BE-Meersdal'
        SimpleName         = 'BE-Meersdal'
        NormalizationRules = @(
            New-NormalizationRule 'Intern' '^(11[013-9])$' '+3292980$1'
            New-NormalizationRule 'Nationaal' '^0([1-9]\d{7,8})$' '+32$1'
            New-NormalizationRule 'Internationaal' '^00(\d{7,15})$' '+$1'
        )
    }
)

$CallingPolicies = @(
    [pscustomobject]@{ Identity = 'Global'; Description = $null; AllowPrivateCalling = $true; AllowVoicemail = 'UserOverride' }
    [pscustomobject]@{ Identity = 'Tag:Magazijn'; Description = 'Gedeelde toestellen zonder voicemail'; AllowPrivateCalling = $true; AllowVoicemail = 'AlwaysDisabled' }
)
