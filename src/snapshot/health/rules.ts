/*
 * Holds the health rules as a table of data, in which each entry turns a snapshot into the texts
 * of the objects that offend. An entry also names the collectors it relies on and the severity
 * that offenders lead to. Some entries add a doubt, for tenants where an empty result proves
 * nothing because related data could not be collected; their run function leaves out what cannot
 * be judged, and the doubt supplies the reason. The helpers below the table are function
 * declarations on purpose: some are passed by name while the table is being built, which would
 * throw if they were constants defined later.
 */
import type { Lang } from '../../core/languages';
import { collectorError } from '../../core/messages/collectorErrors';
import { L, type LogicTexts } from '../../core/messages/logic';
import { normalizePhone } from '../../core/text';
import { isUnlinked } from '../accountLinks';
import { hasNumber, lacksEmergencyLocation } from '../callerLocation';
import { collectorName } from '../collectorNames';
import { isAssigned } from '../counts';
import {
  ACCOUNT_COLLECTORS,
  accountsKnown,
  collectorMissingFor,
  collectorMissingForLink,
  firstFailedCollector,
  VOICE_APP_COLLECTORS,
} from '../failedCollector';
import { decidingRule, type QueueRule, ruleForAll, ruleOutcome } from '../queueRules';
import type { AutoAttendant, CallQueue, CollectorName, Snapshot, VoiceUser } from '../record';
import { loopingAttendants, mayHideLoop, unnamedTargets } from './menuTargets';

export type HealthCategory = 'routing' | 'licensing' | 'emergency' | 'numbers' | 'directRouting' | 'hygiene';

/**
 * The texts are not unique keys: two objects with the same name give two equal texts, and both
 * count.
 */
export interface HealthRule {
  /** Also the key of the rule's texts. */
  readonly id: keyof LogicTexts['rules'];
  readonly category: HealthCategory;
  /** The rule is not assessed when one of these failed. */
  readonly needs: readonly CollectorName[];
  readonly failsAs: 'warn' | 'fail';
  /** One text for each offending object. */
  readonly run: (snapshot: Snapshot, lang: Lang) => string[];
  /** For a rule that can find nothing because too little is known: it then did not pass, and is not assessed. */
  readonly doubt?: {
    /**
     * This may hold while the reason comes out undefined: an unlinked account is enough for it,
     * even in a tenant where all the collectors succeeded.
     */
    readonly arises: (snapshot: Snapshot) => boolean;
    /** Built anew for each reader, so it depends on no more than the errors. */
    readonly reason: (errors: Snapshot['errors'], lang: Lang) => string | undefined;
  };
}

/** Why something is not assessed, when one of these collectors failed. */
export function notCollected(
  errors: Snapshot['errors'] | undefined,
  collectors: readonly CollectorName[],
  lang: Lang,
): string | undefined {
  // One collector is named even if several failed. With none failed, the undefined falls through
  // the && below and becomes the result.
  const collector = firstFailedCollector(errors, collectors);
  return (
    collector && L(lang).notAssessed(collectorName(collector, lang), collectorError(errors?.[collector] ?? '', lang))
  );
}

/** In the order of the checks of every snapshot. */
export const RULES: readonly HealthRule[] = [
  {
    id: 'ra-no-number',
    category: 'numbers',
    needs: ['resourceAccounts'],
    failsAs: 'warn',
    run: ({ resourceAccounts }) => resourceAccounts.filter((account) => !account.phoneNumber).map(displayNameOf),
  },
  {
    id: 'ra-no-license',
    category: 'licensing',
    needs: ['resourceAccounts'],
    failsAs: 'fail',
    // The words are looked for anywhere in the status and in any case, so 'UNLICENSED user'
    // offends and 'Teams Phone Resource Account' does not. A missing status becomes an empty text,
    // which matches nothing: an unknown licence is left to the doubt below instead of being
    // reported.
    run: ({ resourceAccounts }) =>
      resourceAccounts
        .filter(({ licenseStatus = '' }) => /unlicensed|none|false/i.test(licenseStatus))
        .map(displayNameOf),
    doubt: {
      // One account with neither a status nor a positive licensed flag is enough to raise the
      // doubt.
      arises: ({ resourceAccounts }) => resourceAccounts.some((account) => !account.licenseStatus && !account.licensed),
      reason: (_, lang) => L(lang).licenceUnknown,
    },
  },
  {
    id: 'ra-unlinked',
    category: 'routing',
    needs: ['resourceAccounts', 'associations'],
    failsAs: 'warn',
    // An account whose link may be missing just because a collector failed is left out. If that
    // removes them all, the list is empty, and the doubt below still sees the unlinked accounts.
    run: (snapshot) =>
      snapshot.resourceAccounts
        .filter((account) => isUnlinked(account) && !collectorMissingForLink(account, snapshot))
        .map(displayNameOf),
    doubt: {
      arises: ({ resourceAccounts }) => resourceAccounts.some(isUnlinked),
      reason: (errors, lang) => notCollected(errors, VOICE_APP_COLLECTORS, lang),
    },
  },
  {
    id: 'aa-no-ra',
    category: 'routing',
    needs: ['autoAttendants', 'resourceAccounts'],
    failsAs: 'warn',
    // While the accounts are not known, an attendant without one proves nothing, so the list stays
    // empty and the doubt takes over.
    run: (snapshot) => (accountsKnown(snapshot) ? withoutAccount(snapshot).map(nameOf) : []),
    doubt: {
      arises: (snapshot) => withoutAccount(snapshot).length > 0,
      reason: (errors, lang) => notCollected(errors, ACCOUNT_COLLECTORS, lang),
    },
  },
  {
    id: 'cq-no-agents',
    category: 'routing',
    needs: ['callQueues'],
    failsAs: 'fail',
    run: ({ callQueues }) => callQueues.filter(({ agents }) => agents.length === 0).map(nameOf),
  },
  {
    id: 'cq-dead-end',
    category: 'routing',
    needs: ['callQueues'],
    failsAs: 'warn',
    run: ({ callQueues }) => callQueues.filter(dropsCallers).map(nameOf),
  },
  {
    id: 'users-no-e911',
    category: 'emergency',
    // Most users have the location of their number.
    needs: ['users', 'emergencyLocations', 'phoneNumbers'],
    failsAs: 'warn',
    run: ({ users }) => users.filter(lacksEmergencyLocation).map(displayNameOf),
  },
  {
    id: 'users-no-number',
    category: 'numbers',
    needs: ['users'],
    failsAs: 'warn',
    // A shared calling policy makes up for the missing number, so users who have one are not
    // reported.
    run: (snapshot) => enterpriseVoiceUsers(snapshot, (user) => !hasNumber(user) && !user.sharedCallingPolicy),
  },
  {
    id: 'users-no-policy',
    category: 'directRouting',
    needs: ['users', 'voiceRoutingPolicies', 'voiceRoutes', 'phoneNumbers'],
    failsAs: 'warn',
    run: usersWithoutPolicy,
  },
  {
    id: 'sbc-disabled',
    category: 'directRouting',
    needs: ['gateways'],
    failsAs: 'fail',
    // Compares with false itself, so a gateway whose state is unknown is not reported as disabled.
    run: ({ gateways }) => gateways.filter(({ enabled }) => enabled === false).map(({ fqdn }) => fqdn),
  },
  {
    id: 'sbc-no-options',
    category: 'directRouting',
    needs: ['gateways'],
    failsAs: 'warn',
    // A disabled gateway is left to the rule above, so that one object does not lead to two
    // findings.
    run: ({ gateways }) =>
      gateways
        .filter(({ enabled, sendSipOptions }) => enabled !== false && sendSipOptions === false)
        .map(({ fqdn }) => fqdn),
  },
  {
    id: 'route-no-gateway',
    category: 'directRouting',
    needs: ['voiceRoutes'],
    failsAs: 'fail',
    // No policy can choose a route without a usage, such as the one that Microsoft puts into every tenant.
    run: ({ voiceRoutes }) =>
      voiceRoutes
        .filter(({ pstnUsages, onlinePstnGatewayList }) => pstnUsages.length > 0 && onlinePstnGatewayList.length === 0)
        .map(({ identity }) => identity),
  },
  {
    id: 'unassigned-numbers',
    category: 'numbers',
    needs: ['phoneNumbers'],
    failsAs: 'warn',
    run: ({ phoneNumbers }) =>
      phoneNumbers.filter((number) => !isAssigned(number)).map((number) => number.telephoneNumber),
  },
  {
    id: 'broken-refs',
    category: 'routing',
    needs: ['autoAttendants', 'callQueues'],
    failsAs: 'fail',
    // Targets that a failed collector could have explained are dropped first. An option without a
    // key is shown with '?', as in 'Main menu: key ? → sip:…'.
    run: (snapshot, lang) =>
      unnamedTargets(snapshot)
        .filter(({ option }) => !collectorMissingFor(option, snapshot))
        .map(({ attendant, option: { dtmfResponse = '?', destination = '' } }) =>
          L(lang).brokenRefItem(attendant.name, dtmfResponse, destination),
        ),
    doubt: {
      arises: (snapshot) => unnamedTargets(snapshot).length > 0,
      reason: (errors, lang) => notCollected(errors, ['resourceAccounts', 'users'], lang),
    },
  },
  {
    id: 'aa-loop',
    category: 'routing',
    needs: ['autoAttendants'],
    failsAs: 'warn',
    run: (snapshot) => loopingAttendants(snapshot).map(nameOf),
    doubt: {
      arises: mayHideLoop,
      reason: (errors, lang) => notCollected(errors, ACCOUNT_COLLECTORS, lang),
    },
  },
  {
    id: 'aa-no-after-hours',
    category: 'hygiene',
    needs: ['autoAttendants'],
    failsAs: 'warn',
    // Without business hours, and not being closed all the time, an attendant has no known closed
    // period, so a missing after-hours flow is no finding.
    run: ({ autoAttendants }) =>
      autoAttendants
        .filter(
          ({ businessHours, alwaysClosed, afterHoursCallFlow }) =>
            (businessHours.length > 0 || alwaysClosed) && !afterHoursCallFlow,
        )
        .map(nameOf),
  },
];

function nameOf({ name }: { readonly name: string }): string {
  return name;
}

function displayNameOf({ displayName }: { readonly displayName: string }): string {
  return displayName;
}

/**
 * Shared by the rule and its doubt, so that both judge the same attendants.
 */
function withoutAccount({ autoAttendants }: Snapshot): AutoAttendant[] {
  return autoAttendants.filter(({ resourceAccounts }) => resourceAccounts.length === 0);
}

/**
 * Users for whom the voice flag is false or unknown are skipped before the test of the rule is
 * asked.
 */
function enterpriseVoiceUsers({ users }: Snapshot, offends: (user: VoiceUser) => boolean): string[] {
  return users.filter((user) => user.enterpriseVoiceEnabled === true && offends(user)).map(displayNameOf);
}

/** Only calls from Direct Routing numbers go by a policy. */
function usersWithoutPolicy(snapshot: Snapshot): string[] {
  const { voiceRoutes, voiceRoutingPolicies, phoneNumbers } = snapshot;
  // A route without a gateway carries no calls to Direct Routing. If there are no others, policies
  // do not matter and nobody is reported.
  const usesDirectRouting = voiceRoutes.some((route) => route.onlinePstnGatewayList.length > 0);
  // A policy without usages reaches no route, so it does not count as one.
  const policies = voiceRoutingPolicies.filter(({ pstnUsages }) => pstnUsages.length > 0);
  // Global applies to users without a policy of their own. Once it has a usage, nobody is left
  // without one.
  const everybodyHasOne = policies.some(({ identity }) => identity === 'Global');
  if (!usesDirectRouting || policies.length === 0 || everybodyHasOne) return [];
  // A number without a type is not put among the others, so its user is still reported, just like
  // one whose number is missing from the list.
  const others = phoneNumbers.filter(({ numberType }) => numberType && numberType !== 'DirectRouting');
  const otherLines = new Set(others.map(({ telephoneNumber }) => telephoneNumber));
  // The list's numbers are compared as written and the user's line after normalising, so both must
  // end up in the same form. With '+323' as a Calling Plan number, the user on '+323' is skipped,
  // while those on '+321' (Direct Routing) and '+325' (not listed) are reported.
  return enterpriseVoiceUsers(
    snapshot,
    (user) => hasNumber(user) && !user.voiceRoutingPolicy && !otherLines.has(normalizePhone(user.lineUri)),
  );
}

function dropsCallers(queue: CallQueue): boolean {
  // Asks first which rule really decides, since one can leave the caller to another: with 'Queue'
  // as the action for no agents, callers wait on and the timeout settles their fate.
  const hangsUp = (rule: QueueRule) => ruleOutcome(queue, decidingRule(queue, rule)) === 'Disconnect';
  // Some settings send all calls down one path, such as an overflow threshold of 0 or a timeout of
  // 0 seconds; then that rule alone counts. Otherwise both the timeout and the absence of agents
  // must end in a disconnect. Overflow is not asked in that case, so a queue that forwards its
  // overflow to somebody can still be reported.
  const only = ruleForAll(queue);
  return only ? hangsUp(only) : hangsUp('timeout') && hangsUp('noAgent');
}
