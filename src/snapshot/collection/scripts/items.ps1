# Reading the collected objects, and adding what their JSON form would lose.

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

function Get-QuaClock($Time) {
    if ($null -ne $Time.Hours) { return '{0:00}:{1:00}' -f [int] $Time.Hours, [int] $Time.Minutes }
    if ("$Time" -match '(\d{1,2}):(\d{2})') { return $Matches[1].PadLeft(2, '0') + ':' + $Matches[2] }
    ''
}

function Get-QuaHoursFromSchedule($Schedule) {
    $week = $Schedule.WeeklyRecurrentSchedule
    if ($null -eq $week) { $week = $Schedule }

    $enDash = [char] 0x2013
    foreach ($day in 'Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday') {
        $ranges = @(
            foreach ($range in $week."${day}Hours") {
                $start = Get-QuaClock (Get-QuaMember $range 'StartTime', 'Start')
                $end = Get-QuaClock (Get-QuaMember $range 'EndTime', 'End')
                if ($start -and $end) { "$start$enDash$end" }
            }
        )
        if ($ranges.Count -gt 0) { [pscustomobject]@{ day = $day; ranges = $ranges } }
    }
}

function Add-QuaBusinessHours([object[]] $Attendants) {
    foreach ($attendant in $Attendants) {
        $best = @()
        foreach ($schedule in $attendant.Schedules) {
            $slots = @(Get-QuaHoursFromSchedule $schedule)
            if ($slots.Count -gt $best.Count) { $best = $slots }
        }
        try {
            Add-Member -InputObject $attendant -NotePropertyName QuaBusinessHours -NotePropertyValue $best -Force -ErrorAction Stop
        } catch {
            Write-Verbose (Get-ErrorText $_)
        }
    }
}

# A holiday does not say whose it is.
function Add-QuaAttendantId([object[]] $Holidays, $Attendant) {
    $id = "$(Get-QuaMember $Attendant 'Identity', 'Id')"
    foreach ($holiday in $Holidays) {
        if ($null -eq $holiday -or (Get-QuaMember $holiday 'Parent', 'Identity', 'AutoAttendantId')) { continue }
        Add-Member -InputObject $holiday -NotePropertyName AutoAttendantId -NotePropertyValue $id -Force
    }
}

# ConvertTo-Json writes enumerations as numbers, and NoAgentAction counts differently from a queue's other actions.
function ConvertTo-QuaQueue($Queue) {
    if ($Queue.NoAgentAction -isnot [enum]) { return $Queue }

    # A copy, because ConvertTo-Json prefers an object's own property to a note property of the same name.
    $copy = [ordered]@{}
    foreach ($property in $Queue.PSObject.Properties) { $copy[$property.Name] = $property.Value }
    $copy['NoAgentAction'] = $Queue.NoAgentAction.ToString()
    [pscustomobject] $copy
}
