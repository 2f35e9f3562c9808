import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import cmdlets from '../../src/snapshot/collection/scripts/cmdlets.ps1?raw';
import items from '../../src/snapshot/collection/scripts/items.ps1?raw';
import output from '../../src/snapshot/collection/scripts/output.ps1?raw';
import { runPwsh, scratchFolder } from './pwsh';

const GUID = '0a1b2c3d-0000-4000-8000-000000000001';

/** What `code` puts out, run after the functions of the collection script. */
async function evaluate(code: string, env: Record<string, string> = {}): Promise<unknown> {
  const print = `ConvertTo-Json -Depth 9 -EscapeHandling EscapeNonAscii -InputObject @(& { ${code} } 6> $null)`;
  const { stdout, stderr } = await runPwsh([output, cmdlets, items, print].join('\n'), env);
  expect(stderr).toBe('');
  return JSON.parse(stdout);
}

it.each([
  [
    'clock times are read from time spans and texts',
    "[timespan] '00:15', '08:30:00', '8:05', 'noon', $null | ForEach-Object { Get-QuaClock $_ }",
    ['00:15', '08:30', '08:05', '', ''],
  ],
  [
    'an id that looks like a GUID comes first',
    `@{ ObjectId = 'x'; Identity = '${GUID}' }, @{ Id = 'x'; Identity = 'y' }, @{} | ForEach-Object { Get-QuaObjectId $_ }`,
    [GUID, 'y'],
  ],
  [
    'business hours come from the first schedule with the most days',
    `$early = @{ StartTime = '8:00'; EndTime = '9:00' }; $late = @{ Start = '20:00'; End = '21:00' }
     $attendant = [pscustomobject]@{ QuaBusinessHours = 'old'; Schedules = @(
       @{ MondayHours = $late; TuesdayHours = @{ Start = '8:00' } }
       @{ WeeklyRecurrentSchedule = @{ FridayHours = $early, $late; SundayHours = $early } }
       @{ MondayHours = $late; TuesdayHours = $late }) }
     Add-QuaBusinessHours $null, $attendant
     $attendant.QuaBusinessHours`,
    [
      { day: 'Sunday', ranges: ['08:00–09:00'] },
      { day: 'Friday', ranges: ['08:00–09:00', '20:00–21:00'] },
    ],
  ],
  [
    'only a holiday that names no attendant gets one',
    `$holidays = [pscustomobject]@{ Parent = 'other' }, [pscustomobject]@{ Identity = '' }
     Add-QuaAttendantId $holidays @{ Identity = 'Tag:AB'; Id = '${GUID}' }
     $holidays`,
    [{ Parent: 'other' }, { Identity: '', AutoAttendantId: 'Tag:AB' }],
  ],
  [
    'an answer given as one list is taken item by item',
    "function Get-List { , ('a', 'b') }; function Get-Null { $null }; Invoke-QuaList Get-List; Invoke-QuaList Get-Null",
    ['a', 'b'],
  ],
  [
    'a missing cmdlet is named',
    'try { Invoke-QuaList Get-CsNothing } catch { $_.Exception.Message }',
    ['Cmdlet Get-CsNothing niet gevonden in MicrosoftTeams'],
  ],
  [
    'a log line is not lost while the log is busy',
    `$LogFile = 'busy'; $tries = @{ Count = 0 }
     function Add-Content($Value) { if (++$tries['Count'] -lt 3) { throw 'In use' }; $Value }
     Write-Log 'marker'`,
    ['marker'],
  ],
])('%s', async (_, code, expected) => {
  expect(await evaluate(code)).toEqual(expected);
});

it('keeps a file readable when one item has no JSON form', async () => {
  const folder = scratchFolder();
  await evaluate(
    `class Odd { $Table = @{ 1 = 2 }; [string] ToString() { return "a\\""b\`nc" } }
     $OutputDir = $env:FOLDER; Save-Result 'odd.json' @($null, [Odd]::new(), @{ Name = 'Zoë' })`,
    { FOLDER: folder },
  );

  expect(JSON.parse(readFileSync(join(folder, 'odd.json'), 'utf8')).data).toEqual([null, 'a\\"b\nc', { Name: 'Zoë' }]);
});

it('writes the notes on .NET objects that came as one list, with their arrays plain', async () => {
  const [json] = (await evaluate(
    `# Windows PowerShell has this alias, and so writes a wrapped array as {"value":[],"Count":0}.
     Update-TypeData -TypeName System.Array -MemberType AliasProperty -MemberName Count -Value Length
     class Attendant { $Schedules = @{ MondayHours = @{ Start = '8:00'; End = '9:00' } } }
     function Get-List { , @([Attendant]::new()) }
     $found = @(Invoke-QuaList Get-List)
     Add-QuaBusinessHours $found
     Add-QuaAttendantId $found @{ Id = 'owner' }
     Convert-QuaJson $found[0]`,
  )) as [string];

  expect(JSON.parse(json)).toMatchObject({
    AutoAttendantId: 'owner',
    QuaBusinessHours: [{ day: 'Monday', ranges: ['08:00–09:00'] }],
  });
});
