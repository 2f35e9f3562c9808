import { appendTo } from '../../core/collections';
import { atOnce, type Steps } from '../../core/steps';
import { entryOf } from '../../core/values';
import { eachObject, field, idsOf, setOf, target, val } from '../accessors';
import type { SbcField, SbcImport, SbcObject } from '../record';
import { peerAddresses, type SbcPeerAddress } from './addresses';

/** One IP Group, with everything that decides how the SBC talks to it. */
export interface SbcPeer extends PeerSignalling, PeerMedia, PeerUsage {
  readonly id: string;
  readonly name: string;
  readonly index: string;
  readonly type?: SbcField;
  readonly topology?: SbcField;
  readonly localHostName?: string;
  readonly sipGroupName?: string;
  readonly teamsMode?: SbcField;
  readonly inboundSet?: string;
  readonly outboundSet?: string;
}

interface PeerSignalling {
  readonly proxySet?: SbcObject;
  readonly keepAlive?: SbcField;
  readonly addresses: readonly SbcPeerAddress[];
  /** At least one address is a Direct Routing proxy. */
  readonly microsoft: boolean;
  readonly sipInterface?: SbcObject;
  /** As the file gives them; a documented default does not count. */
  readonly ports: { readonly udp?: string; readonly tcp?: string; readonly tls?: string };
  readonly network?: SbcObject;
  readonly networkIp?: string;
  readonly tlsContext?: string;
}

interface PeerMedia {
  readonly mediaRealm?: SbcObject;
  readonly mediaPorts?: string;
  readonly ipProfile?: SbcObject;
  readonly mediaSecurity?: SbcField;
  readonly iceMode?: SbcField;
}

interface PeerUsage {
  /** The number rules for calls from the peer; those for "Any" count too. */
  readonly numberIn: number;
  /** The number rules for calls to the peer. */
  readonly numberOut: number;
  /** The routing rules that send traffic to the peer, in routing order. */
  readonly routesIn: readonly string[];
  /** The routing rules for traffic from the peer. */
  readonly routesOut: readonly string[];
  readonly users: number;
  readonly classifications: number;
}

export function sbcPeers(result: SbcImport): SbcPeer[] {
  return atOnce(gatherPeers(result));
}

export function* gatherPeers(result: SbcImport): Steps<SbcPeer[]> {
  const usageOf = yield* gatherUsage(result);
  const signallingOf = signallingReader(result);
  const peerOf = (group: SbcObject): SbcPeer => ({
    id: group.id,
    name: group.name,
    index: group.index,
    type: field(group, 'Type'),
    topology: field(group, 'TopologyLocation'),
    localHostName: val(group, 'ContactName'),
    sipGroupName: val(group, 'SIPGroupName'),
    teamsMode: field(group, 'TeamsDirectRoutingMode'),
    inboundSet: setOf(group, 'InboundManSet'),
    outboundSet: setOf(group, 'OutboundManSet'),
    ...signallingOf(group),
    ...mediaOf(result, group),
    ...usageOf(group),
  });
  const peers: SbcPeer[] = [];
  yield* eachObject(result, idsOf(result, 'IPGroup'), (group) => peers.push(peerOf(group)));
  return peers;
}

/** The ports that are open, each after its transport: "TLS 5061". */
export function listeningPorts({ tls, udp, tcp }: SbcPeer['ports']): string[] {
  return Object.entries({ TLS: tls, UDP: udp, TCP: tcp })
    .filter(([, port]) => port && port !== '0')
    .map(([transport, port]) => `${transport} ${port}`);
}

/** Any number of groups can share a proxy set, so each set is read once. */
function signallingReader(result: SbcImport): (group: SbcObject) => PeerSignalling {
  const read = new Map<SbcObject | undefined, PeerSignalling>();
  return (group) => {
    const proxySet = target(result, group, 'ProxySetName');
    const signalling = read.get(proxySet) ?? signallingThrough(result, proxySet);
    read.set(proxySet, signalling);
    return signalling;
  };
}

function signallingThrough(result: SbcImport, proxySet: SbcObject | undefined): PeerSignalling {
  const addresses = entryOf(result.proxyAddresses, proxySet?.id)?.flatMap(peerAddresses) ?? [];
  const sipInterface =
    target(result, proxySet, 'SBCIPv4SIPInterfaceName') ?? target(result, proxySet, 'SBCIPv6SIPInterfaceName');
  const network = target(result, sipInterface, 'NetworkInterface');
  return {
    proxySet,
    keepAlive: field(proxySet, 'EnableProxyKeepAlive'),
    addresses,
    microsoft: addresses.some((address) => address.microsoft),
    sipInterface,
    ports: { udp: val(sipInterface, 'UDPPort'), tcp: val(sipInterface, 'TCPPort'), tls: val(sipInterface, 'TLSPort') },
    network,
    networkIp: val(network, 'IPAddress'),
    tlsContext: val(proxySet, 'TLSContextName') ?? val(sipInterface, 'TLSContext'),
  };
}

function mediaOf(result: SbcImport, group: SbcObject): PeerMedia {
  const mediaRealm = target(result, group, 'MediaRealm');
  const ipProfile = target(result, group, 'ProfileName');
  const start = val(mediaRealm, 'PortRangeStart');
  const end = val(mediaRealm, 'PortRangeEnd');
  return {
    mediaRealm,
    mediaPorts: start && end ? `${start}–${end}` : undefined,
    ipProfile,
    mediaSecurity: field(ipProfile, 'SBCMediaSecurityBehaviour'),
    iceMode: field(ipProfile, 'SBCIceMode'),
  };
}

/** Sorts the rows that name a group by that group in one pass, rather than searching them for every group. */
function* gatherUsage(result: SbcImport): Steps<(group: SbcObject) => PeerUsage> {
  function* byGroup(ids: readonly string[], key: string): Steps<Map<SbcObject | undefined, string[]>> {
    const groups = new Map<SbcObject | undefined, string[]>();
    yield* eachObject(result, ids, (row) => appendTo(groups, target(result, row, key), row.id));
    return groups;
  }
  function* forAny(ids: readonly string[], key: string): Steps<string[]> {
    const found: string[] = [];
    yield* eachObject(result, ids, (row) => val(row, key) === 'Any' && found.push(row.id));
    return found;
  }
  const countIn = (groups: ReadonlyMap<SbcObject | undefined, string[]>, group: SbcObject) =>
    groups.get(group)?.length ?? 0;
  const inbound = idsOf(result, 'IPInboundManipulation');
  const outbound = idsOf(result, 'IPOutboundManipulation');
  const numberIn = yield* byGroup(inbound, 'SrcIPGroupName');
  const numberOut = yield* byGroup(outbound, 'DestIPGroupName');
  const fromAny = yield* forAny(inbound, 'SrcIPGroupName');
  const toAny = yield* forAny(outbound, 'DestIPGroupName');
  // Calls for "Any" go to every group but the one that they come from.
  const toOthers = yield* byGroup(toAny, 'SrcIPGroupName');
  const routesIn = yield* byGroup(result.routing, 'DestIPGroupName');
  const routesOut = yield* byGroup(result.routing, 'SrcIPGroupName');
  const users = yield* byGroup(idsOf(result, 'SBCUserInfoTable'), 'IPGroupName');
  const classifications = yield* byGroup(idsOf(result, 'Classification'), 'SrcIPGroupName');
  return (group) => ({
    numberIn: countIn(numberIn, group) + fromAny.length,
    numberOut: countIn(numberOut, group) + toAny.length - countIn(toOthers, group),
    routesIn: routesIn.get(group) ?? [],
    routesOut: routesOut.get(group) ?? [],
    users: countIn(users, group),
    classifications: countIn(classifications, group),
  });
}
