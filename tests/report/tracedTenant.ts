import { generateReportHtml } from '../../src/report/assemble';
import type { ReportOptions } from '../../src/report/options';
import { account, agent, attendant, flow, option, queue, snapshot, user } from '../support/records';

export const HOSTILE_NAME = '</script><b>x';

/** With a loose accent, so that folding shortens it. */
export const LIEGE = 'Lie\u0300ge desk';

const times = <Item>(length: number, make: (n: number) => Item) => Array.from({ length }, (_, at) => make(at + 1));
const menuTo = (...names: string[]) =>
  flow({ menuOptions: names.map((destination, at) => option({ dtmfResponse: String(at + 1), destination })) });

const lines = times(9, (n) => ({ name: `Line ${n}`, upn: '', phoneNumber: `+329210450${n}` }));
const people = times(116, (n) => ({ displayName: `Person ${n}`, userPrincipalName: `p${n}@acme.example` }));

/**
 * Nine numbers lead to Reception, which while open offers Sales (13 agents) and Liège, and else hangs up. Liège leads
 * back to Reception. Nothing leads to the hostile attendant or to Spare. 131 things can be found.
 */
export const tracedTenant = snapshot({
  users: people.map(user),
  resourceAccounts: lines.map(({ name, phoneNumber }) =>
    account({
      objectId: name,
      displayName: name,
      phoneNumber,
      associatedType: 'AutoAttendant',
      associatedId: 'reception',
      associatedName: 'Reception',
    }),
  ),
  autoAttendants: [
    attendant({
      identity: 'reception',
      name: 'Reception',
      resourceAccounts: lines,
      businessHours: [{ day: 'Monday', ranges: ['09:00-17:00'] }],
      businessHoursCallFlow: menuTo('Sales', LIEGE),
      afterHoursCallFlow: flow({ menuOptions: [option({ dtmfResponse: 'Automatic', action: 'DisconnectCall' })] }),
    }),
    attendant({ identity: 'liege', name: LIEGE, defaultCallFlow: menuTo('Reception') }),
    attendant({ identity: 'hostile', name: HOSTILE_NAME, defaultCallFlow: menuTo('Sales', 'Reception') }),
  ],
  callQueues: [queue({ agents: people.slice(0, 13).map(agent) }), queue({ identity: 'spare', name: 'Spare' })],
});

export function tracedReport(options?: ReportOptions): string {
  return generateReportHtml(tracedTenant, { lang: 'en', ...options });
}
