import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { delimiter, dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { powershellExe } from '../../src/core/system/powershellExe';

export interface TeamsOptions {
  readonly signIn?: 'accepted' | 'refused' | 'hanging';
  /** Cmdlets that fail: a name, or a wildcard pattern of single calls such as "Get-CsCallQueue * -Skip 100". */
  readonly failing?: readonly string[];
  /** Generated objects on top of the tenant's own. Each further user brings a phone number. */
  readonly extra?: { readonly users?: number; readonly attendants?: number; readonly queues?: number };
  /**
   * The tenant some weeks later: Noor Wouters has joined and Tom Claes has left (both agents of "Verkoop"),
   * "Klantendienst" times out after 120 s instead of 300, "Onthaal" closes earlier on Friday, and the backup SBC is on.
   */
  readonly changed?: boolean;
  /**
   * The tenant set up in another way. "carrier": a carrier runs the SBC, under whose name the tenant has no gateway.
   * "untouched": nothing but what Microsoft puts into every tenant. "groupPolicies": all policies come through
   * groups. "sharedCalling": so too, with Calling Plan numbers, of which customer service shares a resource account's.
   * "contactCentre": key 4 of "Onthaal" leads to a contact centre, and its operator is a shared voicemail. "unlinked": no
   * resource account is linked yet.
   */
  readonly setUp?: 'carrier' | 'untouched' | 'sharedCalling' | 'groupPolicies' | 'contactCentre' | 'unlinked';
  /** A module from before `Connect-MicrosoftTeams -DisableWAM`. */
  readonly withoutDisableWam?: boolean;
  /** That many lines in one burst after the sign-in: "Notice 1 of the module" and so on. */
  readonly notices?: number;
}

export interface TeamsStandIn {
  /** Add these variables to the environment of PowerShell, or of whatever starts it. */
  readonly env: Readonly<Record<string, string>>;
  /** Replaces the options for the runs that follow; the environment stays valid. */
  configure(options: TeamsOptions): void;
  /** The calls so far, as "Get-CsCallQueue -First 100 -Skip 0": parameters sorted, without the common ones. */
  calls(): string[];
  /** Makes a cmdlet wait before it answers. Answers the function that lets it go on. */
  hold(cmdlet: string): () => void;
}

/** What the stand-in answers without options. */
export const STAND_IN_TENANT = {
  moduleVersion: '7.3.1',
  name: 'Meersdal Logistiek',
  id: '5f1c7a52-83d4-4b6e-9a10-2c47e0b9d361',
  domain: 'meersdal.onmicrosoft.com',
  refusal: 'AADSTS50126: Error validating credentials due to invalid username or password.',
  counts: { autoAttendants: 5, callQueues: 4, resourceAccounts: 8, users: 12, phoneNumbers: 22 },
} as const;

/** A stand-in for the MicrosoftTeams PowerShell module, which keeps its options and its calls in `folder`. */
export function createTeamsStandIn(folder: string, options: TeamsOptions = {}): TeamsStandIn {
  const callLog = join(folder, 'teams-calls.log');
  const configure = (next: TeamsOptions) => writeFileSync(join(folder, 'teams-options.json'), JSON.stringify(next));
  mkdirSync(folder, { recursive: true });
  configure(options);
  return {
    env: { PSModulePath: modulePath(), TEAMS_STAND_IN_DIR: folder },
    configure,
    calls: () => (existsSync(callLog) ? readFileSync(callLog, 'utf8').trimEnd().split('\n') : []),
    hold(cmdlet) {
      const flag = join(folder, `held-${cmdlet}`);
      writeFileSync(flag, '');
      return () => rmSync(flag);
    },
  };
}

/** Windows PowerShell takes a given path as it stands, so its own modules must be on it. */
function modulePath(): string {
  const builtIn = process.platform === 'win32' ? [join(dirname(powershellExe()), 'Modules')] : [];
  return [fileURLToPath(new URL('modules', import.meta.url)), ...builtIn].join(delimiter);
}
