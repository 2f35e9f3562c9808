/*
 * Draws the card of one attendant: what it can be dialled on, its weekly hours and its call flows.
 * The hours come from the attendant alone, while the flows also need the snapshot, because their
 * menu options are resolved against its queues and accounts. Which periods appear, and in what
 * order, is decided by shownFlows; this component only gives each one a title and hands it on to
 * be drawn.
 */
import { Phone } from 'lucide-react';
import { phoneText } from '../../../core/text';
import { timeZoneText } from '../../../models/schedule/timeZone';
import { accountsKnown } from '../../../snapshot/failedCollector';
import type { AutoAttendant, Snapshot } from '../../../snapshot/record';
import { Badge } from '../../shell/kit/figures/Badge';
import { useT } from '../../shell/language/useT';
import styles from './AttendantCard.module.css';
import { holidayRemark, shownFlows } from './attendantFlows';
import { CallFlowView } from './CallFlowView';
import { CardSection, VoiceAppCard } from './VoiceAppCard';
import { WeekView } from './WeekView';

/**
 * Leads from a period to the key of its title in the customer texts: 'closed' gives 'flowClosed',
 * which is then read as customer.flowClosed.
 */
const FLOW_TITLES = { open: 'flowOpen', closed: 'flowClosed', holiday: 'flowHoliday', default: 'flowDefault' } as const;

interface AttendantCardProps {
  readonly aa: AutoAttendant;
  readonly snapshot: Snapshot;
}

export function AttendantCard({ aa, snapshot }: AttendantCardProps) {
  const { customer, lang } = useT();
  // Used only when there are no resource accounts to list. The warning needs accountsKnown to
  // hold; otherwise an empty list proves nothing, and a neutral badge says so.
  const noDialIn = accountsKnown(snapshot) ? (
    <Badge tone="warn">{customer.noDialIn}</Badge>
  ) : (
    <Badge>{customer.dialInUnknown}</Badge>
  );
  // An account whose number gives no text is still shown, under its name.
  const dialIns = aa.resourceAccounts.map(({ upn, name, phoneNumber }) => (
    <Badge key={`${upn} ${name}`} tone="info">
      <Phone />
      {phoneText(phoneNumber) || name}
    </Badge>
  ));
  return (
    <VoiceAppCard
      mark="AA"
      name={aa.name}
      facts={[aa.languageId, timeZoneText(aa.timeZone, lang)]}
      badges={dialIns.length > 0 ? dialIns : noDialIn}
      className={styles.sections}
    >
      <CardSection title={customer.hours}>
        <WeekView aa={aa} />
      </CardSection>
      <CardSection title={customer.callFlows}>
        <div className={styles.flows}>
          {shownFlows(aa).map(({ period, flow }) => (
            <CallFlowView
              key={period}
              title={customer[FLOW_TITLES[period]]}
              remark={period === 'holiday' ? holidayRemark(aa, lang) : undefined}
              tone={period}
              flow={flow}
              attendant={aa}
              snapshot={snapshot}
            />
          ))}
        </div>
      </CardSection>
    </VoiceAppCard>
  );
}
