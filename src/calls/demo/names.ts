import { capitalised } from '../../core/text';
import { DEMO_DOMAIN, FIRST_USER, PRIMARY_SBC, SECOND_USER, sampleUserName } from '../../snapshot/demo/sampleNames';
import { hash53 } from '../journeys/hash53';

export interface DemoNames {
  readonly aa: string;
  /** The user part of the attendant's resource account. */
  readonly aaRa: string;
  readonly cq: string;
  readonly cqRa: string;
  readonly cq2: string;
  /** Each of the form first.last. */
  readonly agents: readonly [string, string, string];
  readonly sbc: string;
  readonly domain: string;
}

/** Those of the small sample, so that the demo calls meet its configuration. */
export const DEMO_DEFAULTS: DemoNames = {
  aa: 'Head office AA',
  aaRa: 'aa-headoffice',
  cq: 'Reception',
  cqRa: 'cq-reception',
  cq2: 'Support',
  agents: [sampleUserName(FIRST_USER.name), sampleUserName(SECOND_USER.name), 'lotte.maes'],
  sbc: PRIMARY_SBC,
  domain: DEMO_DOMAIN,
};

export function personName(userName: string): string {
  return userName.split('.').map(capitalised).join(' ');
}

export function conferenceId(key: string): string {
  return `demo-${digits(key, 8)}-0000-4000-8000-${digits(`${key}x`, 12)}`;
}

export function correlationId(key: string): string {
  return `${digits(key, 8)}-1111-4222-8333-${digits(`${key}y`, 12)}`;
}

function digits(key: string, count: number): string {
  return hash53(key).padStart(count, '0').slice(0, count);
}
