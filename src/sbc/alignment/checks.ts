/*
 * Compares a gateway's settings with those of its SBC peer and returns the checks in a fixed
 * order. Each check carries its status along with the values behind it, so a reader can follow the
 * judgement. Coded settings go through judge and a table of verdicts, direct comparisons through
 * matchWhen, and the address checks come from their own module. A coded setting that cannot be
 * read gives unknown, so there a mismatch needs a value that was really seen.
 */
import { entryOf } from '../../core/values';
import type { PstnGateway } from '../../snapshot/record';
import { plainValue } from '../accessors';
import type { SbcPeer } from '../peers/peers';
import type { SbcField } from '../record';
import { proxiesCheck, tlsCheck } from './addressChecks';
import { rowValue, sbcValue, show, teamsValue, yes } from './checkValues';
import { eq, parentDomain } from './pickPeer';
import type { AlignmentCheck, AlignmentStatus } from './record';

/** How a coded setting is judged. */
interface Verdicts {
  /**
   * Keyed by the code as text: the literal 1 in a table is the property "1", which a field's text
   * finds directly.
   */
  readonly codes: Readonly<Record<string, AlignmentStatus>>;
  /**
   * For readable codes that the table does not list; an unreadable setting does not get this far.
   */
  readonly otherwise: AlignmentStatus;
}

/** "Using OPTIONS" and "Using OPTIONS on Active Server". */
const KEEP_ALIVE: Verdicts = { codes: { 1: 'match', 3: 'match' }, otherwise: 'mismatch' };
/** "Secured" and "Not Secured". */
const MEDIA_SECURITY: Verdicts = { codes: { 1: 'match', 2: 'mismatch' }, otherwise: 'info' };
/** "Lite" and "Disable". */
const ICE_MODE: Verdicts = { codes: { 1: 'match', 0: 'mismatch' }, otherwise: 'info' };

/** Whether the SBC is set up for a gateway as Direct Routing expects. */
export function checksFor(gateway: PstnGateway, peer: SbcPeer | undefined): AlignmentCheck[] {
  // Without a peer there is nothing to compare, so one open check takes the place of the whole
  // list.
  if (!peer) return [{ id: 'fqdn', status: 'unknown', teams: [teamsValue('Fqdn', gateway.fqdn)], sbc: [] }];
  return [
    fqdnCheck(gateway, peer),
    proxiesCheck(peer),
    tlsCheck(peer),
    listenPortCheck(gateway, peer),
    optionsCheck(gateway, peer),
    srtpCheck(peer),
    bypassCheck(gateway, peer),
    enabledCheck(gateway),
    ...(peer.teamsMode && peer.teamsMode.state !== 'not-in-file' ? [teamsModeCheck(peer)] : []),
    certificateCheck(gateway, peer),
  ];
}

/**
 * The SIP group name is shown for the reader but has no say in the status.
 */
function fqdnCheck({ fqdn }: PstnGateway, { id, localHostName, sipGroupName }: SbcPeer): AlignmentCheck {
  return {
    id: 'fqdn',
    status: fqdnStatus(fqdn, localHostName),
    teams: [teamsValue('Fqdn', fqdn)],
    sbc: [sbcValue('IPGroup_ContactName', localHostName, id), sbcValue('IPGroup_SIPGroupName', sipGroupName, id)],
  };
}

/**
 * For sbc.acme.example, a contact name of acme.example gives unknown, other.example a mismatch and
 * the full name a match. A missing contact name is unknown too.
 */
function fqdnStatus(fqdn: string, localHostName: string | undefined): AlignmentStatus {
  // A trunk that several tenants share bears their common domain, and a message manipulation sets each tenant's name.
  const told = localHostName !== undefined && !eq(localHostName, parentDomain(fqdn));
  return told ? matchWhen(eq(localHostName, fqdn)) : 'unknown';
}

/**
 * The interface holds its port as text, so the gateway's number is converted before comparing:
 * 5061 equals "5061". Either side missing leaves the answer open, while a port of "0" is compared
 * like any other.
 */
function listenPortCheck({ sipSignalingPort: port }: PstnGateway, { ports, sipInterface }: SbcPeer): AlignmentCheck {
  return {
    id: 'listenPort',
    status: port === undefined || ports.tls === undefined ? 'unknown' : matchWhen(String(port) === ports.tls),
    teams: [teamsValue('SipSignalingPort', port)],
    sbc: [rowValue('SIPInterface_TLSPort', ports.tls, sipInterface)],
  };
}

/**
 * Only an explicit false turns the check into info; when the gateway's setting is not known, the
 * keep-alive is still judged.
 */
function optionsCheck({ sendSipOptions }: PstnGateway, { keepAlive, proxySet }: SbcPeer): AlignmentCheck {
  return {
    id: 'options',
    status: sendSipOptions === false ? 'info' : judge(keepAlive, KEEP_ALIVE),
    teams: [teamsValue('SendSipOptions', yes(sendSipOptions))],
    sbc: [sbcValue('ProxySet_EnableProxyKeepAlive', show(keepAlive), proxySet?.id)],
  };
}

function srtpCheck({ mediaSecurity, ipProfile }: SbcPeer): AlignmentCheck {
  return {
    id: 'srtp',
    status: judge(mediaSecurity, MEDIA_SECURITY),
    teams: [],
    sbc: [rowValue('IpProfile_SBCMediaSecurityBehaviour', show(mediaSecurity), ipProfile)],
  };
}

/**
 * The ICE mode matters only with bypass on. If bypass is off or not known, the values are shown
 * without a verdict.
 */
function bypassCheck({ mediaBypass }: PstnGateway, { iceMode, ipProfile }: SbcPeer): AlignmentCheck {
  return {
    id: 'bypass',
    status: mediaBypass ? judge(iceMode, ICE_MODE) : 'info',
    teams: [teamsValue('MediaBypass', yes(mediaBypass))],
    sbc: [rowValue('IpProfile_SBCIceMode', show(iceMode), ipProfile)],
  };
}

/**
 * Concerns the Teams side alone. An unknown state counts as info, so only a gateway that is
 * explicitly off is a mismatch.
 */
function enabledCheck({ enabled, maxConcurrentSessions }: PstnGateway): AlignmentCheck {
  return {
    id: 'enabled',
    status: enabled === false ? 'mismatch' : 'info',
    teams: [teamsValue('Enabled', yes(enabled)), teamsValue('MaxConcurrentSessions', maxConcurrentSessions)],
    sbc: [],
  };
}

/**
 * Display only; checksFor calls it just when the column is in the file, though its value may be
 * empty.
 */
function teamsModeCheck({ id, teamsMode }: SbcPeer): AlignmentCheck {
  return {
    id: 'teamsMode',
    status: 'info',
    teams: [],
    sbc: [sbcValue('IPGroup_TeamsDirectRoutingMode', show(teamsMode), id)],
  };
}

/** A configuration file holds no certificate. */
function certificateCheck({ fqdn }: PstnGateway, { tlsContext }: SbcPeer): AlignmentCheck {
  // The status is fixed and depends on no input; the two names are there for the reader to look
  // the certificate up elsewhere.
  return {
    id: 'certificate',
    status: 'unknown',
    teams: [teamsValue('Fqdn', fqdn)],
    sbc: [sbcValue('TLSContexts_Name', tlsContext)],
  };
}

/**
 * Media security "2" is listed and gives mismatch, "3" is not and falls back to info. A missing,
 * empty or masked field has no plain value and ends as unknown before any lookup.
 */
function judge(setting: SbcField | undefined, { codes, otherwise }: Verdicts): AlignmentStatus {
  const code = plainValue(setting);
  return code === undefined ? 'unknown' : (entryOf(codes, code) ?? otherwise);
}

function matchWhen(agrees: boolean): AlignmentStatus {
  return agrees ? 'match' : 'mismatch';
}
