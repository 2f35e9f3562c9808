/*
 * Lists a customer's contact, email and dates, followed by the notes, with a button in the header
 * that opens the profile in the editor. Gaps in the rows are left to InfoRow, which draws a dash
 * for them, while the notes have a text of their own for that case.
 */
import { Contact, Mail, Pencil } from 'lucide-react';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { classes } from '../../../../core/text';
import { Button } from '../../../shell/kit/controls/Button';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../../shell/kit/layout/cards/CardHeader';
import { formatDate, relativeTime } from '../../../shell/language/format';
import { useT } from '../../../shell/language/useT';
import { store } from '../../../shell/store/useStore';
import { CopyIcon } from '../copyControls';
import styles from './ContactCard.module.css';
import { InfoRow } from './InfoRow';

export function ContactCard({ profile }: { readonly profile: CustomerProfile }) {
  const { common, customer } = useT();
  // Empty strings count as missing: the notes fall back with || and not with ??, so '' also gives
  // the text for no notes. An empty email likewise gets no copy control, because InfoRow would
  // draw one next to its dash.
  const { contactName, contactEmail, createdAt, updatedAt, notes } = profile;
  const edit = (
    <Button variant="ghost" size="sm" onClick={() => store().openEditor(profile)}>
      <Pencil />
      {common.edit}
    </Button>
  );
  return (
    <Card>
      <CardHeader icon={Contact} title={customer.contactNotes} actions={edit} />
      <dl>
        <InfoRow label={customer.contact} value={contactName} />
        <InfoRow
          label={customer.email}
          value={contactEmail}
          icon={Mail}
          extra={contactEmail && <CopyIcon value={contactEmail} />}
        />
        <InfoRow label={customer.customerSince} value={formatDate(createdAt)} />
        <InfoRow label={customer.lastUpdated} value={relativeTime(updatedAt)} />
        <div className={styles.notes}>
          <dt className="faint">{customer.notes}</dt>
          <dd className={classes(!notes && 'faint')}>{notes || customer.noNotes}</dd>
        </div>
      </dl>
    </Card>
  );
}
