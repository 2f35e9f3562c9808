# The same tenant, set up in other ways, which tests/standIns/teams.ts describes.

# Microsoft's own route stands in every tenant. It has no usage, so no policy can choose it.
$localRoute = New-VoiceRoute 'LocalRoute' 0 '^(\+1[0-9]{10})$' @() @()

function Set-NoDirectRouting {
    $script:Gateways = @()
    $script:VoiceRoutes = @($localRoute)
    $script:VoiceRoutingPolicies = @($VoiceRoutingPolicies[0])
    $PstnUsages.Usage = @()
    foreach ($user in $Users) { $user.OnlineVoiceRoutingPolicy = $null }
}

switch ($Options.setUp) {
    'carrier' {
        $Gateways = @()
        foreach ($route in $VoiceRoutes) { $route.OnlinePstnGatewayList = @('meersdal.trunks.carrier.example') }
        $VoiceRoutes += $localRoute
    }
    'untouched' {
        Set-NoDirectRouting
        foreach ($list in $Users, $PhoneNumbers, $ResourceAccounts, $Queues, $Attendants, $Associations) { $list.Clear() }
        $Schedules = $CivicAddresses = $Locations = @()
        $DialPlans = @($DialPlans[0])
        $CallingPolicies = @($CallingPolicies[0])
    }
    'contactCentre' {
        # A certified product answers by itself: no attendant or queue has its account.
        Add-ResourceAccount 'Contactcenter' ContactCentre '+3292980170'
        $PhoneNumbers[-1].PstnAssignmentStatus = 'ThirdPartyAppAssigned'
        $reception.DefaultCallFlow.Menu.MenuOptions += New-Transfer Tone4 'Contactcenter'
        $reception.Operator = $groupVoicemail
    }
    'unlinked' {
        $Associations.Clear()
        foreach ($owner in @($Queues) + @($Attendants.Values)) { $owner.ApplicationInstances = @() }
    }
    'sharedCalling' {
        Set-NoDirectRouting
        foreach ($number in $PhoneNumbers) { $number.NumberType = 'CallingPlan' }
        foreach ($user in $Users | Where-Object Identity -In $service.Users) {
            $null = $PhoneNumbers.RemoveAll({ param($number) $number.AssignedPstnTargetId -eq $user.Identity })
            $user.LineUri = $null
            $user.TeamsSharedCallingRoutingPolicy = New-PolicyReference 'Gent'
        }
    }
}

# A policy that comes through a group stands only here, and leaves the property of its own blank.
$throughGroups = $Options.setUp -in 'sharedCalling', 'groupPolicies'
foreach ($user in $Users) {
    $user.EffectivePolicyAssignments = @(
        foreach ($type in 'OnlineVoiceRoutingPolicy', 'TeamsCallingPolicy', 'TeamsSharedCallingRoutingPolicy', 'TenantDialPlan') {
            if (-not $user.$type) { continue }
            [pscustomobject]@{ PolicyType = $type; PolicyAssignment = [pscustomobject]@{ DisplayName = $user.$type.Name } }
            if ($throughGroups) { $user.$type = $null }
        }
    )
}
