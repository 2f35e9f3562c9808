# Reading the collected objects, and keeping what their JSON form would lose.

# The first of the named members that has a value. One that is missing or cannot be read gives $null.
function Get-QuaMember($Item, [string[]] $Names) {
    foreach ($name in $Names) {
        $value = $Item.$name
        if ("$value") { return $value }
    }
}

function Get-QuaObjectId($Item) {
    foreach ($name in 'ObjectId', 'Id', 'Guid', 'Identity') {
        $text = "$($Item.$name)"
        if ($text -match '^[0-9a-f]{8}-[0-9a-f]{4}-') { return $text }
    }
    $other = Get-QuaMember $Item 'ObjectId', 'Identity', 'Id', 'Guid'
    if ($null -ne $other) { "$other" }
}

# A holiday does not say whose it is.
function Add-QuaAttendantId([object[]] $Holidays, $Attendant) {
    $id = "$(Get-QuaMember $Attendant 'Identity', 'Id')"
    foreach ($holiday in $Holidays) {
        if ($null -eq $holiday -or (Get-QuaMember $holiday 'Parent', 'Identity', 'AutoAttendantId')) { continue }
        Add-Member -InputObject $holiday -NotePropertyName AutoAttendantId -NotePropertyValue $id -Force
    }
}

# A copy that has the same JSON form in every PowerShell. ConvertTo-Json writes enumerations as numbers, whose meaning
# differs between the module's types, and Windows PowerShell writes dates as an instant.
function ConvertTo-QuaPlain($Value, [int] $Depth = 8) {
    if ($Value -is [enum]) { return $Value.ToString() }
    if ($Value -is [datetime]) { return $Value.ToString('s') }
    # Midnight at the end of a day is a time span of one day.
    if ($Value -is [timespan]) { return '{0:00}:{1:00}' -f [Math]::Floor($Value.TotalHours), $Value.Minutes }
    if ($null -eq $Value -or $Value -is [string] -or $Value -is [valuetype] -or $Value -is [uri]) { return $Value }
    if ($Depth -eq 0) { return "$Value" }

    $copy = [ordered]@{}
    foreach ($property in $Value.PSObject.Properties) {
        $name = $property.Name
        $member = $Value.$name
        if ($member -is [Collections.IList]) {
            $copy[$name] = @(foreach ($item in $member) { ConvertTo-QuaPlain $item ($Depth - 1) })
        } else {
            $copy[$name] = ConvertTo-QuaPlain $member ($Depth - 1)
        }
    }
    [pscustomobject] $copy
}
