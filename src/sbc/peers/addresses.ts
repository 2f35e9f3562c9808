import type { SbcProxyAddress } from '../record';
import { MS_DR_HOST } from './microsoft';

/** One signalling address of a peer. */
export interface SbcPeerAddress {
  /** The `ProxyIp` row that it comes from. */
  readonly addressId: string;
  readonly host: string;
  readonly port?: string;
  /** The code; empty when the file gives none. */
  readonly transport: string;
  readonly transportLabel?: string;
  /** Present for a target of an internal SRV name. */
  readonly via?: {
    readonly srvId: string;
    readonly name: string;
    readonly priority?: string;
    readonly weight?: string;
  };
  readonly microsoft: boolean;
  readonly line: number;
}

type Endpoint = Pick<SbcPeerAddress, 'host' | 'port'>;

/** The address itself or, for an internal SRV name, each of its targets. */
export function peerAddresses(proxy: SbcProxyAddress): SbcPeerAddress[] {
  const { srv } = proxy;
  if (!srv?.targets.length) return [addressAt(splitAddress(proxy.address.trim()), proxy)];
  return srv.targets.map((target) => ({
    ...addressAt(target, proxy),
    transport: srv.transport ?? proxy.transport,
    transportLabel: srv.transportLabel ?? proxy.transportLabel,
    via: { srvId: srv.id, name: proxy.address, priority: target.priority, weight: target.weight },
  }));
}

export function hostAndPort({ host, port }: Endpoint): string {
  return port ? `${host}:${port}` : host;
}

export function overTls({ transport }: SbcPeerAddress): boolean {
  return transport === '2';
}

function addressAt({ host, port }: Endpoint, { id, transport, transportLabel, line }: SbcProxyAddress): SbcPeerAddress {
  return { addressId: id, host, port, transport, transportLabel, microsoft: MS_DR_HOST.test(host), line };
}

function splitAddress(text: string): Endpoint {
  const form = text.startsWith('[') ? /^(\[[^\]]*\])(?::(\d+)$)?/ : /^([^:]*):(\d+)$/;
  const [, host = text, port] = form.exec(text) ?? [];
  return { host, port };
}
