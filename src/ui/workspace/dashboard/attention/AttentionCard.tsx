/*
 * Shows which customers need following up, or an all-clear when there are none. AttentionCard
 * derives the list from the profiles in the store on each render, and AttentionRow draws one entry
 * with its icon and tone looked up by kind. The row's actions go through store(), which is called
 * at the click and does not subscribe the row to anything. AllClear additionally looks at the
 * health checks of the latest exports before it says that nothing is needed.
 */
import { Check, TriangleAlert } from 'lucide-react';
import { motion } from 'motion/react';
import { itemVariants, listVariants } from '../../../shell/appearance/motion';
import { Avatar } from '../../../shell/kit/brand/Avatar';
import { Button } from '../../../shell/kit/controls/Button';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../../shell/kit/layout/cards/CardHeader';
import { useT } from '../../../shell/language/useT';
import { store, useStore } from '../../../shell/store/useStore';
import { useLatestExports } from '../../customers/status/useLatestExports';
import { ATTENTION_META } from '../tables';
import styles from './AttentionCard.module.css';
import { type AttentionItem, attentionList, hasNoActions } from './attentionList';

/**
 * Limits the rows only. The subtitle still counts the whole list, so with nine items it says nine
 * above six rows.
 */
const ROW_LIMIT = 6;

export function AttentionCard() {
  const { dashboard } = useT();
  // The list arrives sorted by urgency, so cutting it at ROW_LIMIT drops the least urgent
  // customers.
  const items = attentionList(useStore((state) => state.profiles));
  return (
    <Card className={styles.card}>
      <CardHeader
        icon={TriangleAlert}
        title={dashboard.attentionTitle}
        subtitle={items.length > 0 ? dashboard.attentionSub(items.length) : dashboard.allUpToDate}
      />
      {items.length === 0 ? (
        <AllClear />
      ) : (
        <motion.ul className={styles.rows} variants={listVariants} initial="hidden" animate="show">
          {items.slice(0, ROW_LIMIT).map((item) => (
            <AttentionRow key={item.profile.id} {...item} />
          ))}
        </motion.ul>
      )}
    </Card>
  );
}

/**
 * Opening the customer and preparing an export are two sibling buttons, because HTML does not
 * allow one button inside another.
 */
function AttentionRow({ profile, kind, detail }: AttentionItem) {
  const { dashboard } = useT();
  const { icon: Icon, tone } = ATTENTION_META[kind];
  return (
    <motion.li className={styles.row} variants={itemVariants}>
      <button type="button" className={styles.customer} onClick={() => store().openCustomer(profile.id)}>
        <Avatar profile={profile} size={34} />
        <span className={styles.text}>
          <span className="truncate">{profile.name}</span>
          <span className={styles.detail} data-tone={tone}>
            <Icon size={13} />
            {detail}
          </span>
        </span>
      </button>
      <Button variant="secondary" size="sm" onClick={() => store().prepareExport(profile.id)}>
        {dashboard.exportBtn}
      </Button>
    </motion.li>
  );
}

/**
 * Mounted only while the attention list is empty, so the latest exports are not subscribed to from
 * here otherwise.
 */
function AllClear() {
  const { dashboard } = useT();
  // An empty attention list speaks for the age and status of exports, not for their findings. A
  // recent, successful export can still have failed checks, and then only the first line is shown.
  const nothingNeeded = hasNoActions(useLatestExports());
  return (
    <div className={styles.allClear}>
      <motion.span
        className={styles.check}
        data-tone="ok"
        initial={{ scale: 0 }}
        animate={{ scale: 1 }}
        transition={{ type: 'spring', stiffness: 400, damping: 20, delay: 0.2 }}
      >
        <Check size={22} />
      </motion.span>
      <b>{dashboard.allRecent}</b>
      {nothingNeeded && <p className="muted">{dashboard.nothingNeeded}</p>}
    </div>
  );
}
