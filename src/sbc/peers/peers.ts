import { groupBy } from '../../core/collections';
import { entryOf } from '../../core/values';
import { field, objectsByIds, objectsOf, setOf, target, val } from '../accessors';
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
  readonly numberIn: number;
  readonly numberOut: number;
  /** The routing rules that send traffic to the peer, in routing order. */
  readonly routesIn: readonly string[];
  /** The routing rules for traffic from the peer. */
  readonly routesOut: readonly string[];
  readonly users: number;
  readonly classifications: number;
}

export function sbcPeers(result: SbcImport): SbcPeer[] {
  const usageOf = gatherUsage(result);
  const signallingOf = signallingReader(result);
  return objectsOf(result, 'IPGroup').map((group) => ({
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
  }));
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
function gatherUsage(result: SbcImport): (group: SbcObject) => PeerUsage {
  const byGroup = (rows: readonly SbcObject[], key: string) => groupBy(rows, (row) => target(result, row, key));
  const rules = objectsByIds(result, result.routing);
  const numberIn = byGroup(objectsOf(result, 'IPInboundManipulation'), 'SrcIPGroupName');
  const numberOut = byGroup(objectsOf(result, 'IPOutboundManipulation'), 'DestIPGroupName');
  const routesIn = byGroup(rules, 'DestIPGroupName');
  const routesOut = byGroup(rules, 'SrcIPGroupName');
  const users = byGroup(objectsOf(result, 'SBCUserInfoTable'), 'IPGroupName');
  const classifications = byGroup(objectsOf(result, 'Classification'), 'SrcIPGroupName');
  return (group) => ({
    numberIn: numberIn.get(group)?.length ?? 0,
    numberOut: numberOut.get(group)?.length ?? 0,
    routesIn: routesIn.get(group)?.map((rule) => rule.id) ?? [],
    routesOut: routesOut.get(group)?.map((rule) => rule.id) ?? [],
    users: users.get(group)?.length ?? 0,
    classifications: classifications.get(group)?.length ?? 0,
  });
}
