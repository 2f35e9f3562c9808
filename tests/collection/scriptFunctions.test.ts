/*
 * Tests single functions of the collection script by running them in pwsh without a sign-in or a
 * tenant. The script parts are loaded as text and placed before a snippet, whose results return as
 * JSON. A snippet can define functions under the names of cmdlets, and PowerShell then calls those
 * first.
 */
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
  // The array around the block keeps a single result, or none, a list. Stream 6 is dropped because
  // messages to the host would otherwise mix with the JSON, and escaping all but ASCII makes the
  // answer independent of the console's encoding.
  const print = `ConvertTo-Json -Depth 9 -EscapeHandling EscapeNonAscii -InputObject @(& { ${code} } 6> $null)`;
  const { stdout, stderr } = await runPwsh([output, cmdlets, items, print].join('\n'), env);
  expect(stderr).toBe('');
  return JSON.parse(stdout);
}

// In the first case the GUID in Identity wins over an ObjectId of x, the second object falls back
// to its Identity y, and the empty one gives nothing, so three objects make two results. In the
// list case the comma passes 1 and 2 on as one array, which has to be unrolled, while the text
// beside it and the null drop out. The log case replaces Add-Content by a function that throws
// twice and accepts the third try; its counter sits in a hashtable because a plain variable would
// be a fresh copy in each call.
it.each([
  [
    'an id that looks like a GUID comes first',
    `@{ ObjectId = 'x'; Identity = '${GUID}' }, @{ Id = 'x'; Identity = 'y' }, @{} | ForEach-Object { Get-QuaObjectId $_ }`,
    [GUID, 'y'],
  ],
  [
    'only a holiday that names no attendant gets one',
    `$holidays = [pscustomobject]@{ Parent = 'other' }, [pscustomobject]@{ Identity = '' }
     Add-QuaAttendantId $holidays @{ Identity = 'Tag:AB'; Id = '${GUID}' }
     $holidays`,
    [{ Parent: 'other' }, { Identity: '', AutoAttendantId: 'Tag:AB' }],
  ],
  [
    'an answer given as one list is taken item by item, without the messages beside it',
    "function Get-List { , (1, 2); 'Notice' }; function Get-Null { $null }; Invoke-QuaList Get-List; Invoke-QuaList Get-Null",
    [1, 2],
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
  // The table with a number as its key is what JSON has no form for. The text that takes its place
  // holds a backslash, a quote and a line break, each of which has to be escaped for the file to
  // stay readable.
  await evaluate(
    `class Odd { $Table = @{ 1 = 2 }; [string] ToString() { return "a\\""b\`nc" } }
     $OutputDir = $env:FOLDER; Save-Result 'odd.json' @($null, [Odd]::new(), @{ Name = 'Zoë' })`,
    { FOLDER: folder },
  );

  // Only the odd item becomes text; the null before it and the object after it keep their form and
  // their place.
  expect(JSON.parse(readFileSync(join(folder, 'odd.json'), 'utf8')).data).toEqual([null, 'a\\"b\nc', { Name: 'Zoë' }]);
});

it('writes names, clock times and plain lists for .NET objects at any depth', async () => {
  // The classes nest an attendant, a schedule and a range, so that the conversion has to reach the
  // third level. Get-List hands its attendant over as a wrapped array, as a cmdlet may do.
  const [json] = (await evaluate(
    `# Windows PowerShell has this alias, and so writes a wrapped array as {"value":[],"Count":0}.
     Update-TypeData -TypeName System.Array -MemberType AliasProperty -MemberName Count -Value Length
     class Range { [timespan] $Start = '08:30'; [timespan] $End = '1.00:00' }
     class Schedule {
       [DayOfWeek[]] $Days = 'Monday'
       [Collections.Generic.List[Range]] $Hours = @([Range]::new())
       [datetime] $Since = '2024-12-25T00:00:00'
       [object[]] $None = @()
       [object] $Nothing
       [guid] $Id = '${GUID}'
     }
     class Attendant { $Schedules = @([Schedule]::new()) }
     function Get-List { , @([Attendant]::new()) }
     Invoke-QuaList Get-List | ForEach-Object { Convert-QuaJson (ConvertTo-QuaPlain $_) }`,
  )) as [string];

  // The day is written as Monday and not as a number, lists of one or no items stay lists, and an
  // end of one full day becomes 24:00 where .NET would write 1.00:00:00.
  expect(JSON.parse(json)).toEqual({
    Schedules: [
      {
        Days: ['Monday'],
        Hours: [{ Start: '08:30', End: '24:00' }],
        Since: '2024-12-25T00:00:00',
        None: [],
        Nothing: null,
        Id: GUID,
      },
    ],
  });
});
