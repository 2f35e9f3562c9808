// The checks of where the SBC sends its signalling to.
import { lc } from '../../core/text';
import { hostAndPort, overTls, type SbcPeerAddress } from '../peers/addresses';
import { MS_DR_PROXIES, MS_GOVERNMENT_SUFFIX } from '../peers/microsoft';
import type { SbcPeer } from '../peers/peers';
import { ABSENT, sbcValue } from './checkValues';
import type { AlignmentCheck, AlignmentStatus, CheckValue } from './record';

/**
 * Codes are kept as text because an address holds its transport as text.
 */
const UDP_TCP_SCTP = ['0', '1', '3'];
const MICROSOFT_PORT = '5061';

/**
 * Hosts are compared in lower case and without ".ipv6.", so either name of a proxy counts as the
 * same one.
 */
export function proxiesCheck({ addresses }: SbcPeer): AlignmentCheck {
  // An SBC that reaches a proxy over IPv6 knows it by a second name, such as "sip.ipv6.pstnhub.microsoft.com".
  const hosts = addresses.filter(({ microsoft }) => microsoft).map(({ host }) => lc(host).replace('.ipv6.', '.'));
  // The verdict looks at Microsoft hosts only, but the values list all addresses of the peer.
  return { id: 'proxies', ...proxiesVerdict(hosts), teams: [], sbc: addresses.map(addressValue) };
}

function proxiesVerdict(hosts: readonly string[]): Pick<AlignmentCheck, 'status' | 'note'> {
  if (hosts.length === 0) return { status: 'mismatch' };
  const missing = MS_DR_PROXIES.filter((proxy) => !hosts.includes(proxy));
  // A government cloud has a single proxy of its own.
  if (missing.length === 0 || hosts.some((host) => host.endsWith(MS_GOVERNMENT_SUFFIX))) return { status: 'match' };
  // A partial list is no mismatch: with sip2 alone, the note names the sip and sip3 hosts.
  return { status: 'info', note: missing.join(', ') };
}

function addressValue(address: SbcPeerAddress): CheckValue {
  const column = address.via ? `Srv2Ip_Dns (${address.via.name})` : 'ProxyIp_IpAddress';
  return sbcValue(column, hostAndPort(address), rowIdOf(address));
}

/**
 * Addresses outside Microsoft are dropped first, so a plain UDP proxy beside them cannot spoil the
 * result.
 */
export function tlsCheck(peer: SbcPeer): AlignmentCheck {
  const addresses = peer.addresses.filter((address) => address.microsoft);
  return { id: 'tls', status: tlsStatus(addresses), teams: [], sbc: addresses.map(transportValue) };
}

/**
 * A definite fault outranks doubt, so both mismatch tests come before the last line. An address on
 * port 5060 with transport "-1" passes the first test and fails the second. A port that is not
 * given is no fault.
 */
function tlsStatus(addresses: readonly SbcPeerAddress[]): AlignmentStatus {
  if (addresses.length === 0) return 'unknown';
  if (addresses.some(({ transport }) => UDP_TCP_SCTP.includes(transport))) return 'mismatch';
  if (addresses.some(({ port }) => port !== undefined && port !== MICROSOFT_PORT)) return 'mismatch';
  return addresses.every(overTls) ? 'match' : 'unknown';
}

function transportValue(address: SbcPeerAddress): CheckValue {
  const column = address.via ? 'Srv2Ip_TransportType / Port' : 'ProxyIp_TransportType';
  // An empty transport has to fall through to the dash as well, which "??" would not do.
  const transport = address.transportLabel || address.transport || ABSENT;
  const port = address.port ? ` · ${address.port}` : '';
  return sbcValue(column, `${address.host}: ${transport}${port}`, rowIdOf(address));
}

/**
 * Addresses resolved through the same Srv2Ip row share that row's id, so the id does not identify
 * a single address.
 */
function rowIdOf(address: SbcPeerAddress): string {
  return address.via?.srvId ?? address.addressId;
}
