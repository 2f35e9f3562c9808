/*
 * Renders the table of connections, one row per peer, with what the configuration links to it. The
 * peers arrive with their links resolved; this code only lays them out and puts the `ABSENT` sign
 * where a link is missing.
 */
import { breakable } from '../../markup/lineBreaks';
import { ABSENT } from '../../sbc/alignment/checkValues';
import { hostAndPort, type SbcPeerAddress } from '../../sbc/peers/addresses';
import { listeningPorts, type SbcPeer } from '../../sbc/peers/peers';
import { bold, cell, description, enumLabel, esc, faint, heading, lines, mono, table } from './parts';
import type { ChapterTexts } from './texts';

export function peersBlock(peers: readonly SbcPeer[], t: ChapterTexts): string {
  // The seven cells follow the order of `t.peerCols`, which supplies the heads.
  const rows = peers.map((peer) => [
    lines(bold(peer.name), peer.localHostName && `${faint('Local Host Name')} ${mono(peer.localHostName)}`),
    cell(peer.type),
    addresses(peer, t),
    sipInterface(peer),
    lines(breakable(peer.mediaRealm?.name ?? ABSENT), peer.mediaPorts && faint(peer.mediaPorts)),
    lines(breakable(peer.ipProfile?.name ?? ABSENT), cell(peer.mediaSecurity)),
    `${peer.routesIn.length} / ${peer.routesOut.length}`,
  ]);
  return heading(t.peers, peers.length) + description(t.peersDesc) + table('peers', t.peerCols, rows);
}

function addresses(peer: SbcPeer, t: ChapterTexts): string {
  // Returns early, so a peer without addresses gets neither an empty list nor the Microsoft
  // remark.
  if (peer.addresses.length === 0) return faint(ABSENT);
  const items = peer.addresses.map((address) => `<li>${addressLine(address, t)}</li>`).join('');
  return `<ul class="sx-addr">${items}</ul>${peer.microsoft ? `<span class="sx-ms">${esc(t.microsoft)}</span>` : ''}`;
}

function addressLine(address: SbcPeerAddress, t: ChapterTexts): string {
  const { transport, transportLabel, via } = address;
  const source = via ? ` ${faint(`${t.via} ${via.name}`)}` : '';
  return mono(hostAndPort(address)) + enumLabel(transportLabel ?? transport) + source;
}

function sipInterface({ sipInterface, networkIp, ports }: SbcPeer): string {
  if (!sipInterface) return faint(ABSENT);
  return lines(mono(sipInterface.name), faint([networkIp, ...listeningPorts(ports)].filter(Boolean).join(' · ')));
}
