/*
 * Shows one PSTN gateway as a card with its name, its state and a list of settings. The state
 * comes from gatewayState as a tone and text keys, which are looked up here in the current
 * language.
 */
import { Server } from 'lucide-react';
import type { PstnGateway } from '../../../snapshot/record';
import { Badge } from '../../shell/kit/figures/Badge';
import { Card } from '../../shell/kit/layout/cards/Card';
import { IconChip } from '../../shell/kit/layout/IconChip';
import { useT } from '../../shell/language/useT';
import { gatewayState } from './gatewayState';
import styles from './RoutingTab.module.css';

export function GatewayCard({ gateway }: { readonly gateway: PstnGateway }) {
  const { customer, common } = useT();
  const { tone, line, badge } = gatewayState(gateway);
  // The labels serve as React keys below, so no two may have the same text.
  const facts = [
    [customer.sipPort, gateway.sipSignalingPort],
    [customer.maxSessions, gateway.maxConcurrentSessions],
    [customer.mediaBypass, gateway.mediaBypass],
    [customer.forwardPai, gateway.forwardPai],
    [customer.sipOptions, gateway.sendSipOptions],
  ] as const;

  // Only a missing value becomes a dash: 0 stays 0, and false becomes the word for no. Booleans
  // need words because React draws nothing for a bare true or false.
  function shown(value: number | boolean | undefined) {
    if (typeof value !== 'boolean') return value ?? '—';
    return value ? common.yes : common.no;
  }

  return (
    <Card spotlight>
      <div className={styles.head}>
        <IconChip icon={Server} tone={tone} size="lg" />
        <div className={styles.name}>
          <h2>{gateway.fqdn || gateway.identity}</h2>
          {line && <p>{customer[line]}</p>}
        </div>
        <Badge tone={tone} dot={tone === 'ok'}>
          {customer[badge]}
        </Badge>
      </div>
      <dl className={styles.facts}>
        {facts.map(([label, value]) => (
          <div key={label}>
            <dt>{label}</dt>
            <dd>{shown(value)}</dd>
          </div>
        ))}
      </dl>
    </Card>
  );
}
