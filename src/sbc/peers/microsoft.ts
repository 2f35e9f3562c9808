/** Microsoft's Direct Routing SIP proxies: in the commercial, the US government and the US DoD cloud. */
export const MS_DR_HOST = /(?:^|\.)pstnhub\.(?:microsoft\.com|(?:gov|dod)\.teams\.microsoft\.us)$/i;

/** What the hosts of the two government clouds end in. */
export const MS_GOVERNMENT_SUFFIX = '.teams.microsoft.us';

/** The proxies of the commercial cloud, in the order in which an SBC should try them. */
export const MS_DR_PROXIES: readonly string[] = [
  'sip.pstnhub.microsoft.com',
  'sip2.pstnhub.microsoft.com',
  'sip3.pstnhub.microsoft.com',
];
