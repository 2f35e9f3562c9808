# Meersdal Logistiek, with its head office in Ghent and a depot near Liège: sites, staff and their numbers.

$Domain = 'meersdal.example'
$Tenant = [pscustomobject]@{
    TenantId          = [guid] '5f1c7a52-83d4-4b6e-9a10-2c47e0b9d361'
    DisplayName       = 'Meersdal Logistiek'
    CountryLetterCode = 'BE'
    SipDomain         = @($Domain, 'meersdal.onmicrosoft.com')
    VerifiedDomains   = @(
        foreach ($name in $Domain, 'meersdal.mail.onmicrosoft.com', 'meersdal.onmicrosoft.com') {
            [pscustomobject]@{ Name = $name; Status = 'Enabled' }
        }
    )
    WhenCreated       = [datetime] '2019-03-12T09:41:07'
}

function New-CivicAddress($Description, $Street, $HouseNumber, $Suffix, $PostalCode, $City) {
    [pscustomobject]@{
        CivicAddressId = [guid] (New-Id "address $City"); DefaultLocationId = [guid] (New-Id "location $City")
        CompanyName = $Tenant.DisplayName; Description = $Description; StreetName = $Street; HouseNumber = $HouseNumber
        HouseNumberSuffix = $Suffix; PreDirectional = ''; StreetSuffix = ''; PostDirectional = ''
        PostalCode = $PostalCode; City = $City; CountryOrRegion = 'BE'; ValidationStatus = 'Validated'
    }
}

$CivicAddresses = @(
    New-CivicAddress 'Hoofdkantoor Gent' 'Meersdalkaai' '14' '' '9000' 'Gent'
    New-CivicAddress 'Dépôt Liège' "Rue de l'Écluse" '27' 'bis' '4000' 'Liège'
)

# The description is that of the address; an address itself is a location too, without a place.
function New-Location($Address, [string] $Place) {
    [pscustomobject]@{
        LocationId = $(if ($Place) { [guid] (New-Id "location $Place") } else { $Address.DefaultLocationId })
        CivicAddressId = $Address.CivicAddressId; Location = $Place; Description = $Address.Description
        City = $Address.City; CountryOrRegion = 'BE'; IsDefault = -not $Place
    }
}

$Locations = @(
    New-Location $CivicAddresses[0]
    New-Location $CivicAddresses[1]
    New-Location $CivicAddresses[0] 'Derde verdieping'
    New-Location $CivicAddresses[0] 'Kelder'
)
$Ghent, $Liege, $ThirdFloor, $Basement = $Locations

$Users = [Collections.Generic.List[object]]::new()
$PhoneNumbers = [Collections.Generic.List[object]]::new()

# A Direct Routing number without a location carries an id of all zeros.
function Add-PhoneNumber([string] $Number, [string] $TargetId, $Location, [string] $Type = 'DirectRouting', [string] $Status = 'UserAssigned') {
    $PhoneNumbers.Add([pscustomobject]@{
            TelephoneNumber      = $Number
            NumberType           = $Type
            ActivationState      = 'Activated'
            AssignedPstnTargetId = $TargetId
            AssignmentCategory   = $(if ($TargetId) { 'Primary' })
            PstnAssignmentStatus = $(if ($TargetId) { $Status } else { 'Unassigned' })
            Capability           = @('ConferenceAssignment', 'VoiceApplicationAssignment', 'UserAssignment')
            City                 = $Location.City
            IsoCountryCode       = 'BE'
            CivicAddressId       = "$(if ($Location) { $Location.CivicAddressId } else { [guid]::Empty })"
            LocationId           = "$(if ($Location) { $Location.LocationId } else { [guid]::Empty })"
        })
}

function New-PolicyReference([string] $Name) {
    if ($Name) { [pscustomobject]@{ Authority = 'Tenant'; Name = $Name } }
}

function Add-User([string] $Name, [string] $Line, $Location, [string] $Routing = 'BE-Nationaal', [string] $Calling, [switch] $Resource) {
    $id = New-Id $Name
    $mailbox = $Name.Normalize('FormD').ToLower() -replace '\p{Mn}' -replace '\W+', '.'
    $Users.Add([pscustomobject]@{
            Identity                 = $id
            DisplayName              = $Name
            UserPrincipalName        = "$mailbox@$Domain"
            SipAddress               = "sip:$mailbox@$Domain"
            AccountType              = $(if ($Resource) { 'ResourceAccount' } else { 'User' })
            InterpretedUserType      = $(if ($Resource) { 'PureOnlineApplicationInstance' } else { 'PureOnlineTeamsOnlyUser' })
            EnterpriseVoiceEnabled   = $true
            LineUri                  = $(if ($Line) { "tel:$Line" })
            FeatureTypes             = @(if ($Resource) { 'VoiceApp' } else { 'Teams', 'PhoneSystem' })
            OnlineVoiceRoutingPolicy = New-PolicyReference $Routing
            TeamsCallingPolicy       = New-PolicyReference $Calling
            TeamsSharedCallingRoutingPolicy = $null
            EffectivePolicyAssignments = @()
            TenantDialPlan           = New-PolicyReference $(if (-not $Resource) { 'BE-Meersdal' })
            City                     = $Location.City
            UsageLocation            = 'BE'
            SoftDeletionTimestamp    = $null
            WhenCreated              = $Tenant.WhenCreated
        })
    if ($Line) {
        $status = if ($Resource) { 'VoiceApplicationAssigned' } else { 'UserAssigned' }
        Add-PhoneNumber ($Line -replace ';.*') $id $Location -Status $status
    }
}

Add-User 'Els Vermeulen' '+3292980110;ext=110' $Ghent
Add-User 'Pieter De Smet' '+3292980111' $ThirdFloor 'BE-Internationaal'
Add-User 'Anke Jacobs' '+3292980112' $Basement 'BE-Internationaal'
Add-User 'Zoë Maes' '+3292980114' $Ghent
Add-User 'Karim El Amrani' '+3292980115' $Ghent
Add-User "Lotte D'Hondt" '+3292980116' $Ghent
Add-User 'Bart Van Damme' '+3292980117' $Ghent 'BE-Internationaal'
Add-User 'Amélie Lambert' '+3242980120' $Liege
Add-User 'François Dubois' '+3242980121' $Liege -Calling 'Magazijn'
if ($Options.changed) {
    Add-User 'Noor Wouters' '+3292980119' $Ghent
} else {
    Add-User 'Tom Claes' '+3292980113' $Ghent
}

# Work for the health rules: someone without an emergency location, someone without a number, two numbers to spare.
Add-User 'Wim Goossens' '+3292980118'
Add-User 'Sara Peeters' -Routing ''
Add-PhoneNumber '+3292980190' '' $Ghent 'OperatorConnect'
Add-PhoneNumber '+3292980191' '' $Ghent 'OperatorConnect'

# Neither a user's nor a resource account's: the number of the conference bridge, and that of a shared-calling policy.
Add-PhoneNumber '+3292980180' (New-Id 'conference bridge') $Ghent 'CallingPlan' 'ConferenceAssigned'
Add-PhoneNumber '+3292980181' 'TeamsSharedCallingRoutingPolicy|Tag:Gent' $Ghent 'CallingPlan' 'PolicyAssigned'

# Whoever was deleted stays in the list for a month.
Add-User 'Jan Willems' '' $Ghent
$Users[-1].SoftDeletionTimestamp = (Get-Date).AddDays(-3)

for ($number = 1; $number -le $Options.extra.users; $number++) {
    Add-User "Medewerker $number" ('+3293{0:000000}' -f $number) $Ghent
}
