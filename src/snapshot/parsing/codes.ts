/*
 * Translates raw codes and enumeration names into one set of names. Each table holds numbers and
 * lower-case names side by side, and one lookup trims and lowers the code before searching. Most
 * mappings return an unknown code as it came, so new values stay visible; directory search returns
 * undefined instead. Application ids are matched separately, by known ids contained in the text.
 */
import { entryOf } from '../../core/values';

// The collection script writes enumerations by name; the numbers are for a module that answers nothing but those.

type CodeTable = Readonly<Record<string, string>>;

/**
 * Names used as keys must be in lower case, since the code is lowered before the lookup and a key
 * with a capital would not be found. A number has meaning within its own table only: 1 is a
 * transfer to the operator here, but Forward for a queue and Serial for routing.
 */
export const AA_ACTION: CodeTable = {
  0: 'DisconnectCall',
  1: 'TransferCallToOperator',
  2: 'TransferCallToTarget',
  3: 'Announcement',
  disconnectcall: 'DisconnectCall',
  transfercalltooperator: 'TransferCallToOperator',
  transfercalltotarget: 'TransferCallToTarget',
  announcement: 'Announcement',
};

/**
 * Two names can lead to one type: "person" and "user" both give User, and both kinds of endpoint
 * give ApplicationEndpoint.
 */
export const DEST_TYPE: CodeTable = {
  0: 'ApplicationEndpoint',
  1: 'User',
  2: 'ExternalPstn',
  3: 'SharedVoicemail',
  applicationendpoint: 'ApplicationEndpoint',
  configurationendpoint: 'ApplicationEndpoint',
  user: 'User',
  person: 'User',
  externalpstn: 'ExternalPstn',
  sharedvoicemail: 'SharedVoicemail',
};

/**
 * Codes 0 to 9 are the digits themselves. Beyond them "10" gives the star, "11" the pound sign and
 * "100" the automatic choice, so a two-digit code is still a single key.
 */
export const DTMF: CodeTable = {
  0: '0',
  1: '1',
  2: '2',
  3: '3',
  4: '4',
  5: '5',
  6: '6',
  7: '7',
  8: '8',
  9: '9',
  10: '*',
  11: '#',
  100: 'auto',
  tone0: '0',
  tone1: '1',
  tone2: '2',
  tone3: '3',
  tone4: '4',
  tone5: '5',
  tone6: '6',
  tone7: '7',
  tone8: '8',
  tone9: '9',
  tonestar: '*',
  tonepound: '#',
  automatic: 'auto',
};

/**
 * The constant assertion keeps the values as literal types; without it the lookup would return any
 * string and no longer fit the result type of the directory search.
 */
const DIRECTORY_SEARCH = {
  1: 'name',
  2: 'extension',
  byname: 'name',
  byextension: 'extension',
} as const;

export const QUEUE_CODE: CodeTable = {
  0: 'Disconnect',
  1: 'Forward',
  2: 'Voicemail',
  3: 'SharedVoicemail',
};

/**
 * Takes over the numeric codes by spreading, so a change to them applies here too. Both ways to
 * disconnect become one name.
 */
export const QUEUE_ACTION: CodeTable = {
  ...QUEUE_CODE,
  disconnect: 'Disconnect',
  disconnectwithbusy: 'Disconnect',
  forward: 'Forward',
  voicemail: 'Voicemail',
  sharedvoicemail: 'SharedVoicemail',
};

export const ROUTING: CodeTable = {
  0: 'Attendant',
  1: 'Serial',
  2: 'RoundRobin',
  3: 'LongestIdle',
  attendant: 'Attendant',
  serial: 'Serial',
  roundrobin: 'RoundRobin',
  longestidle: 'LongestIdle',
};

/**
 * "huntgroup" is another name for a call queue.
 */
const ASSOCIATION_TYPE: CodeTable = {
  0: 'AutoAttendant',
  1: 'CallQueue',
  autoattendant: 'AutoAttendant',
  callqueue: 'CallQueue',
  huntgroup: 'CallQueue',
};

/**
 * Must stay in lower case, because the given id is lowered before it is compared.
 */
const ATTENDANT_APPLICATION_IDS = ['ce933385-9390-45d1-9512-c8d228074e07', 'ce933385-9390-45d1-9512-c8d2280799c1'];
const QUEUE_APPLICATION_IDS = ['11cd3e2e-fccb-42ad-ad00-878b93575e07', '11cd3e2e-fccb-42ad-ad00-878b93575e0f'];

/**
 * The type parameter carries the table's own value type through to the result, which lets a table
 * with few names give a narrow type.
 */
function nameIn<Name extends string>(table: Readonly<Record<string, Name>>, code: string): Name | undefined {
  return entryOf(table, code.trim().toLowerCase());
}

export function mapAaAction(code = ''): string {
  return nameIn(AA_ACTION, code) ?? code;
}

export function mapDestinationType(code = ''): string {
  return nameIn(DEST_TYPE, code) ?? code;
}

export function mapDtmf(code = ''): string {
  // An unknown key loses a leading "tone" in any case, so "toneX" becomes "X"; other unknown keys
  // stay whole.
  return nameIn(DTMF, code) ?? code.replace(/^tone/i, '');
}

/** By what a caller may ask for a colleague, if that is possible. */
export function mapDirectorySearch(code = ''): 'name' | 'extension' | undefined {
  return nameIn(DIRECTORY_SEARCH, code);
}

export function mapQueueAction(code = ''): string {
  return nameIn(QUEUE_ACTION, code) ?? code;
}

export function mapRoutingMethod(code = ''): string {
  return nameIn(ROUTING, code) ?? code;
}

export function mapAssociationType(code = ''): string {
  return nameIn(ASSOCIATION_TYPE, code) ?? code;
}

export function inferAppType(applicationId: string): string {
  const id = applicationId.toLowerCase();
  // Looks for the known id anywhere in the text, which also accepts one in braces.
  if (ATTENDANT_APPLICATION_IDS.some((known) => id.includes(known))) return 'Auto Attendant';
  if (QUEUE_APPLICATION_IDS.some((known) => id.includes(known))) return 'Call Queue';
  // An id that is present but unknown is still a resource account, while an empty id says nothing
  // and gives the empty text.
  return id ? 'Resource Account' : '';
}
